import { type Quest } from '@/model/Quest';
import { isCheckedOutOnLeaving, meaningOf } from './fenceRules';

test.each([
  ['CURRENT_STORE_WARNING', 'EXIT', { kind: 'storeWarning' }],
  ['CURRENT_STORE_WARNING', 'ENTER', { kind: 'nothing' }],
  ['CURRENT_STORE', 'ENTER', { kind: 'storeEntered' }],
  ['CURRENT_STORE', 'EXIT', { kind: 'storeLeft' }],
  ['DROPOFF_345', 'EXIT', { kind: 'dropOff', questId: '345', isInside: false }],
  ['NEAR_DROPOFF_345', 'ENTER', { kind: 'nearDropOff', questId: '345', isInside: true }],
  ['HOME', 'ENTER', { kind: 'nothing' }],
] as const)('%s, %s', (identifier, action, meaning) =>
  expect(meaningOf({ identifier, action })).toEqual(meaning),
);

const survey = { type: 'SURVEY' };
const delivery = { type: 'DELIVERY_SHOPPER' };
const atStore = { type: 'INVENTORY', meta: { store: { enableAutoCheckout: true } } };

test.each([
  [[], true, true],
  [[], false, false],
  [[survey, atStore], false, true],
  [[delivery, atStore], true, false],
  [[{ type: 'BELLVO_SHOPPER' }], true, false],
  // Only the first task tells what the worker is busy with.
  [[survey, delivery], true, true],
])('whoever leaves with %j, automatic for the worker: %s', (quests, isOn, expected) =>
  expect(isCheckedOutOnLeaving(quests as Quest[], isOn)).toBe(expected),
);
