import { act, render, screen } from '@testing-library/react-native';
import { focusableScreen } from '@/testing/focusableScreen';
import { AppModal } from './appModal.web';

const mockHandlers: (() => boolean)[] = [];
jest.mock('../lifecycle/backButton', () => ({
  onBackPress: (handler: () => boolean) => {
    mockHandlers.push(handler);
    return () => mockHandlers.splice(mockHandlers.indexOf(handler), 1);
  },
}));

test('the back button goes to the modal on top, also after another screen was open', () => {
  const { Screen, setFocused } = focusableScreen();
  const [closeTop, closeBottom] = [jest.fn(), jest.fn()];
  // The one that opens last comes first in the tree.
  const withModals = (isTopOpen: boolean) => (
    <Screen>
      <AppModal visible={isTopOpen} onBack={closeTop} />
      <AppModal onBack={closeBottom} />
    </Screen>
  );
  const pressBack = () => {
    act(() => void mockHandlers.at(-1)?.());
    return [closeTop, closeBottom].map((close) => close.mock.calls.length);
  };
  render(withModals(false));
  screen.rerender(withModals(true));
  expect(pressBack()).toEqual([1, 0]);

  setFocused(false);
  expect(mockHandlers).toEqual([]);
  setFocused(true);
  expect(pressBack()).toEqual([2, 0]);

  screen.rerender(withModals(false));
  expect(pressBack()).toEqual([2, 1]);
});
