/*
 * Runs the quest action handler against fake dependencies and compares the side effects of a press
 * with an expected list. Alerts, the busy report, navigation, status changes and notices write to
 * one shared array, so a case fixes both what happens and in which order. The cases cover the
 * actions by task type, then the check-in and distance rules, and finally the content of analytics
 * events.
 */
import { setLocale } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type AlertButton } from '@/platform/dialogs/alert.types';
import { location } from '@/platform/location/location';
import { type Fix } from '@/platform/location/location.types';
import { startAnalytics } from '@/services/analytics';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { testQuest } from '@/services/quests/testQuest';
import { type QuestAction } from '@/services/quests/types';
import { storeReady } from '@/store/store';
import { createQuestActions } from './questActions';

/** The side effects of a press, in order. */
const mockCalls: string[] = [];
/**
 * Not emptied between tests. The one test that reads it searches for text and does not count
 * events.
 */
const mockTracked: unknown[] = [];

// Jest lifts these mocks above the imports and lets them use outside variables only if the names
// start with "mock".
jest.mock('@/platform/dialogs/alert', () => ({
  /** Records the alert and presses its first button. */
  showAlert: (title: string, _text: string, buttons: AlertButton[] = []) => {
    // The quotes tell an alert's title apart from the name of an action or screen.
    mockCalls.push(`"${title}"`);
    buttons[0]?.onPress?.();
  },
}));
jest.mock('@/services/checkin/presence', () => ({
  ...jest.requireActual<object>('@/services/checkin/presence'),
  // Just this function is replaced; the rest of the module stays real.
  updateUserBusy: async () => void mockCalls.push('busy'),
}));
jest.mock('@/platform/vendors/analytics', () => ({
  analytics: { start: async () => {}, track: (...event: unknown[]) => mockTracked.push(event) },
}));

// The expected alert titles are English, and the handler dispatches to the real store, so both
// must be ready before the first press. The navigator records a screen's name instead of opening
// it.
beforeAll(async () => {
  await storeReady;
  setLocale('en');
  setTopLevelNavigator({
    dispatch: ({ payload }) => mockCalls.push((payload as { name: string }).name),
  });
});
beforeEach(() => {
  mockCalls.length = 0;
});

type Setup = { quests?: Quest[]; isRefused?: boolean; isCheckedIn?: boolean };

/**
 * The pressed quest goes first into the list, where the handler finds it by id, so the payload
 * needs nothing else. Since list.set does nothing, the handler sees the same quests after a status
 * change as before it.
 */
function press(type: QuestAction['type'], quest: Quest, setup: Setup = {}) {
  const { quests = [], isRefused = false, isCheckedIn = false } = setup;
  const logCall = (what: string) => async () => void mockCalls.push(what);
  const deps = {
    params: {},
    list: { get: () => ({ quests: [quest, ...quests], refused: {} }), set: () => {} },
    handler: {
      getState: () => ({ userCheckedIn: isCheckedIn, checkinDistance: 1 }),
      applyLayoutFlags: () => {},
      showFarFromStore: logCall('too far'),
    },
    open: {
      startQuestHandler: logCall('opens'),
      goToForm: logCall('opens in the app'),
      openClientApp: logCall("client's app"),
    },
    // The action is recorded before the outcome is known, so a refused start still shows up as
    // START, but without the steps that would follow a success.
    changeStatus: async (_id: string, action: string) => {
      mockCalls.push(action);
      return isRefused ? 'failed' : null;
    },
    delivery: { isSplitHybrid: async () => false },
    show: ({ kind }: { kind: string }) => mockCalls.push(`asks: ${kind}`),
    ignoreLocation: () => false,
  };
  const act = createQuestActions(deps as unknown as Parameters<typeof createQuestActions>[0]);
  return act({ type, payload: { id: quest.id } } as QuestAction);
}

const shift = (id: string, description: string, more: Partial<Quest> = {}) =>
  testQuest({
    id,
    type: 'RESERVATION',
    description,
    cycle: { endDate: '2030-05-02T18:00:00' },
    ...more,
  });
/**
 * The shifts share one end date and differ in their hours. One from 1:00pm to 5:00pm only touches
 * this booking and is allowed, while one from 8:00am to 10:00am shares the hour after 9:00am and
 * is turned down.
 */
const booked = { quests: [shift('own', '9:00am - 1:00pm', { reservationType: 'user' })] };
const batching = { batchId: 'BTCH1,a,b' };
const refused = { isRefused: true };
const webForm = { formType: 'WEB', formInfo: { url: '/web-form' } };

