import { render } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { focusableScreen } from '@/testing/focusableScreen';
import { Loading } from './Loading';

test('a request behind another screen does not close the keyboard of that screen', () => {
  const { Screen, setFocused } = focusableScreen(false);
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  render(<Loading />, { wrapper: Screen });
  expect(closeKeyboard).not.toHaveBeenCalled();
  setFocused(true);
  expect(closeKeyboard).toHaveBeenCalled();
});
