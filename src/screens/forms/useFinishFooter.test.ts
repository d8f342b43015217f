import { renderHook } from '@testing-library/react-native';
import { type Quest } from '@/model/Quest';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { getQuestById } from '@/services/api/graphqlApi';
import { updateQuestInProgressStatus } from '@/services/batch/reports';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { actions, store } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { useFinishFooter } from './useFinishFooter';

jest.mock('@/services/batch/reports', () => ({ updateQuestInProgressStatus: jest.fn() }));
jest.mock('@/services/api/graphqlApi', () => ({ getQuestById: jest.fn() }));

let openSteps: string[];
const navigation = {
  navigate: jest.fn(),
  replace: jest.fn(),
  goBack: jest.fn(),
  getState: () => ({
    routeNames: ['FormPickingProductList'],
    routes: openSteps.map((name) => ({ name })),
  }),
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
  return reopen(quest, more);
}

function reopen(quest: Quest, more: { splittedFlow?: boolean } = {}) {
  const params = { quest, schema: {}, ...more };
  const { result, unmount } = renderHook(() =>
    useFinishFooter(navigation as unknown as ScreenNavigation, params),
  );
  const end = async () => {
    const ended = result.current();
    await jest.advanceTimersByTimeAsync(500);
    await ended;
  };
  return { end, unmount };
}

beforeEach(() => {
  openSteps = ['FormFooter'];
  jest.useFakeTimers();
  jest.clearAllMocks();
  report.mockResolvedValue({ error: null } as never);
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
  [
    'a split-flow order that its courier returns to the store',
    { type: 'PICKING_SHOPPER', pickingAndDelivery: { splittedFlow: true, returnStore: true } },
    undefined,
    'FormSubmission',
  ],
  [
    'an order that was picked in Bellvo’s app',
    { type: 'BELLVO_SHOPPER', pickingAndDelivery: { returnStore: true } },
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

test('goes back to a summary that is on the stack', async () => {
  openSteps = ['FormDeliverySummary', 'FormFooter'];
  await open(order({ pickingAndDelivery: { returnStore: true } })).end();
  expect(navigation.navigate).toHaveBeenCalledWith('FormDeliverySummary', expect.anything());
  expect(navigation.replace).not.toHaveBeenCalled();
});

const failed = { error: { statusCode: 504 } };
const held = (date: string, inProgressStatus = 'AT_DROPOFF') =>
  order({ inProgressStatus, reservation: { date } });

test.each<[string, { response?: object; reopened?: Quest; onServer?: Quest }, number]>([
  ['was accepted', {}, 1],
  ['was refused', { response: failed }, 2],
  [
    'was accepted, but the response was lost',
    { response: failed, onServer: held('1', 'DELIVERED') },
    1,
  ],
  ['is followed by a return', { response: failed, reopened: held('1', 'ENROUTE_TO_RETURN') }, 1],
  ['belongs to an order since aborted and taken again', { reopened: held('2') }, 2],
])('a resumed footer after a DELIVERED that %s', async (_name, { response, ...later }, calls) => {
  const { reopened = held('1'), onServer = reopened } = later;
  jest.mocked(getQuestById).mockResolvedValue({ data: onServer, error: null } as never);
  if (response) report.mockResolvedValueOnce(response as never);
  await open(held('1')).end();
  await reopen(reopened).end();
  expect(report).toHaveBeenCalledTimes(calls);
  expect(navigation.navigate).toHaveBeenCalledTimes(2);
});

test('reports an order that still has the status of its last delivery, but only once', async () => {
  const quest = held('2', 'DELIVERED');
  const { end } = open(quest);
  const record = { ...createSubmissionRecord('Q'), outdatedStatus: 'DELIVERED' };
  store.dispatch(actions.SubmissionActions.setNewSubmission(record));
  report.mockResolvedValueOnce(failed as never);
  jest.mocked(getQuestById).mockResolvedValue({ data: quest, error: null } as never);
  await end();
  await reopen(quest).end();
  expect(report).toHaveBeenCalledTimes(1);
});

test('an order that is submitted again still counts as submitted', async () => {
  const { end } = open(order());
  store.dispatch(actions.SubmissionActions.setLocalState('SUBMITTED', 'Q'));
  await end();
  expect(store.getState().submission.quests.Q?.localState).toBe('SUBMITTED');
});

test.each([false, true])('a correction leaves an order delivered: %s', async (delivered) => {
  const { end } = open(order({ countSoftReject: 1 }));
  store.dispatch(actions.SubmissionActions.setIsReady(true, 'Q'));
  store.dispatch(actions.SubmissionActions.setDelivered(delivered, 'Q'));
  await end();
  expect(store.getState().submission.quests.Q?.delivered).toBe(delivered);
  expect(navigation.navigate).toHaveBeenCalledWith('FormSubmission', expect.anything());
});

test('going back and submitting again during the request reports the delivery once', async () => {
  let respond = (_response: never) => {};
  report.mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  const first = open(order());
  const ended = first.end();
  await jest.advanceTimersByTimeAsync(500);
  first.unmount();
  const again = reopen(order()).end();
  await jest.advanceTimersByTimeAsync(500);
  respond({ error: null } as never);
  await Promise.all([ended, again]);
  expect(report).toHaveBeenCalledTimes(1);
  expect(navigation.navigate).toHaveBeenCalledTimes(1);
});

test('does not navigate if the worker leaves while the delivery is being reported', async () => {
  const { end, unmount } = open(order());
  report.mockImplementationOnce((async () => {
    unmount();
    return { error: null };
  }) as never);
  await end();
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(store.getState().submission.quests.Q?.localState).toBe('DELIVERED');
});

test.each<[Partial<Quest>, boolean, string]>([
  [{}, false, 'FormDeliveryMap'],
  [{ meta: { brand: { isSummaryEnabled: true } } }, false, 'FormDeliverySummary'],
  [{}, true, 'FormPickingReviewOrders'],
  [{ type: 'PICKING_SHOPPER' }, false, 'FormPickingReviewOrders'],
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
