import { renderHook } from '@testing-library/react-native';
import { useOwnKeyboardRoom } from './keyboardManager';

const mockSetResting = jest.fn();
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({ setResting: (to: boolean) => void mockSetResting(to) }),
}));

test('the keyboard manager rests until the last page with room of its own has closed', () => {
  const below = renderHook(useOwnKeyboardRoom);
  const above = renderHook(useOwnKeyboardRoom);
  expect(mockSetResting).toHaveBeenLastCalledWith(true);
  above.unmount();
  expect(mockSetResting).toHaveBeenLastCalledWith(true);
  below.unmount();
  expect(mockSetResting).toHaveBeenLastCalledWith(false);
});
