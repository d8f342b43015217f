/*
 * Checks which orders of a batch stay in the task. Each row puts one order next to another that
 * the worker holds, so the outcome depends on that order and its record alone; the last test
 * covers a batch in which none is held yet.
 */
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { workingOrders } from './workingOrders';

const held = { status: 'IN_PROGRESS', reservation: { userId: '7', date: 'Monday' } } as const;
const submitted = { localState: 'SUBMITTED' } as SubmissionRecord;
/**
 * Called without an argument, it leaves the field undefined, which does not count as a
 * cancellation.
 */
const cancelledOn = (cancelledReservation?: string) =>
  ({ cancelledReservation }) as SubmissionRecord;

test.each<[string, Partial<Quest>, SubmissionRecord | undefined, boolean]>([
  ['held by the worker', held, undefined, true],
  ['handed in', { ...held, status: 'REVIEWING' }, submitted, true],
  ['handed in from another phone', { ...held, status: 'REVIEWING' }, cancelledOn(), false],
  ['sent back for correction', { status: 'OPEN', countSoftReject: 1 }, undefined, true],
  ['cancelled', { ...held, status: 'CANCELLED' }, undefined, false],
  ['given back', { status: 'OPEN', reservation: null }, undefined, false],
  [
    'given back, and taken by someone else',
    { ...held, reservation: { userId: '8' } },
    undefined,
    false,
  ],
  ['cancelled, which the list does not show yet', held, cancelledOn('Monday'), false],
  ['cancelled, and taken again later', held, cancelledOn('Sunday'), true],
  ['taken again, and opened since', held, cancelledOn(), true],
])('an order that is %s', (_, changes, record, isWorking) => {
  const order = { id: 'B', type: 'SHOPPER', ...changes } as Quest;
  // Because this order is held, `workingOrders` does not fall back to the open orders, which would
  // include the one given back.
  const other = { ...held, id: 'A', type: 'SHOPPER' } as Quest;
  const working = workingOrders([other, order], { B: record }, '7');
  expect(working).toEqual(isWorking ? [other, order] : [other]);
});

test('a batch works as a whole while the list is older than its start', () => {
  // Open and without a reservation, both orders stand as 'ended', so only that fallback keeps
  // them.
  const batch = ['A', 'B'].map((id) => ({ id, type: 'SHOPPER', status: 'OPEN' }) as Quest);
  expect(workingOrders(batch, {}, '7')).toEqual(batch);
});
