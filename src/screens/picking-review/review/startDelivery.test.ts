import { type Quest } from '@/model/Quest';
import { actions, store, storeReady } from '@/store';
import { reportReadyForDelivery } from '../shared/orderReports';
import { startDelivery } from './startDelivery';

jest.mock('../shared/orderReports');

test('no order of a batch leaves the review while the status of another is in flight', async () => {
  await storeReady;
  const ids = ['A', 'B'];
  for (const id of ids) store.dispatch(actions.SubmissionActions.setInitQuest(id));
  const steps = () => ids.map((id) => store.getState().submission.quests[id]?.currentStep);
  const accepted = { data: {}, error: null, traceId: '' };
  const first = Promise.resolve(accepted);
  let respond = () => {};
  jest
    .mocked(reportReadyForDelivery)
    .mockReturnValueOnce(first)
    .mockReturnValueOnce(new Promise((resolve) => (respond = () => resolve(accepted))));

  const orders = ids.map((id) => ({ quest: { id } as Quest, schema: {} }));
  const started = startDelivery(orders, 'FormDeliveryMap', () => {});
  await first;
  expect(steps()).toEqual(['', '']);

  respond();
  await started;
  expect(steps()).toEqual(['FormDeliveryMap', 'FormDeliveryMap']);
});

test('an order that was handed in at the store only gets the step', async () => {
  await storeReady;
  for (const id of ['pickup', 'C']) store.dispatch(actions.SubmissionActions.setInitQuest(id));
  store.dispatch(actions.SubmissionActions.setLocalState('SUBMITTED', 'pickup'));
  const report = jest.mocked(reportReadyForDelivery).mockClear();
  const orders = ['C', 'pickup'].map((id) => ({ quest: { id } as Quest, schema: {} }));
  await startDelivery(orders, 'FormDeliveryMap', () => {});
  expect(report.mock.calls).toEqual([[orders[0], true]]);
  const { pickup } = store.getState().submission.quests;
  expect(pickup).toMatchObject({ currentStep: 'FormDeliveryMap', pickedOut: false });
});
