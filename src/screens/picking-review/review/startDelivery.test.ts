/*
 * Runs startDelivery on the real store with the status reports mocked, and checks when the orders
 * move on, which of them are reported and who gets a PIN and a geofence. The tests share one store
 * and one mock, so they use different order ids.
 */
import { type Quest } from '@/model/Quest';
import * as restApi from '@/services/api/restApi';
import { actions, store, storeReady } from '@/store';
import { reportReadyForDelivery } from '../shared/orderReports';
import { startDelivery } from './startDelivery';

// The automatic mock returns undefined, which Promise.all accepts as done. Only the first test
// needs to control the answers.
jest.mock('../shared/orderReports');

test('no order of a batch leaves the review while the status of another is in flight', async () => {
  await storeReady;
  const ids = ['A', 'B'];
  for (const id of ids) store.dispatch(actions.SubmissionActions.setInitQuest(id));
  const steps = () => ids.map((id) => store.getState().submission.quests[id]?.currentStep);
  const accepted = { data: {}, error: null, traceId: '' };
  const first = Promise.resolve(accepted);
  let respond = () => {};
  // The first report is answered at once, the second only when respond is called. The executor
  // runs as the promise is created, so respond is already replaced before startDelivery begins.
  jest
    .mocked(reportReadyForDelivery)
    .mockReturnValueOnce(first)
    .mockReturnValueOnce(new Promise((resolve) => (respond = () => resolve(accepted))));

  const orders = ids.map((id) => ({ quest: { id } as Quest, schema: {} }));
  const started = startDelivery(orders, 'FormDeliveryMap', () => {});
  // The first order has its answer and the second does not, so both steps must still be empty.
  await first;
  expect(steps()).toEqual(['', '']);

  respond();
  await started;
  expect(steps()).toEqual(['FormDeliveryMap', 'FormDeliveryMap']);
});

test('an order that was handed in at the store, or is ready already, only gets the step', async () => {
  await storeReady;
  const ids = ['C', 'pickup', 'ready'];
  for (const id of ids) store.dispatch(actions.SubmissionActions.setInitQuest(id));
  store.dispatch(actions.SubmissionActions.setLocalState('SUBMITTED', 'pickup'));
  store.dispatch(actions.SubmissionActions.setPickedOut(true, 'ready'));
  // Drops the calls that the previous test left on the shared mock.
  const report = jest.mocked(reportReadyForDelivery).mockClear();
  const orders = ids.map((id) => ({ quest: { id } as Quest, schema: {} }));
  await startDelivery(orders, 'FormDeliveryMap', () => {});
  // Only C is reported. Its flag is true because it is the last order to deliver, although it is
  // the first of the three passed in.
  expect(report.mock.calls).toEqual([[orders[0], true]]);
  const { pickup } = store.getState().submission.quests;
  // The pickup order gets the step with the batch but is not marked as picked out.
  expect(pickup).toMatchObject({ currentStep: 'FormDeliveryMap', pickedOut: false });
});

test('an order that is cancelled meanwhile gets no PIN and no geofence', async () => {
  await storeReady;
  const pins = jest.spyOn(restApi, 'generateCode').mockResolvedValue({} as never);
  const addGeoFence = jest.fn();
  const orders = ['cancelled', 'D'].map((id) => {
    store.dispatch(actions.SubmissionActions.setInitQuest(id));
    const dropOffLocation = { latitude: 19, longitude: -99 };
    const quest = {
      id,
      meta: { brand: { geofenceSettings: { isEnabled: true, radius: 50 } } },
      pickingAndDelivery: { dropOffLocation, meta: { pinRequired: true } },
    } as Quest;
    return { quest, schema: {} };
  });
  const started = startDelivery(orders, 'FormDeliveryMap', addGeoFence);
  // startDelivery has run up to its first await, so the order was chosen for delivery before it is
  // cancelled here. The PIN and the fence are handled after that await.
  store.dispatch(actions.SubmissionActions.setCancelledReservation('', 'cancelled'));
  await started;
  expect(pins.mock.calls.map(([, id]) => id)).toEqual(['D']);
  expect(addGeoFence).toHaveBeenCalledTimes(1);
});
