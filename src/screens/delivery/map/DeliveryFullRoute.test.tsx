/*
 * Checks which stops the route screen hands to the sortable grid and what a finished drag writes
 * to the records. The grid is mocked, so the test reads its props and calls onDragEnd itself.
 */
import { act, waitFor } from '@testing-library/react-native';
import Sortable from 'react-native-sortables';
import { readRecord } from '@/store/readRecord';
import { renderScreen } from '@/testing';
import { startDeliveries } from '@/testing/deliveries';
import { DeliveryFullRoute } from './DeliveryFullRoute';

// Drags need a layout, which tests do not have.
jest.mock('react-native-sortables', () => ({ __esModule: true, default: { Grid: jest.fn() } }));

it('lets the worker move a stop that is tried again, but none that is waiting for it', async () => {
  const { params, orders } = startDeliveries(3);
  // Both of the first two have a reattempt counted, but only the first carries the QUEST_REATTEMPT
  // flag, and that one must stay out of the grid.
  const [waiting, retried, ahead] = orders;
  await renderScreen(DeliveryFullRoute, 'FormDeliveryFullRoute', params, {
    records: {
      [waiting.id]: { sort: 0, numberReattempts: 1, flags: ['QUEST_REATTEMPT'] },
      [retried.id]: { sort: 1, numberReattempts: 1 },
      [ahead.id]: { sort: 2 },
    },
  });
  const grid = jest.mocked(Sortable.Grid).mock.lastCall?.[0];
  expect(grid?.data).toEqual([retried, ahead]);

  act(() => grid?.onDragEnd?.({ data: [ahead, retried] } as never));
  const places = () => orders.map(({ id }) => readRecord(id)?.sort);
  // The waiting stop keeps 0, and the swap gives "ahead" 1 and "retried" 2, listed here in the
  // original order of the batch.
  await waitFor(() => expect(places()).toEqual([0, 2, 1]));
});
