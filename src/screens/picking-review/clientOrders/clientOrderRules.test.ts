/*
 * Pins down how an order's two status fields become a row status, which orders of a batch are held
 * back, and how refreshed orders are merged into known ones. Orders come from `batch`, where the
 * position in the list gives both id and index.
 */
import { type BatchedQuest } from '@/model/routeParams/task';
import { getHeldBackIds, getRowStatus, withFreshOrders } from './clientOrderRules';

/** Each state is "in-progress status" or "in-progress status/status". */
const batch = (...states: string[]) =>
  states.map((state, index) => {
    // "DELIVERED/REVIEWING" sets both fields, "PICKED" leaves the status at IN_PROGRESS, and
    // "/OPEN" gives an empty progress with status OPEN.
    const [inProgressStatus, status = 'IN_PROGRESS'] = state.split('/');
    const type = 'BELLVO_SHOPPER';
    return {
      id: String(index),
      index,
      color: 'red',
      type,
      status,
      inProgressStatus,
    } as BatchedQuest;
  });

test.each([
  ['DELIVERED/REVIEWING', 'completed'],
  ['/OPEN', 'cancelled'],
  ['MANUALLY', 'pending_evidence'],
  ['PICKED', 'picking_completed'],
  ['ARRIVED_AT_STORE', 'picking_in_progress'],
  ['', 'without_starting'],
  ['ENROUTE_TO_DROPOFF', 'pending_delivery'],
])('%s is %s', (state, expected) => {
  expect(batch(state).map(getRowStatus)).toEqual([expected]);
});

test.each([
  [['', ''], []],
  [['PICK_STARTED', ''], ['1']],
  [['PICKED', ''], ['0']],
  [['PICKED', 'PICKED'], ['1']],
  [['PICKED', 'DELIVERED'], []],
  [['PICK_STARTED/CANCELLED', ''], []],
  [['PICKED', '/CANCELLED'], []],
])('of %j, %j must wait', (states, expected) => {
  // The input is reversed to prove that `index` decides, not the position in the array.
  expect(getHeldBackIds(batch(...states).reverse())).toEqual(expected);
});

test('a refresh lists the last order first and keeps its settings, and one whose lookup failed', () => {
  const meta = { brand: { requireGeofence: true } };
  const fresh = { id: '1', type: 'BELLVO_SHOPPER', status: 'CANCELLED', meta: {} } as const;
  const orders = batch('PICKED', 'PICKED').map((order) => ({ ...order, meta }));
  // `null` stands for the failed lookup. The fresh order has no progress, so its old PICKED is
  // emptied.
  expect(withFreshOrders(orders, [null, fresh])).toMatchObject([
    { id: '1', color: 'red', status: 'CANCELLED', inProgressStatus: '', meta },
    { id: '0', inProgressStatus: 'PICKED' },
  ]);
});
