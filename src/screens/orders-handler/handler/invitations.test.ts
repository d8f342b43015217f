/*
 * Exercises the invitation flow from lookup to reply through the functions that
 * `createInvitations` returns. The control tower, the orders query and the alert are mocked, while
 * retries, popup state and reply logic run for real. `openList` builds a new handler with its own
 * state around a stub list, but the mocks in `onList` are shared between handlers, so their calls
 * add up until they are cleared. Tests about delays advance fake timers past the intervals in the
 * handler.
 */
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { noopSessionFunctions, initialSession } from '@/services/session';
import { type TaskListHost } from '../shared/types';
import { createHandlerContext } from './context';
import { getActiveInvitations, getOfferedQuest, postInvitationReply } from './controlTower';
import { createInvitations } from './invitations';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
// `trustedNow` can be left out: it is needed only for split hybrid orders, and the stub list
// answers false to `isSplitHybrid`.
jest.mock('@/services/device/time', () => ({ syncNetworkTime: async () => {} }));
jest.mock('@/services/storage/storedJson', () => ({ readJson: async () => undefined }));
// `getRoom` has to give a room, because without one a lookup ends before it asks for invitations.
jest.mock('./controlTower', () => ({
  getRoom: async () => 'store:2',
  checkSummary: async () => {},
  getActiveInvitations: jest.fn(),
  getOfferedQuest: jest.fn(),
  postInvitationReply: jest.fn(),
}));
jest.mock('@/services/api/graphqlApi', () => ({ getQuestsByUser: jest.fn() }));
jest.mock('@/platform/location/location', () => ({ location: { isEnabled: async () => false } }));

const order = (id: string, changes?: Partial<Quest>): Quest => ({
  id,
  type: 'SHOPPER',
  status: 'OPEN',
  ...changes,
});

const onList = { fetchQuests: jest.fn(), setFullScreenLoading: jest.fn(), stopLoading: jest.fn() };

function openList(isFocused = () => true) {
  const list = {
    ...onList,
    params: () => ({ store: { id: 2 } }),
    isFocused,
    hasFailed: () => false,
    isSplitHybrid: async () => false,
  };
  const session = { ...initialSession, ...noopSessionFunctions, userId: '7' };
  const context = createHandlerContext(list as unknown as TaskListHost, () => session);
  const ringer = { notifyPopup: () => {}, stopSound: () => {} };
  return { context, ...createInvitations(context, ringer) };
}

test('retries the invitation lookup while the network fails', async () => {
  jest.useFakeTimers();
  const response = { data: [{ quest_id: 'a' }], error: null, traceId: 't' };
  const failure = { data: null, error: { statusCode: 0 }, traceId: 't' } as never;
  jest.mocked(getActiveInvitations).mockResolvedValue(failure);
  const quest = order('a');
  // The one-time value is used first although it is chained last: the first offer finds no order
  // and counts as one more failure, the next one finds it.
  jest.mocked(getOfferedQuest).mockResolvedValue(quest).mockResolvedValueOnce(null);

  const { context, checkPendingInvitations } = openList();
  // It gives up after a while, and begins anew with the next event.
  await checkPendingInvitations();
  // The first lookup fails at 0 s and 34 retries follow, 5.1 s apart. The 35th failure, at 173.4
  // s, sets no timer and resets the count.
  await jest.advanceTimersByTimeAsync(200_000);
  await checkPendingInvitations();
  // Another event must not use up the attempts sooner.
  await checkPendingInvitations();
  // Two immediate failures and 29 retries (29 * 5.1 = 147.9 s) make 31, below the limit of 35.
  // With a timer for each event it would be 2 + 2 * 29 = 60, and the retries would have ended.
  await jest.advanceTimersByTimeAsync(150_000);
  expect(context.get().popupQuest).toBeNull();
  jest.mocked(getActiveInvitations).mockResolvedValue(response);
  // Retries are due at 153 s, which gets null, and at 158.1 s, which finds the order. Both come
  // before the 162 s reached here.
  await jest.advanceTimersByTimeAsync(12_000);
  expect(context.get().popupQuest).toEqual(quest);
});

test('a lost order is reported once for each invitation, however long it is listed', async () => {
  const lost = order('a', { status: 'RESERVED', reservation: { userId: '8' } });
  jest.mocked(getOfferedQuest).mockResolvedValue(lost);
  // One handler serves the three reports, because it remembers which invitations it has reported,
  // by quest id and `updated_at`. The alert count is cumulative.
  const { checkPendingInvitations } = openList();
  const reports = async (updated_at: string) => {
    const data = [{ quest_id: 'a', updated_at }];
    jest.mocked(getActiveInvitations).mockResolvedValue({ data, error: null, traceId: 't' });
    await checkPendingInvitations();
    return jest.mocked(showAlert).mock.calls.length;
  };
  expect(await reports('2026-01-15T10:00:00')).toBe(1);
  expect(await reports('2026-01-15T10:00:00')).toBe(1);
  expect(await reports('2026-01-15T10:05:00')).toBe(2);
});

