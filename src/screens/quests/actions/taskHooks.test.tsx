/*
 * Tests the hooks that change a task's status, open a task and ask about its delivery. A hook is
 * rendered inside a session provider, and the function it returns is then called directly.
 * Requests, alerts and navigation are replaced by fakes that write to one array, so a case can
 * compare the exact order of effects. The Redux store and the storage are used as they are, and
 * some cases put records into them first.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { type PropsWithChildren } from 'react';
import { type Quest } from '@/model/Quest';
import { postRequestApiClient } from '@/services/api/clients';
import { getTaskStart, saveTaskStart } from '@/services/checkin/taskStart';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { testQuest } from '@/services/quests/testQuest';
import { ContextManager, noopSessionFunctions, initialSession } from '@/services/session';
import { storage } from '@/services/storage/storage';
import { actions, store } from '@/store';
import { readRecord } from '@/store/readRecord';
import { useDeliveryQuestion } from './useDeliveryQuestion';
import { useOpenQuest } from './useOpenQuest';
import { type StatusAction, useStatusChange } from './useStatusChange';

/** The side effects, in order. */
const mockCalls: string[] = [];
/**
 * The outer call names the effect; the function it returns records that name when the hook runs
 * it.
 */
const logCall = (what: string) => async () => void mockCalls.push(what);

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: () => mockCalls.push('alert') }));
jest.mock('@/services/api/clients', () => ({
  ...jest.requireActual<object>('@/services/api/clients'),
  postRequestApiClient: jest.fn(),
}));
jest.mock('@/services/api/questActions', () => ({
  // Status requests succeed here, so the cases differ in what follows a success.
  requestForQuest: async ({ action }: { action: string }) => {
    mockCalls.push(action);
    return { error: null };
  },
}));
/**
 * Read when the report is made, so each case can set its own value: undefined for a report that
 * went through, a trace id for one that failed.
 */
let mockFailedTrace: string | undefined;
jest.mock('@/services/account/training', () => ({ reportTraining: async () => mockFailedTrace }));

beforeEach(() => {
  mockCalls.length = 0;
  setTopLevelNavigator({
    dispatch: ({ payload }) => mockCalls.push((payload as { name: string }).name),
  });
});

/**
 * Each get() builds a new quests array, so the list looks freshly loaded after a fetch, though it
 * holds no tasks.
 */
const list = {
  get: () => ({ quests: [], refused: {} }),
  set: () => {},
  fetchQuests: logCall('list'),
} as never;

/**
 * Returns the value of the first render, so a case keeps calling that function even if the hook
 * renders again. The operation mode reaches the hook through the session's user data.
 */
function renderWithSession<Result>(hook: () => Result, operationMode = ''): Result {
  const wrapper = ({ children }: PropsWithChildren) => (
    <ContextManager.Provider
      value={{
        ...initialSession,
        ...noopSessionFunctions,
        userTypeData: { meta: { operationMode } },
        updateUserData: logCall('profile'),
      }}
    >
      {children}
    </ContextManager.Provider>
  );
  return renderHook(hook, { wrapper }).result.current;
}

const batching = { batchId: 'BTCH1,a,b', batchSize: 2 };

// The request comes first, and the profile is reloaded before the list. A batch form opens after
// both, the client's app before them. A client's batch follows the batch route and does not open
// the app.
test.each<[string, StatusAction, Partial<Quest>, string[]]>([
  ['an order completed manually', 'MANUALLY', {}, ['MANUALLY', 'profile', 'list']],
  ['a batch', 'START', { batching }, ['START', 'profile', 'list', 'batch form']],
  [
    "a client's order",
    'START',
    { type: 'BELLVO_SHOPPER' },
    ['START', "client's app", 'profile', 'list'],
  ],
  [
    "a client's batch",
    'START',
    { type: 'BELLVO_SHOPPER', batching },
    ['START', 'profile', 'list', 'batch form'],
  ],
])('%s: %s', async (_, action, changes, expected) => {
  const steps = { openClientApp: logCall("client's app"), goToBatchForm: logCall('batch form') };
  const update = renderWithSession(() =>
    useStatusChange({} as never, list, steps as never, {} as never),
  );
  await update('1', action, testQuest(changes));
  expect(mockCalls).toEqual(expected);
});

/**
 * One array shared by all calls of get(), so the list is the same object before and after the
 * fetch. That is how an offline reload shows itself, without a failure flag.
 */
const taken: Quest[] = [];

