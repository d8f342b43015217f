/*
 * Runs the real link functions against a fake navigator, and checks which actions they dispatch,
 * which events they emit and when they ask first. The backend, check-in, check-out and alerts are
 * mocked, while one session and one Redux store are real and shared by the tests, so state can
 * carry over. Where a link waits, a test starts it, moves the fake clock and only then awaits it.
 * In the batch tests, `openPages` and `openApp` set the pages in view, and `follow` returns the
 * recorded actions.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { UserTypeId } from '@/model/User';
import { links } from '@/platform/lifecycle/links';
import { push as pushService } from '@/platform/vendors/push';
import { type PushNotification } from '@/platform/vendors/push.types';
import { getQuestById } from '@/services/api/graphqlApi';
import { onAppEvent } from '@/services/events';
import {
  freeNavigation,
  type NavigationNode,
  setTopLevelNavigator,
} from '@/services/navigation/navigation';
import { storage } from '@/services/storage/storage';
import { setOwner } from '@/store/perWorker';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSessionStore } from '../sessionStore';
import { createLinks } from './createLinks';
import { createPushHandling } from './pushHandling';

/**
 * Jest hoists `jest.mock` above the imports and lets a factory use outer variables only if their
 * names start with `mock`. The value is read on each call, so a test can change it halfway.
 */
let mockIsInMainApp = true;
jest.mock('../../navigator/rootNavigation', () => ({ isInMainApp: () => mockIsInMainApp }));
const mockAlert = jest.fn();
jest.mock('@/platform/dialogs/alert', () => ({
  // The wrapper looks up `mockAlert` only when an alert is shown. Passing it directly would read
  // the constant before it is initialised.
  showAlert: (...alert: unknown[]) => void mockAlert(...alert),
}));
const mockCheckOut = jest.fn();
jest.mock('@/services/fences/checkOut', () => ({ checkOutContext: () => void mockCheckOut() }));
/**
 * An empty object stands for no check-in. `beforeEach` restores it after a test that sets a store.
 */
let mockCheckin = {};
jest.mock('@/services/checkin/checkin', () => ({ getCheckin: async () => mockCheckin }));
jest.mock('@/services/api/graphqlApi', () => ({
  getQuestById: jest.fn(),
  // The worker's list cannot be loaded.
  getQuestsByUser: async () => ({ data: null }),
}));

/**
 * Passes for a push whose login is still the current one.
 */
const push = { isTrusted: () => true };
const hour = 3_600_000;

const session = createSessionStore();
const { followLink, handleDeepLink, reopenTask } = createLinks(session, {
  showYafOptions: async () => {},
  setYafBase: async () => {},
});
const opened = jest.fn();

beforeAll(() => storeReady);
beforeEach(() => {
  mockCheckin = {};
  // The storage mock resolves through setImmediate.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  // Worker 7 is also the default owner in `orderOf`, so those orders count as the worker's own.
  session.set({ userId: '7', hasInternet: true });
  setTopLevelNavigator({ dispatch: ({ payload }) => opened(payload) });
});
afterEach(() => jest.useRealTimers());

test('a link never bypasses the gate', async () => {
  mockIsInMainApp = false;
  // Not awaited yet: the link waits while the gate is closed, and the clock moves only when the
  // test advances it.
  const following = followLink('quorvi://wallet', push);
  await jest.advanceTimersByTimeAsync(5000);
  expect(opened).not.toHaveBeenCalled();
  mockIsInMainApp = true;
  await jest.advanceTimersByTimeAsync(2000);
  await following;
  expect(opened).toHaveBeenCalledWith(expect.objectContaining({ name: 'BalanceScreen' }));
});

test('fallbacks granted by a support link are stored with an expiry', async () => {
  const listen = jest.fn();
  const end = onAppEvent('storeRightsGranted', listen);
  await followLink('quorvi://geolocation_fallback', push);
  await followLink('quorvi://action/checkin_fallback', push);
  end();
  // The store's list may be open.
  expect(listen).toHaveBeenCalledTimes(1);
  const until = [store.getState().user.geolocationFallback, await storage.get('CHECKIN_FALLBACK')];
  // In hours: 900,000 ms / 3,600,000 = 0.25, so 15 minutes, and 28,800,000 ms gives 8. Exact
  // equality works because the fake clock stands still between the grant and this line.
  expect(until.map((time) => (Number(time) - Date.now()) / hour)).toEqual([0.25, 8]);
});

