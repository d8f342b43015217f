/*
 * Covers how RadioList matches the selected value and reports presses, including a press on the
 * option already selected.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { RadioList } from './RadioList';

/**
 * The number 1 and the string '1' would both match under loose equality. The last item has no
 * caption, so it appears as "Option 3".
 */
const items = [{ caption: 'Car', value: 1 }, { caption: 'Bicycle', value: '1' }, { value: 3 }];

test('selects the option with exactly that value, and reports every press', () => {
  const getChoice = jest.fn();
  render(<RadioList items={items} selectedItem="1" getChoice={getChoice} testID="vehicle" />);
  const selected = screen.getAllByRole('radio', { checked: true });
  expect(selected).toEqual([screen.getByTestId('vehicle-1')]);

  fireEvent.press(screen.getByText('Option 3'));
  fireEvent.press(screen.getByTestId('vehicle-1'));
  expect(getChoice.mock.calls).toEqual([[3], ['1']]);
});
