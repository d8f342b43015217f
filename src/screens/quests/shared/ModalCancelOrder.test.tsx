/*
 * Checks with fake timers that the cancel modal's press shield goes up again for 400 ms when its
 * screen regains focus.
 */
import { act, render, screen } from '@testing-library/react-native';
import { PressShield } from '@/app-components/PressShield';
import { backend } from '@/testing';
import { focusableScreen } from '@/testing/focusableScreen';
import { ModalCancelOrder } from './ModalCancelOrder';

test('a double tap that closes the page above does not cancel the task', () => {
  jest.useFakeTimers();
  const { Screen, setFocused } = focusableScreen();
  render(
    <Screen>
      <ModalCancelOrder task={backend.world.tasks.getOrThrow('1-audit')} />
    </Screen>,
  );
  // Advancing the clock inside `act` applies the resulting state updates before the tree is
  // searched.
  const shieldedAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return screen.UNSAFE_queryAllByType(PressShield).length > 0;
  };
  expect(shieldedAfter(400)).toBe(false);
  setFocused(false);
  expect(shieldedAfter(5000)).toBe(false);
  setFocused(true);
  // Calls add up: the clock reads 399 ms, then 400.
  expect([shieldedAfter(399), shieldedAfter(1)]).toEqual([true, false]);
});
