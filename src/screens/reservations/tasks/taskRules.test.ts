/*
 * Checks the rules that turn held quests into cards: grouping batches, choosing statuses,
 * rebuilding by the clock and demanding a check-in. Most cases build quests with testQuest, pass
 * them through prepareHeldQuests or getHeldCard and compare selected card fields. No screen or
 * backend takes part.
 */
import { type Quest } from '@/model/Quest';
import { testQuest } from '@/services/quests/testQuest';
import {
  getHeldCard,
  heldQuestRequiresCheckin,
  prepareHeldQuests,
  rebuildCards,
} from './taskRules';

// Only one test fakes the clock. Restoring it here works even when that test fails halfway.
afterEach(() => jest.useRealTimers());

/**
 * Each member carries the same batchId, which is what makes them one batch. The changes are spread
 * last, so a test can override any default, including the status.
 */
const member = (id: string, changes: Partial<Quest> = {}) =>
  testQuest({
    id,
    type: 'PICKING_SHOPPER',
    status: 'RESERVED',
    batching: { batchId: 'BTCH1,a,b,c' },
    pickingAndDelivery: { externalOrderId: id.toUpperCase() },
    ...changes,
  });

// The cancelled quest disappears, and the soft-rejected one stays a card of its own despite its
// batchId. The batch comes first, under the id of its first member. A quest is worth 12.50 here,
// so a and c make 25.00; b is open and adds nothing, though its order id is still listed.
test('a batch becomes one card that leaves out the reward of an open member', () => {
  const response = [
    testQuest({ id: 'single', status: 'RESERVED' }),
    testQuest({ id: 'gone', status: 'CANCELLED' }),
    member('rejected', { countSoftReject: 1 }),
    member('a'),
    member('b', { status: 'OPEN' }),
    member('c'),
  ];
  // The same records are also held in the store, so grouping must not change them in place.
  // Comparing the serialised form reveals a change at any depth.
  const untouched = JSON.stringify(response);
  const cards = prepareHeldQuests(response).map(getHeldCard);
  expect(cards.map(({ id }) => id)).toEqual(['a', 'single', 'rejected']);
  expect(cards[0]).toMatchObject({
    reward: '25.00',
    pickingAndDelivery: { orderId: 'A,B,C', orderStatus: 'CONTINUE_BATCH' },
  });
  expect(JSON.stringify(response)).toBe(untouched);
});

// The batch's own record has the batchId as its id. Beside its orders it gives the card its amount
// of 25 but is not listed in batchedQuests; on its own it remains, as the last check shows.
test('a batch that is listed beside its orders is not one of them', () => {
  const batchId = 'BTCH1,a,b,c';
  const batch = member(batchId, { rewardAmount: 25 });
  const [card, ...others] = prepareHeldQuests([batch, member('a'), member('b')]);
  expect(others).toEqual([]);
  expect(card).toMatchObject({
    id: 'a',
    rewardAmount: 25,
    batchedQuests: [{ id: 'a' }, { id: 'b' }],
  });
  expect(prepareHeldQuests([batch]).map(({ id }) => id)).toEqual([batchId]);
});

// The first two rows set a reservationType of "other" and still expect cards the worker can use,
// because held tasks count as the worker's own.
test.each<[Partial<Quest>, string, string | undefined]>([
  [{ available: false, reservationType: 'other' }, 'RESERVED_BY_ME', undefined],
  [{ type: 'SHOPPER', reservationType: 'other' }, 'SHOPPER', 'SHOPPER_STARTED'],
  [{ type: 'DELIVERY_SHOPPER', status: 'IN_PROGRESS' }, 'SHOPPER', 'SHOPPER_IN_PROGRESS'],
])('the card of %j', (changes, status, orderStatus) => {
  const card = getHeldCard(testQuest({ status: 'RESERVED', ...changes }));
  expect([card.status, card.pickingAndDelivery?.orderStatus]).toEqual([status, orderStatus]);
  expect([card.reward, card.store, card.dueTime]).toEqual(['12.50', 'Centro', undefined]);
});

test('an order that is still being picked cannot be started', () => {
  const order = testQuest({ type: 'DELIVERY_TEMPORAL', status: 'RESERVED' });
  expect(getHeldCard(order)).toMatchObject({
    status: 'SHOPPER',
    pickingAndDelivery: { orderStatus: 'SHOPPER_OPEN' },
    disabledButton: true,
    reward: false,
  });
});

// At first the clock and the arrival time both read 10:00. Seven minutes later the order has
// become SHOPPER_CANCELED, while the plain task serialises as before. toBe compares identity, so
// an equal copy of that card would fail.
test('a rebuild replaces only the cards that the clock has changed', () => {
  jest.useFakeTimers({ now: new Date('2026-05-12T10:00:00Z') });
  const pickingAndDelivery = { storeArrivalTime: '2026-05-12T10:00:00' };
  const order = testQuest({
    id: 'o',
    type: 'BELLVO_SHOPPER',
    status: 'RESERVED',
    pickingAndDelivery,
  });
  const quests = [testQuest(), order];
  const before = rebuildCards(quests, []);
  jest.advanceTimersByTime(7 * 60_000);
  const after = rebuildCards(quests, before);
  expect(after[0]).toBe(before[0]);
  expect(after[1]?.pickingAndDelivery?.orderStatus).toBe('SHOPPER_CANCELED');
});

// "ALL" is expected to demand nothing, and the quest is a RESERVATION to show that shifts are
// covered too. heldQuestRequiresCheckin does read meta.brand, so the false in the brand row comes
// from the settings that prepareHeldQuests resolves first.
test.each([
  ['store', 'START', true],
  ['task', 'START', true],
  ['store', 'ALL', false],
  ['store', 'RESERVE', false],
  ['brand', 'START', false],
])('starting, when the %s level demands a check-in for %s: %s', (level, action, isRequired) => {
  const meta = { [level]: { requireCheckin: true, requireCheckinTo: action } };
  const quests = prepareHeldQuests([testQuest({ type: 'RESERVATION', meta })]);
  expect(quests.map((quest) => heldQuestRequiresCheckin('START', quest))).toEqual([isRequired]);
});