test.each([
  ['checkout', strings.link_checkout],
  ['modify_product/345/p1/IN_CART/7/2', strings.link_modify_product],
])('the action %s asks first, also in a push', async (action, question) => {
  // The product link names task 345, so that task has to be the current one in the store.
  store.dispatch(SubmissionActions.setQuestId('345'));
  const before = store.getState();
  const following = followLink(`quorvi://action/${action}`, push);
  // Advancing by 0 ms lets pending promises settle, enough for the question to appear.
  await jest.advanceTimersByTimeAsync(0);
  expect(mockAlert).toHaveBeenLastCalledWith(
    strings.link_asks,
    question,
    [expect.objectContaining({ text: strings.cancel }), expect.anything()],
    { cancelable: false },
  );
  const [, , [cancel]] = mockAlert.mock.lastCall;
  cancel.onPress();
  await following;
  expect(mockCheckOut).not.toHaveBeenCalled();
  // `toBe` compares references: the reducers would return a new state object if the cancelled
  // action had changed anything.
  expect(store.getState()).toBe(before);
});

test('an auto-assignment is emitted again for a screen that mounts late', async () => {
  mockCheckin = { store: { id: 1 } };
  const data = { id: '345' } as Quest;
  jest.mocked(getQuestById).mockResolvedValue({ data, error: null, traceId: '' });
  const heard: unknown[] = [];
  const following = followLink('quorvi://task/BTCH1,345/autoassigned', push);
  await jest.advanceTimersByTimeAsync(1000);
  // The screen that handles the event has only just mounted.
  const end = onAppEvent('forceAssignmentDeepLink', (assigned) => heard.push(assigned));
  // The first second passed without a listener. An emission in this one must reach the new
  // listener, and only once.
  await jest.advanceTimersByTimeAsync(1000);
  await following;
  end();
  expect(heard).toEqual(['BTCH1,345']);
});