// Without a new list, nothing confirms that a batch that was free now belongs to the worker, so it
// stays closed. An earlier reservation is enough to open it from the old data.
test.each([
  ['does not open if it was free', null, { hasFailed: true }, false],
  ['does not open if it was free, and the phone is offline', null, { quests: taken }, false],
  ['opens if it was reserved', { userId: '7' }, { hasFailed: true }, true],
])('without a new list, a batch %s', async (_, reservation, state, opens) => {
  const goToBatchForm = jest.fn();
  const old = { get: () => ({ quests: [], ...state }), set: () => {}, fetchQuests: async () => {} };
  const stopLoading = jest.fn();
  const update = renderWithSession(() =>
    useStatusChange(
      {} as never,
      { ...old, stopLoading } as never,
      { goToBatchForm } as never,
      {} as never,
    ),
  );
  const batch = testQuest({ batching, reservation });
  // Null means that the server accepted the start, even when no form opens. In that case the
  // loading state has to be ended explicitly.
  expect(await update('1', 'START', batch)).toBeNull();
  expect(goToBatchForm).toHaveBeenCalledTimes(opens ? 1 : 0);
  expect(stopLoading).toHaveBeenCalledTimes(opens ? 0 : 1);
  // Some callers open it themselves.
  const result = await update('1', 'START', batch, { skipOpen: true });
  // With skipOpen, the caller would open the batch next, so the unconfirmed case must return a
  // failure instead of null.
  expect(result).toBe(opens ? null : 'notListed');
});

test('taking a batch counts for each of its orders', async () => {
  const { setCancelledReservation, setInitQuest } = actions.SubmissionActions;
  // Both orders begin with a cancelled reservation on record, which taking the batch has to mark
  // as taken again.
  for (const id of ['a', 'b']) {
    store.dispatch(setInitQuest(id));
    store.dispatch(setCancelledReservation('', id, 0, true));
  }
  const order = testQuest({ id: 'a' });
  await saveTaskStart('', [order]);
  const update = renderWithSession(() =>
    useStatusChange({} as never, list, {} as never, {} as never),
  );
  // No quest is passed and the list is empty, so the orders a and b can only come from the id
  // BTCH1,a,b itself.
  await update('BTCH1,a,b', 'RESERVE');
  // The start saved above belongs to the earlier attempt and must not survive a new reservation.
  expect(await getTaskStart('', order)).toBeUndefined();
  expect(['a', 'b'].map((id) => readRecord(id)?.isTakenAgain)).toEqual([true, true]);
});

// The columns after the name are the form type, its address, the open invitation, the trace id of
// a failed report and the expected calls. The failed report stops the in-app form of the first
// type, but not the form of another type.
test.each([
  ['a web form opens', '', '/form', null, undefined, ['TaskScreen']],
  ['a web form does not open during an invitation', '', '/form', {}, undefined, []],
  ['an in-app form opens', 'QUORVI', '/form', null, undefined, ['FormScreen']],
  ['an in-app form does not open if the in-store report fails', 'QUORVI', '', null, 't', ['alert']],
  ['a form of another type without an address opens in the app', '', '', null, 't', ['FormScreen']],
])('%s', async (_, formType, url, popupQuest, failedTrace, expected) => {
  mockFailedTrace = failedTrace;
  const handler = { getState: () => ({ popupQuest }) } as never;
  const { startQuestHandler } = renderWithSession(() =>
    useOpenQuest({ userId: '7' } as never, list, handler),
  );
  await startQuestHandler(testQuest({ formType, formInfo: { url } }));
  expect(mockCalls).toEqual(expected);
});

/**
 * Both flags are needed: the order's own split flow and the brand's setting. The row "paid as one"
 * drops the second and expects false.
 */
const split = {
  pickingAndDelivery: { splittedFlow: true },
  meta: { brand: { splitHybrid: true } },
};

test.each<[string, Partial<Quest>, boolean, string, boolean]>([
  ['split, and paid separately', split, false, '', true],
  ['split, at an orders-handler store', split, true, '', false],
  ['split, at such a store, whose workers do both', split, true, 'HYBRID', true],
  ['only to deliver', { ...split, type: 'DELIVERY_SHOPPER' }, false, '', false],
  ['paid as one', { ...split, meta: {} }, false, '', false],
])('an order that is %s', async (_, quest, ordersHandler, operationMode, expected) => {
  // The hook learns from the stored check-in whether the store is an orders-handler one, so the
  // record is written before the question is asked.
  await storage.set('CHECKIN_RECORD', JSON.stringify({ store: { id: 1 }, ordersHandler }));
  const question = renderWithSession(() => useDeliveryQuestion(list, () => {}), operationMode);
  expect(await question.isSplitHybrid(testQuest(quest))).toBe(expected);
});

// The request itself reports no error in these rows. An error inside the data, or no data at all,
// must still count as a failure and keep the order from being taken.
test.each([
  [{}, 'taken'],
  [{ error: 'gone' }, 'alert'],
  [null, 'alert'],
])('confirming delivery with the response %j: %s', async (data, expected) => {
  jest.mocked(postRequestApiClient).mockResolvedValue({ data, error: null, traceId: '' });
  const question = renderWithSession(() => useDeliveryQuestion(list, () => {}));
  await question.onConfirmDeliveryUserSubmition(testQuest(), logCall('taken'));
  // Retries until the calls match, since the follow-up may end later than the awaited
  // confirmation.
  await waitFor(() => expect(mockCalls).toEqual([expected]));
});
