/*
 * Checks how an order's platform data and this phone's record together decide the work left,
 * whether the worker is at the customer's door, and how the order stands for a worker. The partial
 * orders and records below are spread into the table rows, so changing one of them affects several
 * rows. The tested functions get everything as arguments, so the rows need no store and no set
 * order.
 */
import { type Quest } from '@/model/Quest';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { isAtDoor, standingOf, workLeft } from './workLeft';

/**
 * The spread is shallow and comes last: a row that passes `reservation` replaces user and date
 * together. 'Monday' contains no time, so `hasTime` is false and `isTakenAgain` alone makes the
 * order count as retaken.
 */
const order = (changes: Partial<Quest> = {}): Quest => ({
  id: 'Q',
  type: 'PICKING_DELIVERY_SHOPPER',
  status: 'IN_PROGRESS',
  reservation: { userId: '7', date: 'Monday' },
  ...changes,
});
const backToStore = { pickingAndDelivery: { returnStore: true } };
const sentBack = { countSoftReject: 1 };

const paid = { localState: 'FormPickingCashier' } as const;
const delivered = { localState: 'DELIVERED', isReady: true, delivered: true } as const;
/**
 * Ready but not delivered is what `hasFailed` looks for, so this order goes back to the store even
 * without `returnStore`.
 */
const failed = { ...paid, isReady: true, delivered: false };
const submitted = { ...delivered, localState: 'SUBMITTED', submissionTimestamp: 1 } as const;
/**
 * With the timestamp cleared, `startsAnew` still recognises the submission by `localState`, which
 * stays 'SUBMITTED'.
 */
const reopened = { ...submitted, submissionTimestamp: null };
const onSunday = { deliveredReservation: 'Sunday' };
const resubmittable = { pickingAndDelivery: { allowResubmission: true } };
const finished = { currentFlowStatus: 'FINISHED' } as const;
/**
 * The stored count decides whether the cancellation holds. With 1 on the order, 1 > 1 is false and
 * nothing is left; with 2, the staff have sent it back since, and it is to be corrected.
 */
const cancelled = { cancelledReservation: 'Monday', cancelledCountSoftReject: 1 };
const own = { isGivenBack: true };
/**
 * 'Sunday' differs from the order's 'Monday', so the order counts as taken again and picking
 * starts over.
 */
const givenBack = { cancelledReservation: 'Sunday', ...own };
/** Another reservation of the same day can have the same date. */
const byDay = { reservation: { userId: '7', date: '2026-01-05' } };
/**
 * A date with a time tells two reservations apart, so `isRetaken` ignores `isTakenAgain` and an
 * equal date still means cancelled.
 */
const atNine = { reservation: { userId: '7', date: '2026-01-05 09:00:00' } };
const here = { isTakenAgain: true };
const endedByDay = { ...paid, cancelledReservation: '2026-01-05' };
const postponed = { ...paid, flags: [SUBMISSION_FLAGS.QUEST_REATTEMPT] };

