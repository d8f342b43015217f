import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ModalBottomV2 } from './ModalBottomV2';

jest.useFakeTimers();

const sheet = (show: boolean) => (
  <ModalBottomV2 show={show}>
    <Text>Options</Text>
  </ModalBottomV2>
);
const isVisible = () => screen.queryByText('Options') !== null;
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test('the sheet unmounts half a second after being hidden, unless it is shown again', () => {
  render(sheet(false));
  expect(isVisible()).toBe(false);
  screen.rerender(sheet(true));
  expect(isVisible()).toBe(true);

  screen.rerender(sheet(false));
  wait(300);
  screen.rerender(sheet(true));
  wait(1000);
  expect(isVisible()).toBe(true);

  screen.rerender(sheet(false));
  wait(499);
  expect(isVisible()).toBe(true);
  wait(1);
  expect(isVisible()).toBe(false);
});
