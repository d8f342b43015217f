/*
 * Feeds raw channel events to the parser as worker '1001' and compares the parsed result, with
 * null for events to ignore.
 */
import { type ChannelEventName, parseChannelEvent, type ControlTowerEvent } from './channelRules';

const own = { userId: '1001', questId: '2-order-501' };

// The numeric user id 1001 counts as the worker's own for an invitation but not for an automatic
// assignment. The numeric task id 345 becomes '345', while '../users/me' is rejected.
test.each<[ChannelEventName, object | null, ControlTowerEvent | null]>([
  ['summary_user', null, { kind: 'summaryChanged' }],
  ['new_task_assignment', own, { kind: 'invited', questId: own.questId }],
  ['new_task_assignment', { ...own, userId: 1001 }, { kind: 'invited', questId: own.questId }],
  ['new_task_assignment', { ...own, userId: '1002' }, null],
  ['auto_task_assignment', own, { kind: 'assigned', questId: own.questId }],
  ['auto_task_assignment', { ...own, userId: 1001 }, null],
  ['quest_reserved', { ...own, questId: 'BTCH1,a,b' }, { kind: 'reserved', questId: 'BTCH1,a,b' }],
  ['quest_reserved', { ...own, questId: '../users/me' }, null],
  ['quest_reserved', { ...own, questId: 345 }, { kind: 'reserved', questId: '345' }],
  ['quest_not_reserved', { ...own, message: 'Gone' }, { kind: 'notReserved', message: 'Gone' }],
  ['consecutive_timeout', own, { kind: 'checkedOut' }],
  ['consecutiveTimeout', { userId: '1002' }, null],
  ['not_found', { questId: 'a?b', message: 'Oh' }, { kind: 'failed', message: 'Oh' }],
])('%s %j', (event, payload, expected) => {
  // `toEqual` ignores undefined keys, so the `not_found` case passes although its result carries
  // an undefined `questId`.
  expect(parseChannelEvent(event, payload, '1001')).toEqual(expected);
});