describe('with a batch in progress', () => {
  // `batchIndex` is 0 for A and 1 for B. Any other id gets -1, so tests with other orders override
  // `batching` where it matters.
  const orderOf = (id: string, userId = '7'): Quest => ({
    id,
    type: 'BELLVO_SHOPPER',
    status: 'IN_PROGRESS',
    reservation: { userId },
    batching: { batchId: 'BTCH1,A,B', batchIndex: 'AB'.indexOf(id) },
  });
  // `getQuestById` answers from this array. Tests put further orders at index 2 and nothing
  // removes them, so a test that needs one sets it itself.
  const batch = [orderOf('A'), orderOf('B')];
  const tillOf = (batchedQuests: Quest[]) => ({
    name: 'FormPickingCashier',
    params: { quest: batchedQuests[0], batchedQuests },
  });
  const actions = jest.fn();

  // The last route is the one on top. The current route is its last nested route, or the top route
  // itself if it has no state: tabs holding `QuestsScreen` give `QuestsScreen`.
  function openPages(...routes: object[]) {
    const top = routes.at(-1) as NavigationNode;
    setTopLevelNavigator({
      dispatch: ({ type, payload }) => actions(type, payload),
      getRootState: () => ({ routes }) as never,
      getCurrentRoute: () => top.state?.routes.at(-1) ?? top,
    });
  }

  // Without steps only the tabs are open. With steps, a `FormScreen` holding them lies on top.
  function openApp(...steps: object[]) {
    const task = { name: 'FormScreen', state: { routes: steps } };
    openPages({ name: 'TabNavigator' }, ...(steps.length > 0 ? [task] : []));
  }

  // Gives the link one second, then returns the recorded `[type, payload]` pairs. `splice` also
  // empties the record, so the next call in the same test starts from nothing.
  async function follow(running: Promise<void>) {
    await jest.advanceTimersByTimeAsync(1000);
    await running;
    return actions.mock.calls.splice(0);
  }

  beforeEach(() => {
    actions.mockClear();
    freeNavigation();
    // Looks the order up at call time, so a later change to `batch` counts. An unknown id, such as
    // C, comes back as an order of worker 8.
    jest.mocked(getQuestById).mockImplementation(async ({ questId }) => ({
      data: batch.find(({ id }) => id === questId) ?? orderOf(questId, '8'),
      error: null,
      traceId: '',
    }));
  });

  const chatWith = (id: string) => follow(followLink(`quorvi://task/${id}/chat`, push));
  // Ids are enough, as `toMatchObject` ignores further fields.
  const wholeBatch = { batchedQuests: [{ id: 'A' }, { id: 'B' }] };

  test('a chat push opens over the step in view', async () => {
    // Only the copy in the open step has a colour, which proves that the chat receives that copy
    // and not the one from `getQuestById`.
    const order = { ...orderOf('B'), color: 'red' };
    openApp(tillOf([orderOf('A'), order]));
    expect(await chatWith('B')).toEqual([
      ['NAVIGATE', expect.objectContaining({ name: 'ChatScreen', params: { quest: order } })],
    ]);
    // The open task leaves out an order that waits at the store.
    openApp(tillOf([orderOf('A')]));
    expect(await chatWith('B')).toMatchObject([
      ['NAVIGATE', { name: 'ChatScreen', params: { quest: { id: 'B' } } }],
    ]);
    // Another worker has C by now.
    openApp(tillOf([orderOf('A'), orderOf('C')]));
    expect(await chatWith('C')).toEqual([]);
    openApp(tillOf([orderOf('D')]));
    expect(await chatWith('C')).toEqual([]);
  });

  // Each row holds one argument, the list of open steps: first none, then the till of the
  // unrelated order D.
  test.each([[[]], [[tillOf([orderOf('D')])]]])(
    'a chat push opens the whole batch while %j is open',
    async (steps) => {
      openApp(...steps);
      expect(await chatWith('B')).toMatchObject([
        ['GO_BACK', undefined],
        ['NAVIGATE', { params: { ...wholeBatch, customParams: { chatWith: { id: 'B' } } } }],
      ]);
    },
  );

  test('a chat push of an ended order leads to its list, unless another task is open', async () => {
    const store = { id: 1, name: 'Centro' };
    // V is free again: open, without reservation or batch.
    batch[2] = { ...orderOf('V'), status: 'OPEN', reservation: null, batching: null, store };
    openApp(tillOf([orderOf('D')]));
    expect(await chatWith('V')).toEqual([]);
    openPages({ name: 'TabNavigator', state: { routes: [{ name: 'TaskScreen' }] } });
    expect(await chatWith('V')).toEqual([]);
    openApp();
    expect(await chatWith('V')).toMatchObject([
      ['GO_BACK', undefined],
      ['NAVIGATE', { name: 'QuestsScreen' }],
    ]);
  });

  test.each<[string, string, Quest['status'], boolean]>([
    ['TaskScreen', 'task/A', 'IN_PROGRESS', true],
    ['TaskScreen', 'task/A', 'REVIEWING', false],
    ['QuestScreen', 'task/V', 'IN_PROGRESS', true],
    ['QuestScreen', 'ranking', 'IN_PROGRESS', true],
    ['QuestScreen', 'ranking', 'REVIEWING', false],
    ['TaskScreen', 'ranking', 'IN_PROGRESS', false],
    ['QuestScreen', 'notifications', 'IN_PROGRESS', false],
  ])('%s in view, %s opened, the visit is %s: asks first: %s', async (name, link, status, asks) => {
    const visit: Quest = { ...orderOf('V'), type: 'MERCHANDISING', batching: null, status };
    batch[2] = visit;
    // The form's own copy always says in progress. Rows that differ only in status therefore show
    // that the fetched status decides whether to ask.
    const form = { name, params: { task: { ...visit, status: 'IN_PROGRESS' } } };
    openPages({ name: 'TabNavigator', state: { routes: [form] } });
    // Where a question is due, "no" comes first and must dispatch nothing, so the actions seen
    // after "yes" belong to that answer.
    for (const answer of asks ? [strings.no, strings.yes] : [strings.yes]) {
      mockAlert.mockClear();
      // Pressed twice, it asks once.
      const following = [1, 2].map(() => followLink(`quorvi://${link}`, push));
      await jest.advanceTimersByTimeAsync(1000);
      expect(mockAlert.mock.calls.map(([title]) => title)).toEqual(
        asks ? [strings.exitTaskTitle] : [],
      );
      if (asks) expect(actions).not.toHaveBeenCalled();
      const [, , buttons = []] = mockAlert.mock.lastCall ?? [];
      // Without an alert `buttons` is empty and nothing is pressed. The links must then go through
      // unasked.
      buttons.find(({ text }: { text: string }) => text === answer)?.onPress();
      await Promise.all(following);
      expect(actions.mock.calls.length > 0).toBe(answer === strings.yes);
    }
  });

  // `TaskScreen` is expected only for worker 7's own visit while it is in progress. Changing
  // either the worker or the status leads to `FormScreen`.
  test.each<[string, Quest['status'], string]>([
    ['7', 'IN_PROGRESS', 'TaskScreen'],
    ['7', 'REVIEWING', 'FormScreen'],
    ['8', 'IN_PROGRESS', 'FormScreen'],
  ])(
    "a team's link to the web form of worker %s's visit, %s, opens %s",
    async (id, status, name) => {
      const formInfo = { url: 'https://forms.example/1' };
      const visit = { ...orderOf('V', id), type: 'MERCHANDISING', batching: null, formInfo };
      batch[2] = { ...visit, status } as Quest;
      store.dispatch(setOwner('7'));
      openApp();
      expect(await follow(followLink('quorvi://team/task/V', push))).toMatchObject([
        ['GO_BACK', undefined],
        ['NAVIGATE', { name }],
      ]);
    },
  );

  test("an offer's push leaves the page in view, and has the list look the offer up", async () => {
    const heard = jest.fn();
    const end = onAppEvent('assignmentDeepLink', heard);
    openApp(tillOf([orderOf('A')]));
    expect(await follow(followLink('quorvi://assignment/task/C', push))).toEqual([]);
    end();
    expect(heard).toHaveBeenCalledTimes(1);
  });

  test('without a check-in, an assigned order opens once no work is open', async () => {
    const store = { id: 1, name: 'Centro' };
    batch[2] = { ...orderOf('V'), type: 'SHOPPER', status: 'RESERVED', batching: null, store };
    openPages({ name: 'TabNavigator' }, { name: 'FormScreen' });
    const following = followLink('quorvi://assignment/task/V/autoassigned', push);
    // A full minute with a form on top must neither open the order nor make the link give up.
    await jest.advanceTimersByTimeAsync(60_000);
    expect(actions).not.toHaveBeenCalled();
    openPages({ name: 'TabNavigator' });
    await jest.advanceTimersByTimeAsync(3000);
    // The link is already running, so `follow` just gives it another second and collects the
    // actions.
    expect(await follow(following)).toMatchObject([
      ['GO_BACK', undefined],
      ['NAVIGATE', { name: 'QuestsScreen', params: { store } }],
    ]);
  });

  test('an assigned batch opens by an order that is left, although responses are lost', async () => {
    const store = { id: 1, name: 'Centro' };
    const type = 'SHOPPER';
    const batching = { batchId: 'BTCH2,X,Y' };
    const left: Quest = { ...orderOf('Y'), type, status: 'RESERVED', batching, store };
    // Replaces whatever earlier tests left at index 2 and 3. X is cancelled, so only Y can lead to
    // the list.
    batch.splice(2, 2, { ...left, id: 'X', status: 'CANCELLED' }, left);
    openPages({ name: 'TabNavigator' });
    const failure = { data: null, error: { statusCode: 0 }, traceId: '' } as never;
    const ask = jest.mocked(getQuestById).mockClear();
    // The first four requests fail. From the fifth on, the lookup set in `beforeEach` answers
    // again.
    for (let times = 0; times < 4; times += 1) ask.mockResolvedValueOnce(failure);
    const following = followLink('quorvi://task/BTCH2,X,Y/autoassigned', push);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await follow(following)).toMatchObject([
      ['GO_BACK', undefined],
      ['NAVIGATE', { name: 'QuestsScreen', params: { store } }],
    ]);
    expect(mockAlert).not.toHaveBeenCalled();

    // Any other link gives up, as does this one in the end.
    for (const [link, times] of [
      ['task/Y', 1],
      ['task/Y/autoassigned', 5],
    ] as const) {
      // Now every request fails, until `beforeEach` installs the lookup again. A plain link asks
      // once, an auto-assigned one five times before it gives up.
      ask.mockClear().mockResolvedValue(failure);
      const lost = followLink(`quorvi://${link}`, push);
      await jest.advanceTimersByTimeAsync(60_000);
      expect(await follow(lost)).toEqual([]);
      expect(ask).toHaveBeenCalledTimes(times);
    }
  });

  test.each([
    ["another store's list", 2, 'own'],
    ['the same list', 1, 'opened for'],
  ])('with %s open (%i), a link leads to the list of the brand %s', async (_, id, brand) => {
    const store = { id: 1, name: 'Centro' };
    const free = { status: 'OPEN', reservation: null, batching: null } as const;
    batch[2] = { ...orderOf('V'), ...free, store, brand: { id: 'own' } };
    // The offer is in store 1. With store 2 open the offer's own brand must win, while an open
    // list of store 1 keeps the brand it was opened for.
    const params = { store: { id }, brand: { id: 'opened for' } };
    const routes = [{ name: 'StoresScreen' }, { name: 'QuestsScreen', params }];
    openPages({ name: 'TabNavigator', state: { routes } });
    // Skips the first action and takes the payload of the second, the navigation.
    const [, [, opening]] = await follow(followLink('quorvi://task/V', push));
    // The router merges the params into those of the open list.
    expect({ ...params, ...opening.params }).toMatchObject({ store, brand: { id: brand } });
  });

  test('links keep a trainee in the training', async () => {
    session.set({ userTypeId: UserTypeId.TRAINEE });
    const store = { id: 1, name: 'Centro' };
    batch[2] = { ...orderOf('V'), status: 'OPEN', reservation: null, batching: null, store };
    openPages({ name: 'TabNavigator', state: { routes: [{ name: 'QuestsScreen' }] } });
    expect(await follow(followLink('quorvi://task/V', push))).toEqual([]);
    // The list of actions must match in length too: from the tabs the form opens without a step
    // back, but over an open task there is one.
    const openForm = ['NAVIGATE', { name: 'FormScreen' }];
    expect(await follow(followLink('quorvi://task/A', push))).toMatchObject([openForm]);
    openApp(tillOf([orderOf('D')]));
    expect(await follow(followLink('quorvi://task/A', push))).toMatchObject([
      ['GO_BACK', undefined],
      openForm,
    ]);
    // `beforeEach` resets only `userId` and `hasInternet`, so later tests would otherwise run as a
    // trainee.
    session.set({ userTypeId: 1 });
  });

  test('a return from another app reopens the whole batch, but leaves open work alone', async () => {
    openApp();
    // Only A is passed in, yet both orders of its batch must reach the form.
    expect(await follow(reopenTask(orderOf('A')))).toMatchObject([
      ['GO_BACK', undefined],
      ['NAVIGATE', { name: 'FormScreen', params: wholeBatch }],
    ]);
    openApp({ name: 'FormPickingBellvoOrdersList', params: {} });
    expect(await follow(reopenTask(orderOf('A')))).toEqual([]);
    // Open work need not be a task: a half-filled bank account page must stay as well.
    const bankAccount = { name: 'WithdrawBankAccountInfoScreen' };
    openPages({ name: 'TabNavigator', state: { routes: [bankAccount] } });
    expect(await follow(reopenTask(orderOf('A')))).toEqual([]);
  });
});

test('a foreign link in a push is opened only from the banner', async () => {
  const url = 'https://elsewhere.example/offer';
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  const setHandlers = jest.spyOn(pushService, 'setHandlers').mockImplementation();
  // `createPushHandling` returns the installer, and the second call runs it. The spy then holds
  // the handlers, so the test can deliver a push by hand.
  createPushHandling(session, { followLink, handleDeepLink })();
  const [handlers] = setHandlers.mock.lastCall ?? [];
  const notification = { additionalData: { app_url: url } } as PushNotification;
  handlers?.onForeground(notification);
  handlers?.onOpened(notification);
  await jest.advanceTimersByTimeAsync(1000);
  // Even the push that was opened from outside only becomes a banner, with the link kept in
  // `launchURL`.
  expect(session.get().notification).toEqual({ ...notification, launchURL: url });
  expect(open).not.toHaveBeenCalled();

  // Pressing the banner ends in `followLink` too, and there the foreign address does open.
  await followLink(url, push);
  expect(open).toHaveBeenCalledWith(url);
});