test('an invitation waits for the end of a web form, and its push leads back to it', async () => {
  jest.useFakeTimers();
  const response = { data: [{ quest_id: 'a' }], error: null, traceId: 't' };
  const lookUp = jest.mocked(getActiveInvitations).mockClear().mockResolvedValue(response);
  jest.mocked(getOfferedQuest).mockResolvedValue(order('a'));
  let view = 'QuestScreen';
  const dispatch = jest.fn();
  setTopLevelNavigator({ dispatch, getCurrentRoute: () => ({ name: view }) });
  const { context, checkPendingInvitations, onPush } = openList(() => view === 'QuestsScreen');
  await checkPendingInvitations();
  onPush();
  // The push replaces the pending timer. Checks at 5.1, 10.2 and 15.3 s find the form open and
  // defer again, so the next is due at 20.4 s.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(lookUp).not.toHaveBeenCalled();

  view = 'QuestsScreen';
  await jest.advanceTimersByTimeAsync(6000);
  expect(lookUp).toHaveBeenCalledTimes(1);
  expect(context.get().popupQuest?.id).toBe('a');
  expect(dispatch).not.toHaveBeenCalled();

  view = 'NoticesScreen';
  onPush();
  expect(dispatch.mock.lastCall?.[0].payload.name).toBe('QuestsScreen');
});

describe('an accepted order', () => {
  type Reply = Awaited<ReturnType<typeof postInvitationReply>>;
  const accepted: Reply = { data: {}, error: null, traceId: 't' };
  const lost = { data: null, error: { statusCode: 0, raw: { type: 'request' } } } as Reply;
  const held = (id: string) => order(id, { status: 'RESERVED', reservation: { userId: '7' } });
  /** The worker holds "a", and "b" is to join its batch. */
  const injected = order('BTCH1,a,b', {
    batching: { batchId: 'BTCH1,a,b' },
    batchedQuests: [held('a'), order('b')],
  });

  const holds = (...data: Quest[]) =>
    jest.mocked(getQuestsByUser).mockResolvedValue({ data, error: null, traceId: 't' });

  async function accept(quest: Quest) {
    let answer: (reply: Reply) => void = () => {};
    // The request stays open until the test calls `answer`, which lets each case choose when the
    // response arrives.
    jest.mocked(postInvitationReply).mockReturnValue(new Promise((resolve) => (answer = resolve)));
    const { chooseTimeoutOption, releaseList } = openList();
    // The invitation has not timed out, so this accepts the order instead of asking for a reason.
    chooseTimeoutOption(quest);
    await jest.advanceTimersByTimeAsync(1000);
    return { answer, releaseList };
  }

  beforeEach(() => {
    jest.useFakeTimers();
    // `mockClear` forgets the calls but keeps the mocked results.
    [showAlert, getActiveInvitations, ...Object.values(onList)].forEach((mock) =>
      jest.mocked(mock).mockClear(),
    );
  });

  test.each([
    ['is held', order('a'), [held('a')], false],
    ['is not held', order('a'), [held('c')], true],
    ['joined a batch', injected, [held('a'), held('b')], false],
    ['did not join a batch', injected, [held('a')], true],
  ])('whose response is lost %s', async (_, quest, quests, hasFailed) => {
    const { answer } = await accept(quest);
    holds();
    answer(lost);
    // The platform reserves the order a moment later.
    await jest.advanceTimersByTimeAsync(300);
    holds(...quests);
    // This reaches 7 s after the response: past the reservation check at 1 s, the renewed lookup
    // at 2 s after a refusal, and the reload at 6 s for a held order.
    await jest.advanceTimersByTimeAsync(6700);
    expect(showAlert).toHaveBeenCalledTimes(hasFailed ? 1 : 0);
    expect(getActiveInvitations).toHaveBeenCalledTimes(hasFailed ? 1 : 0);
    expect(onList.fetchQuests).toHaveBeenCalledTimes(hasFailed ? 0 : 1);
    expect(onList.setFullScreenLoading).toHaveBeenLastCalledWith(false);
  });

  // 500 ms falls before the loader is hidden (800 ms) and before the reservation check (1000 ms);
  // 4000 ms falls between the hiding and the reload (5000 ms).
  test.each([
    ['before the response', 0, accepted],
    ['before the response is lost', 0, lost],
    ['after the response was lost', 500, lost],
    ['after the response', 500, accepted],
    ['long after the response', 4000, accepted],
  ])('that starts %s keeps the loader', async (_, startsAfterMs, reply) => {
    holds();
    const { answer, releaseList } = await accept(order('a'));
    if (startsAfterMs) answer(reply);
    await jest.advanceTimersByTimeAsync(startsAfterMs);
    releaseList();
    expect(onList.setFullScreenLoading).toHaveBeenLastCalledWith(false);
    Object.values(onList).forEach((mock) => mock.mockClear());
    await jest.advanceTimersByTimeAsync(10_000);
    // Changes nothing where the reply was already given, as a promise settles once.
    answer(reply);
    await jest.advanceTimersByTimeAsync(20_000);
    Object.values(onList).forEach((mock) => expect(mock).not.toHaveBeenCalled());
    expect(showAlert).not.toHaveBeenCalled();
  });
});