// The columns are the case, the action, the changes to a test quest, the setup and the expected
// calls.
test.each<[string, QuestAction['type'], Partial<Quest>, Setup, string[]]>([
  ['a shift', 'RESERVE', shift('s', '1:00pm - 5:00pm'), booked, ['RESERVE']],
  ['a shift at a booked hour', 'RESERVE', shift('s', '8:00am - 10:00am'), booked, ['"Oops!"']],
  ['an order', 'RESERVE', { type: 'PICKING_SHOPPER' }, {}, ['asks: penalty']],
  ['an order, knowing the penalty', 'ACCEPT_AND_RESERVE', {}, {}, ['RESERVE']],
  ['a batch, knowing it', 'ACCEPT_AND_RESERVE', { batching }, {}, ['START']],
  ["a client's order", 'RESERVE', { type: 'BELLVO_SHOPPER' }, {}, ['START', 'busy']],
  ["a client's order that is gone", 'RESERVE', { type: 'BELLVO_SHOPPER' }, refused, ['START']],

  [
    "a client's batch",
    'ACCEPT_AND_RESERVE',
    { type: 'BELLVO_SHOPPER', batching },
    {},
    ['START', 'busy'],
  ],
  [
    "a client's order that was assigned",
    'START',
    { type: 'BELLVO_SHOPPER' },
    {},
    ['START', 'busy'],
  ],
  ['a delivery', 'START', { type: 'DELIVERY_SHOPPER' }, {}, ['START']],

  ['a picking', 'START', { type: 'PICKING_SHOPPER' }, {}, ['START', 'opens']],
  ['a picking that is refused', 'START', { type: 'PICKING_SHOPPER' }, refused, ['START']],
  ['a picking in progress', 'START', { type: 'SHOPPER', status: 'IN_PROGRESS' }, {}, ['opens']],

  ['a rejected visit with a web form', 'OPEN_DEEP_LINK', webForm, {}, ['opens']],
  ['another rejected visit', 'OPEN_DEEP_LINK', {}, {}, ['opens in the app']],

  ['a reserved task', 'CANCEL', { status: 'RESERVED' }, {}, ['Cancel', 'CANCEL_RESERVATION']],
  ['a task in progress', 'CANCEL', { status: 'IN_PROGRESS' }, {}, ['Cancel', 'ABORT']],
  ['an order of one worker', 'CANCEL', { type: 'SHOPPER' }, {}, ['asks: cancelOrder']],
  ["a client's order", 'MANUAL_END', { type: 'BELLVO_SHOPPER' }, {}, ['CancelBellvoScreen']],
  ['a delivery', 'CANCEL', { type: 'DELIVERY_SHOPPER' }, {}, ['CancelGenericScreen']],
])('%s, %s', async (_, type, quest, setup, expected) => {
  await press(type, testQuest(quest), setup);
  // Cancel titles are cut to one word, so the cases do not depend on the rest of the wording.
  expect(mockCalls.map((done) => (done.startsWith('"Cancel') ? 'Cancel' : done))).toEqual(expected);
});

const store = { latitude: 19.4326, longitude: -99.1332 };
const meta = { store: { requireCheckin: true, requireCheckinTo: 'ALL' } };

// Being checked in does not replace being near for an open task, but it is enough for a reserved
// one.
test.each([
  ['away from the store', 2, false, 'OPEN', ['too far']],
  ['at the store', 0, false, 'OPEN', ['"One step more..."']],
  ['at the store and checked in', 0, true, 'OPEN', ['RESERVE']],
  ['checked in, but gone', 2, true, 'OPEN', ['too far']],
  ['checked in and gone, with a task that is already theirs', 2, true, 'RESERVED', ['RESERVE']],
] as const)('a worker %s', async (_, kilometres, isCheckedIn, status, expected) => {
  // A degree of latitude is about 111.195 kilometres, so 2 kilometres shift the position by about
  // 0.018 degrees, which is beyond the check-in distance of 1 set in press.
  const coords = { ...store, latitude: store.latitude + kilometres / 111.195 };
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockResolvedValue({ coords, timestamp: 1 } as Fix);
  await press('RESERVE', testQuest({ meta, status, location: store }), { isCheckedIn });
  expect(mockCalls).toEqual(expected);
});

test('analytics events contain no customer data', async () => {
  await startAnalytics();
  const pickingAndDelivery = { customerInfo: { name: 'Luz', phoneNumber: '+52559' } };
  await press('ACCEPT_AND_RESERVE', testQuest({ type: 'SHOPPER', pickingAndDelivery }));
  // Proves that an event was recorded at all; without it, the next check would also pass on an
  // empty list.
  expect(JSON.stringify(mockTracked)).toContain('DEBUG_QUEST_STATUS');
  expect(JSON.stringify(mockTracked)).not.toMatch(/Luz|52559/);
});
