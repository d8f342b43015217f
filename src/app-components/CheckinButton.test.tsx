/*
 * Renders the switch in both states and checks that its accessibility label follows `isEnable`,
 * using the same theme strings as the component.
 */
import { render, screen } from '@testing-library/react-native';
import { CheckinButton } from './CheckinButton';
import { componentTheme } from './theme';

test.each([
  [true, componentTheme.string.connected],
  [false, componentTheme.string.connect],
])('screen readers name the switch of a worker who is checked in: %s', (isEnable, label) => {
  render(<CheckinButton isEnable={isEnable} onValueChange={() => {}} />);
  expect(screen.getByRole('switch')).toHaveProp('accessibilityLabel', label);
});
