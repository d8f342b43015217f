/*
 * Checks the invitation rules with tables of inputs and expected results. The rules take the clock
 * as an argument, so the tests pass a fixed `now` and need no fake timers. Small helpers build
 * tasks with just the fields a case needs, and many rows sit on a boundary, where a changed
 * comparison or rounding shows first.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { countdownText } from '../handler/offerTexts';
import {
  acceptanceRate,
  replyQuestIdOf,
  secondsUntilUrgent,
  countdownOf,
  lostAssignmentText,
  offeredOrders,
  skipReasonOf,
  acceptanceLevelOf,
  withBatchMembers,
} from './invitationRules';

const now = Date.UTC(2026, 0, 15, 12, 0, 0);
/**
 * `slice(0, 19)` drops the milliseconds and the `Z`, leaving UTC without a suffix as `countdownOf`
 * expects: 150 seconds ago becomes `2026-01-15T11:57:30`.
 */
const invitedAgo = (seconds: number) => ({
  quest_id: 'a',
  updated_at: new Date(now - seconds * 1000).toISOString().slice(0, 19),
});
const quest = (fields: Partial<Quest> = {}) =>
  ({ id: 'a', type: 'SHOPPER', status: 'OPEN', ...fields }) as Quest;

// At 150 seconds, 180 - 150 leaves 30, under the cap of 60, and red starts after max(30 - 20, 10)
// = 10. With 5 left, 10 would be too late, so 5 - 2 = 3 wins. Expired values stay negative.
test.each([
  ['a fresh one', 0, 'SHOPPER', 60, 40],
  ['a delivery', 0, 'DELIVERY_SHOPPER', 45, 25],
  ['half a minute left', 150, 'SHOPPER', 30, 10],
  ['five seconds left', 175, 'SHOPPER', 5, 3],
  ['too late', 200, 'SHOPPER', -20, -22],
])('countdown: %s', (_, ago, type, seconds, urgentAfter) => {
  expect(countdownOf(invitedAgo(ago), type, now)).toBe(seconds);
  expect(secondsUntilUrgent(seconds)).toBe(urgentAfter);
});

test('without an invitation the whole time is left', () => {
  expect(countdownOf(null, 'SHOPPER', now)).toBe(60);
});

test.each([
  [60_000, '60', '01:00'],
  [59_999, '59', '00:59'],
  [9_999, '09', '00:09'],
  [-1, '00', '00:00'],
])('%i ms left', (left, seconds, minutes) => {
  expect(countdownText(left, true)).toBe(seconds);
  expect(countdownText(left)).toBe(minutes);
});

// A cancelled task gives the same-user reason, as `skipReasonOf` does not count it as taken by
// another. The last three rows bracket the 10-second window: 9,999 ms is recent, 10,000 ms is not,
// and a time in the future does not block the offer.
test.each<[string, Quest | null, number | undefined, string | null]>([
  ['an open task', quest(), undefined, null],
  ['no task', null, undefined, 'QUEST_NO_EXIST'],
  ['cancelled', quest({ status: 'CANCELLED' }), undefined, 'QUEST_ASSIGNED_TO_SAME_USER'],
  ['reserved here', heldBy('1001'), undefined, 'QUEST_ASSIGNED_TO_SAME_USER'],
  ['reserved by another', heldBy('1002'), undefined, 'QUEST_ASSIGNED_TO_OTHER_USER'],
  ['just shown', quest(), now - 9_999, 'QUEST_ALREADY_SHOWED'],
  ['shown before', quest(), now - 10_000, null],
  ['shown by a clock ahead', quest(), now + 3_600_000, null],
])('offer: %s', (_, offered, shownAt, reason) => {
  expect(skipReasonOf(offered, '1001', shownAt, now)).toBe(reason);
});

function heldBy(userId: string, id = 'a') {
  return quest({ id, status: 'RESERVED', reservation: { userId } });
}

// The part before the first comma is skipped and the rest are member ids. One member is sent
// alone; with two, the whole string goes out unchanged.
test.each([
  ['', 'a'],
  ['BTCH1', 'a'],
  ['BTCH1,b', 'b'],
  ['BTCH1,b,c', 'BTCH1,b,c'],
])('a reply for batch "%s" sends the id %s', (batchId, questId) => {
  expect(replyQuestIdOf(quest({ batching: { batchId } }))).toBe(questId);
});

test.each<[string, Partial<Quest>, string | null]>([
  ['handed in', { status: 'REVIEWING', reservation: { userId: '7' } }, null],
  ['rejected by the staff', { status: 'REJECTED', reservation: { userId: '7' } }, null],
  ['cancelled', { status: 'CANCELLED', reservation: null }, strings.dastiro_task_cancelled],
  [
    'somebody else has',
    { status: 'RESERVED', reservation: { userId: '8' } },
    strings.taskAlreadyTaken,
  ],
  [
    'somebody else did',
    { status: 'REVIEWING', reservation: { userId: '8' } },
    strings.taskAlreadyTaken,
  ],
])('the text of an old notice about an assigned order: %s', (_, order, text) => {
  expect(lostAssignmentText(quest(order), '7')).toBe(text);
});

test('an assigned batch takes its status from the first member the worker holds', () => {
  // `e` comes first and is reserved by the worker, but its status keeps it from counting as held.
  // `b` belongs to someone else, so `c` decides.
  const cancelled = quest({ id: 'e', status: 'CANCELLED', reservation: { userId: '1001' } });
  const members = [cancelled, heldBy('1002', 'b'), heldBy('1001', 'c'), quest({ id: 'd' })];
  expect(withBatchMembers(quest(), members, '1001')).toMatchObject({
    id: 'a',
    status: 'RESERVED',
    reservation: { userId: '1001' },
  });
});

describe('the orders of an offer', () => {
  // `hour` goes into the timestamps unpadded, so keep it from 10 to 22.
  const order = (externalOrderId: string, hour: number, tags = ['Frágil']) =>
    quest({
      tags: tags.map((name) => ({ name })),
      pickingAndDelivery: {
        externalOrderId,
        deliveryWindowStartTime: `2026-01-15T${hour}:00:00`,
        deliveryWindowEndTime: `2026-01-15T${hour + 1}:00:00`,
      },
    });

  test('one order, by its express tag', () => {
    expect(offeredOrders(order('1', 10, ['Pronto']))).toEqual({
      orders: [{ orderId: '1', expressOrder: true }],
    });
  });

  test('a batch, by its delivery windows once there are several', () => {
    const batch = (...batchedQuests: Quest[]) => quest({ id: 'BTCH1,a,b', batchedQuests });
    expect(offeredOrders(batch(order('1', 10), order('2', 10)))).toMatchObject({
      orders: [{ orderId: '1' }, { orderId: '2' }],
    });
    // The windows from 10 and from 15 make two groups. A flat list would turn the next line's
    // value into `false` and fail the match.
    const apart = offeredOrders(batch(order('1', 10), order('2', 15)));
    expect('slots' in apart && Object.values(apart.slots)).toMatchObject([
      [{ orderId: '1' }],
      [{ orderId: '2' }],
    ]);
  });
});

// 6 of 5 is 120%, capped at 100. With nothing sent the divisor becomes 1, so the rate is 0 and not
// NaN.
test.each([
  [4, 7, 57, 'fair'],
  [0, 0, 0, 'poor'],
  [6, 5, 100, 'good'],
])('%i of %i invitations taken', (accepted_count, sent_count, rate, level) => {
  expect(acceptanceRate({ users_checked_in: 1, accepted_count, sent_count })).toBe(rate);
  expect(acceptanceLevelOf(rate)).toBe(level);
});
