/*
 * Pins down how a customer's name is shown, which orders count as stops and which drop-off point
 * is used. The tests pass hand-built orders and records straight to the functions, so nothing has
 * to be put in the store first.
 */
import { type Quest } from '@/model/Quest';
import { testQuest } from '@/services/quests/testQuest';
import { createSubmissionRecord } from '@/store/submission/record';
import { customerNameOf, getCustomerInfoAddress, stopsOf } from './orderRules';

// In NFD form an accent is a separate mark after its letter, and the letter behind it must not be
// taken for the start of a word. A digit holds back the capital too, as in "(2a)".
test.each([
  ['ÁNGEL NÚÑEZ', 'Ángel Núñez'],
  ['joão conceição', 'João Conceição'],
  ['lucía'.normalize('NFD'), 'Lucía'.normalize('NFD')],
  ["D'ANGELO O’HIGGINS", "D'Angelo O’Higgins"],
  ['jean-pierre', 'Jean-Pierre'],
  ['юлия (2a)', 'Юлия (2a)'],
])('the customer "%s" is shown as "%s"', (name, expected) => {
  const order = { pickingAndDelivery: { customerInfo: { name } } } as unknown as Quest;
  expect(customerNameOf(order)).toBe(expected);
});

test('a pickup order that was handed in at the store is no stop of the route', () => {
  const type = 'PICKING_DELIVERY_SHOPPER';
  const batchedQuests = ['pickup', 'delivered', 'ahead'].map((id, index) => ({
    ...testQuest({ id, type }),
    index,
    color: '',
  }));
  const submitted = { localState: 'SUBMITTED', submissionTimestamp: 1 } as const;
  // Both orders are submitted; isReady alone sets the delivered one apart. "ahead" has no record
  // at all and still counts as a stop.
  const records = {
    pickup: { ...createSubmissionRecord('pickup'), ...submitted },
    delivered: { ...createSubmissionRecord('delivered'), ...submitted, isReady: true },
  };
  // The fallback only satisfies the type of the indexed read, as the list has three entries.
  const [quest = testQuest()] = batchedQuests;
  const stops = stopsOf({ quest, schema: {}, batchedQuests }, records);
  expect(stops.map(({ id }) => id)).toEqual(['delivered', 'ahead']);
});

const here = { latitude: 19.4, longitude: -99.1 };
const unknown = { latitude: null, longitude: null };
const corrected = { latitude: 19.5, longitude: -99.2 };

// A point needs both coordinates, so latitude 19.4 with a null longitude gives undefined. A
// correction wins even over a known point.
test.each([
  [here, undefined, here],
  [here, corrected, corrected],
  [unknown, undefined, undefined],
  [{ ...here, longitude: null }, undefined, undefined],
  [unknown, corrected, corrected],
  [null, undefined, undefined],
])('the drop-off %j, corrected to %j, is at %j', (dropOffLocation, suggested, expected) => {
  const order = { pickingAndDelivery: { dropOffLocation } } as unknown as Quest;
  const addressSuggested = suggested ? { dropOffLocation: suggested } : {};
  const record = { ...createSubmissionRecord('A'), addressSuggested };
  expect(getCustomerInfoAddress(order, record).dropOffLocation).toEqual(expected);
});