// Some rows differ in a single building block. `delivered` with `onSunday` has neither a timestamp
// nor the step 'SUBMITTED', so it keeps its progress and gives 'submit', while `submitted` with
// `onSunday` gives 'pick'.
test.each<[string, Partial<Quest>, Partial<SubmissionRecord> | undefined, string]>([
  ['a new order', {}, undefined, 'pick'],
  ['one that passed the cashier', {}, paid, 'deliver'],
  ['one whose customer was out', {}, postponed, 'retry'],
  ['one whose delivery failed', {}, failed, 'return'],
  ['one whose submission was lost', {}, delivered, 'submit'],
  ['one that goes back to the store', backToStore, delivered, 'return'],
  [
    'one that a courier takes over',
    { type: 'PICKING_SHOPPER', ...backToStore },
    delivered,
    'submit',
  ],
  ['one submitted from here', {}, submitted, 'nothing'],
  ['one submitted at the store', backToStore, submitted, 'nothing'],
  ['one submitted elsewhere', { status: 'REVIEWING' }, delivered, 'nothing'],
  ['one sent back', sentBack, submitted, 'correct'],
  ['one sent back, which the platform offers', { ...sentBack, status: 'OPEN' }, {}, 'correct'],
  ['one sent back and corrected', sentBack, { ...submitted, countSoftReject: 1 }, 'nothing'],
  ['one sent back twice', { countSoftReject: 2 }, { ...submitted, countSoftReject: 1 }, 'correct'],
  ['one taken again after that', {}, { ...submitted, ...onSunday }, 'pick'],
  ['one taken again, and opened by an earlier version', {}, { ...reopened, ...onSunday }, 'pick'],
  ['one delivered, taken away and taken again', {}, { ...delivered, ...onSunday }, 'submit'],
  ['one that may be submitted again', resubmittable, submitted, 'submit'],
  ['one that was just submitted again', resubmittable, { ...submitted, ...finished }, 'nothing'],
  ['a cancelled order', { status: 'CANCELLED' }, paid, 'nothing'],
  ['one that this phone knows to be cancelled', {}, { cancelledReservation: 'Monday' }, 'nothing'],
  ['one that was taken again', {}, { ...paid, cancelledReservation: 'Sunday' }, 'deliver'],
  ['one given back and taken again', {}, { ...paid, ...givenBack }, 'pick'],
  ['one given back under this reservation', {}, { ...paid, ...cancelled, ...own }, 'nothing'],
  ['one given back that day', byDay, { ...endedByDay, ...own }, 'nothing'],
  ['one given back and taken again that day', byDay, { ...endedByDay, ...own, ...here }, 'pick'],
  ['one taken away and taken again that day', byDay, { ...endedByDay, ...here }, 'deliver'],
  ['one submitted and taken again, without a date', {}, { ...submitted, ...here }, 'pick'],
  [
    'one cancelled before its batch was started',
    atNine,
    { ...paid, ...here, cancelledReservation: atNine.reservation.date },
    'nothing',
  ],
  ['one cancelled after it was sent back', sentBack, { ...submitted, ...cancelled }, 'nothing'],
  ['one rejected, and sent back again', { countSoftReject: 2 }, cancelled, 'correct'],
  ['one that an earlier version ended', sentBack, { cancelledReservation: 'Monday' }, 'correct'],
  ["a courier's order", { type: 'DELIVERY_SHOPPER' }, undefined, 'deliver'],
  ['a pickup order', { pickingAndDelivery: { deliveryType: 'RECOGIDA' } }, paid, 'pick'],
  ["a picker's order", { type: 'PICKING_SHOPPER' }, paid, 'pick'],
  ['a visit offered again', { type: 'MYSTERY_SHOPPER' }, { submissionTimestamp: 1 }, 'deliver'],
])('what is left of %s', (_, changes, record, expected) => {
  expect(workLeft(order(changes), record)).toBe(expected);
});

const arrived = { ...paid, atDropOff: true };

// Once `startedNavigation` is set, the platform's status no longer counts, so the corrected
// address gives false. The last two rows do have a recorded arrival, but 'retry' and 'submit' are
// not stops ahead.
test.each<[string, Partial<Quest>, Partial<SubmissionRecord> | undefined, boolean]>([
  ['who called the customer from there', { inProgressStatus: 'CALLED_CUSTOMER' }, arrived, true],
  ['who called from the shelves', { inProgressStatus: 'CALLED_CUSTOMER' }, paid, false],
  ['who arrived with another phone', { inProgressStatus: 'AT_DROPOFF' }, undefined, true],
  ['on a second visit', { inProgressStatus: 'AT_DROPOFF_RETRYING' }, undefined, true],
  [
    'who has corrected the address there',
    { inProgressStatus: 'AT_DROPOFF' },
    { ...paid, startedNavigation: true, atDropOff: false },
    false,
  ],
  ['who will try again later', {}, { ...postponed, atDropOff: true }, false],
  ['who has delivered', {}, { ...delivered, atDropOff: true }, false],
])('whether a worker %s is at the door', (_, changes, record, expected) => {
  expect(isAtDoor(order(changes), record)).toBe(expected);
});

// Owner and offer are tested before the submitted statuses, so somebody else's 'REVIEWING' order
// has ended. A null `reservation` outweighs `countSoftReject`: the open order then counts as
// offered.
test.each<[string, Partial<Quest>, string]>([
  ['in progress', {}, 'expected'],
  ['reserved', { status: 'RESERVED' }, 'expected'],
  ['sent back', { status: 'OPEN', countSoftReject: 1 }, 'expected'],
  ['in review', { status: 'REVIEWING' }, 'submitted'],
  ['offered to everyone again', { status: 'OPEN', reservation: null }, 'ended'],
  ['sent back and given up', { ...sentBack, status: 'OPEN', reservation: null }, 'ended'],
  ['expired', { status: 'EXPIRED' }, 'ended'],
  ['rejected', { status: 'REJECTED' }, 'ended'],
  ['reserved under a numeric id', { reservation: { userId: 7 as never } }, 'expected'],
  ["somebody else's", { reservation: { userId: '8' } }, 'ended'],
  ['submitted by somebody else', { status: 'REVIEWING', reservation: { userId: '8' } }, 'ended'],
])('an order that is %s', (_, changes, expected) => {
  // Without the id '7' no owner is compared, and the orders reserved for '8' would not come out as
  // ended.
  expect(standingOf(order(changes), '7')).toBe(expected);
});
