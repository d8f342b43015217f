/*
 * Checks that the ten seconds for reading an assigned order count from the return to the app,
 * using fake timers and a replaced app state.
 */
import { act, render } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { appState } from '@/platform/lifecycle/appState';
import { emitAppEvent } from '@/services/events';
import { type OrdersHandlerWithPopups } from '../shared/useOrdersHandler';
import { ForceAssignedPopup } from './ForceAssignedPopup';

// The timeout at 10 s falls in the background and starts another round, which is 6 s old at the
// return. Without a restart there, the popup would close 4 s later; with it, it is still open
// after 9 s and closes at 10 s.
test('an order assigned in the background can be read after the return to the app', async () => {
  jest.useFakeTimers();
  const state = jest.spyOn(appState, 'current').mockReturnValue('background');
  const closeAssigned = jest.fn();
  const handler = {
    state: { forceAssignedQuest: { id: 'a', type: 'SHOPPER', status: 'RESERVED' } as Quest },
    assignments: { closeAssigned },
  } as unknown as OrdersHandlerWithPopups;
  render(<ForceAssignedPopup handler={handler} isFocused />);
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  await pass(16_000);
  state.mockReturnValue('active');
  emitAppEvent('fromBackground');
  await pass(9000);
  expect(closeAssigned).not.toHaveBeenCalled();
  await pass(1000);
  expect(closeAssigned).toHaveBeenCalledTimes(1);
});
