import { renderHook } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { updateQuestInProgressStatus } from '@/services/api/questActions';
import { actions, store } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { useFinishFooter } from './useFinishFooter';

jest.mock('@/services/api/questActions', () => ({ updateQuestInProgressStatus: jest.fn() }));

const navigation = {
  navigate: jest.fn(),
  replace: jest.fn(),
  goBack: jest.fn(),
  getState: () => ({ routes: [] }),
};
const report = jest.mocked(updateQuestInProgressStatus);

const order = (more: Partial<Quest> = {}): Quest => ({
  id: 'Q',
  type: 'DELIVERY_SHOPPER',
  status: 'IN_PROGRESS',
  ...more,
});

function open(quest: Quest, more: { splittedFlow?: boolean } = {}) {
  const record = { ...createSubmissionRecord(quest.id), realDistance: '1.800' };
  store.dispatch(actions.SubmissionActions.setNewSubmission(record));
  const params = { quest, schema: {}, ...more };
  const { result, unmount } = renderHook(() => useFinishFooter(navigation, params));
  const end = async () => {
    const ended = result.current();
    await jest.advanceTimersByTimeAsync(500);
    await ended;
  };
  return { end, unmount };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each<[string, Partial<Quest>, object | undefined, string]>([
  ['a single order', {}, {}, 'FormSubmission'],
  [
    'an order of a batch',
    { batching: { batchId: 'BTCH1,Q' } },
    { distance: '1.800', batchId: 'BTCH1,Q' },
    'FormSubmission',
  ],
  [
    'an order returned to the store',
    { pickingAndDelivery: { returnStore: true } },
    {},
    '=FormDeliverySummary',
  ],
  [
    'a split-flow order',
    { type: 'PICKING_SHOPPER', pickingAndDelivery: { splittedFlow: true } },
    undefined,
    'FormSubmission',
  ],
  ['a soft-rejected order', { countSoftReject: 1 }, undefined, 'FormSubmission'],
  ['a merchandising task', { type: 'MERCHANDISING' }, undefined, 'FormSubmission'],
])('status report and next screen for %s', async (_name, more, reported, target) => {
  const quest = order(more);
  await open(quest).end();
  const calls = reported ? [[quest, 'DELIVERED', {}, reported]] : [];
  expect(report.mock.calls).toEqual(calls);
  const [route] = (navigation.navigate.mock.lastCall ?? []) as string[];
  const [replaced] = (navigation.replace.mock.lastCall ?? []) as string[];
  expect(route ?? `=${replaced}`).toBe(target);
});

test('does not navigate if the worker leaves while the delivery is being reported', async () => {
  const { end, unmount } = open(order());
  report.mockImplementationOnce((async () => unmount()) as never);
  await end();
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(store.getState().submission.quests.Q?.localState).toBe('DELIVERED');
});

test.each<[Partial<Quest>, boolean, string]>([
  [{}, false, 'FormDeliveryMap'],
  [{ meta: { brand: { isSummaryEnabled: true } } }, false, 'FormDeliverySummary'],
  [{}, true, 'FormPickingReviewOrders'],
  [{ id: 'unsent' }, false, 'FormFooter'],
])('the batch continues with %j, split: %s, at %s', async (more, splittedFlow, step) => {
  const unsent = { ...createSubmissionRecord('unsent'), localState: 'DELIVERED' as const };
  store.dispatch(actions.SubmissionActions.setNewSubmission(unsent));
  await open(order(), { splittedFlow }).end();
  const [, params] = navigation.navigate.mock.lastCall as [string, SubmissionParams];
  const next = order({ id: 'next', ...more });
  params.onPendingBatch?.(next, {});
  expect(navigation.replace).toHaveBeenCalledWith(
    step,
    expect.objectContaining({ quest: next, batchFlow: true }),
  );
});
