import { renderHook } from '@testing-library/react-native';
import { usePauseKeyboardManager } from './keyboardManager';

const mockSetPaused = jest.fn();
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({ setPaused: (to: boolean) => void mockSetPaused(to) }),
}));

test('stays paused until the last screen that paused it unmounts', () => {
  const below = renderHook(usePauseKeyboardManager);
  const above = renderHook(usePauseKeyboardManager);
  expect(mockSetPaused).toHaveBeenLastCalledWith(true);
  above.unmount();
  expect(mockSetPaused).toHaveBeenLastCalledWith(true);
  below.unmount();
  expect(mockSetPaused).toHaveBeenLastCalledWith(false);
});
