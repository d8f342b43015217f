/*
 * Checks the rules that turn a batch and its records into steps, pick the current one, allow the
 * route to be closed and move a retried order. Each case is written as a short list of stops,
 * which routeOf expands into full orders and records. The functions under test take that pair as
 * their first two arguments, so it can be spread into them.
 */
import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { testQuest } from '@/services/quests/testQuest';
import { createSubmissionRecord } from '@/store/submission/record';
import {
  canClose,
  generateSteps,
  generateStepsCompleted,
  isHandingOver,
  reorderBatchingForReattempts,
} from './stepRules';

/** An order's progress; undefined if it has no record. */
type Stop = Partial<SubmissionRecord> | undefined;
/**
 * driveToStore puts a step at the store in front of the route; returnStore adds a trip back even
 * when nothing has failed.
 */
type Options = { driveToStore?: boolean; returnStore?: boolean };

const atDoor = { atDropOff: true };
const delivered = { ...atDoor, isReady: true, delivered: true };
const failed = { ...atDoor, isReady: true, delivered: false };
/**
 * A postponed order has been at the door but is not ready: the flag marks it as waiting, and one
 * attempt is counted.
 */
const postponed = { ...atDoor, flags: [SUBMISSION_FLAGS.QUEST_REATTEMPT], numberReattempts: 1 };
const returned = { ...delivered, submissionTimestamp: 1, atStoreToReturn: true };
const fromStore = { driveToStore: true };

/** The orders are named A, B, C. */
function routeOf(stops: Stop[], pickingAndDelivery: Options = {}) {
  const batch = stops.map((_, index): BatchedQuest => {
    // Gives A, B, C for the first three stops; a fourth would get an empty id.
    const id = 'ABC'.charAt(index);
    const order = testQuest({ id, type: 'DELIVERY_SHOPPER', pickingAndDelivery });
    return { ...order, index, color: '' };
  });
  const records = Object.fromEntries(
    batch.map(({ id, index }) => {
      const stop = stops[index];
      // An undefined stop stays undefined, to cover an order without a record. Any other stop
      // overrides the fields of a fresh record.
      return [id, stop && { ...createSubmissionRecord(id), ...stop }];
    }),
  );
  return [batch, records] as const;
}

// The expected text is the index of the current step, its kind and its order. For two orders
// without a store step, 0 is the collection, 1 and 2 are the way to A and its door, 3 and 4 the
// same for B, and 5 closes the route. A store step shifts all of them by one, so the door of C is
// 7.
it.each<[string, Stop[], Options, string]>([
  ['an untouched order', [{}], {}, '1 headTo A'],
  ['an order without a record', [undefined], {}, '1 headTo A'],
  ['at the door', [atDoor], {}, '2 deliver A'],
  ['delivered', [delivered], {}, '3 finalize'],
  ['delivered, with a trip back', [delivered], { returnStore: true }, '3 return'],
  ['failed', [failed], {}, '3 return'],
  ['failed and back at the store', [{ ...failed, atStoreToReturn: true }], {}, '4 finalize'],
  ['the only order postponed', [postponed], {}, '2 deliver A'],
  ['before the store', [{}], fromStore, '0 store'],
  ['one order reported at the store', [{}, { atStore: true }], fromStore, '2 headTo A'],
  [
    'one order taken again after the trip',
    [{ ...returned, atStore: true }, {}],
    fromStore,
    '0 store',
  ],
  ['at the store, with no store step', [{ atStore: true }], {}, '1 headTo A'],
  ['the first postponed', [postponed, {}], {}, '3 headTo B'],
  ['the last postponed', [delivered, postponed], {}, '4 deliver B'],
  [
    'the last by position postponed',
    [
      { ...postponed, sort: 1 },
      { ...postponed, sort: 2 },
    ],
    {},
    '4 deliver B',
  ],
  ['delivered after a correction', [{ ...delivered, atDropOff: false }, {}], {}, '3 headTo B'],
  ['postponed after a correction', [{ ...postponed, atDropOff: false }, {}], {}, '3 headTo B'],
  ['failed while still postponed', [{ ...postponed, ...failed }, atDoor], {}, '4 deliver B'],
  ['an order taken again behind the door', [{}, atDoor], {}, '1 headTo A'],
  ['an order taken again before a return', [{}, returned], { returnStore: true }, '1 headTo A'],
  ['its own return', [delivered, returned], { returnStore: true }, '5 return'],
  ['the third door', [{ ...delivered, atStore: true }, failed, atDoor], fromStore, '7 deliver C'],
])('current step: %s', (_, stops, options, expected) => {
  const route = routeOf(stops, options);
  const index = generateStepsCompleted(...route);
  const step = generateSteps(...route)[index];
  // Steps such as store, return and finalize have no order, so their text ends with the kind.
  const order = step && 'order' in step ? ` ${step.order.id}` : '';
  expect(`${index} ${step?.kind}${order}`).toBe(expected);
});

// One attempt made out of 2 keeps the route open; one out of 1 settles the order.
it.each<[string, Stop[], number | undefined, boolean]>([
  ['all delivered or failed', [delivered, failed], undefined, true],
  ['one with an attempt left', [delivered, postponed], 2, false],
  ['one out of attempts', [delivered, postponed], 1, true],
  ['one open, with no allowance set', [delivered, {}], undefined, false],
])('closing the route: %s', (_, stops, attemptsPerDay, expected) => {
  expect(canClose(...routeOf(stops), attemptsPerDay)).toBe(expected);
});

it('holds a retry back only while the worker is at another door', () => {
  const isHeld = (other: Stop) => isHandingOver(...routeOf([postponed, other]));
  expect([{}, atDoor, delivered, postponed].map(isHeld)).toEqual([false, true, false, false]);
});

// Without a store step, 3 is the way to B, 5 the way to C and 6 the door of C. A retried order
// goes in front of a stop the worker is still heading for, so A at 5 gives BAC, but behind one
// whose door has been reached, so A at 6 gives BCA.
it.each([
  ['A', 3, 'ABC'],
  ['A', 5, 'BAC'],
  ['A', 6, 'BCA'],
  ['C', 6, 'ABC'],
  ['B', 7, 'ACB'],
])('retrying %s at step %i makes the route %s', (id, currentIndex, expected) => {
  // Builds a fresh batch for each call; the options allow the same retry to be checked with a
  // store step, where the index is one higher.
  const retryFrom = (index: number, options?: Options) => {
    const [batch] = routeOf([{}, {}, {}], options);
    const order = batch.find((other) => other.id === id) as BatchedQuest;
    return reorderBatchingForReattempts(batch, order, index).map((stop) => stop.id);
  };
  expect(retryFrom(currentIndex).join('')).toBe(expected);
  // The step at the store comes first.
  expect(retryFrom(currentIndex + 1, fromStore).join('')).toBe(expected);
});
