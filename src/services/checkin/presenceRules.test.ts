import { dueReport, type LastReport, type Presence } from './presenceRules';

const base = { hasTaskOpen: false, hasTaskInProgress: false, hasLeftStore: false };
const open = { ...base, hasTaskOpen: true };
const inProgress = { ...base, hasTaskInProgress: true };
const away = { ...base, hasLeftStore: true };

const lost = { isAnswered: false };
const over = { isTaskOver: true };

test.each<[string, Presence, Partial<LastReport>, typeof base, Presence | undefined]>([
  ['opens a task', 'ready', {}, { ...inProgress, ...open }, 'busy'],
  ['has one open', 'busy', {}, open, undefined],
  ['has one open after another has ended', 'busy', over, open, undefined],
  ['has one open, and the report got lost', 'busy', lost, open, 'busy'],
  ['has left the page of an order', 'busy', {}, inProgress, undefined],
  ['has left it, and the report got lost', 'busy', lost, inProgress, 'busy'],
  ['has ended one of two orders', 'busy', over, inProgress, undefined],
  ['has accepted an order before "ready" was answered', 'ready', lost, inProgress, undefined],
  ['has closed a visit', 'busy', {}, base, 'ready'],
  ['has closed a visit outside', 'busy', {}, away, 'backToStore'],
  ['waits for offers', 'ready', {}, base, undefined],
  ['walks around the block', 'ready', {}, away, undefined],
  ['walks there, and the report got lost', 'ready', lost, away, 'ready'],
  ['gives an order back outside without opening it', 'ready', over, away, 'backToStore'],
  ['is on the way back', 'backToStore', {}, away, undefined],
  ['is on the way back, and the report got lost', 'backToStore', lost, away, 'backToStore'],
  ['has come back', 'backToStore', {}, base, 'ready'],
])('a worker who %s', (_, state, last, worker, expected) => {
  const report = { state, isAnswered: true, isTaskOver: false, ...last };
  expect(dueReport(report, worker)).toBe(expected);
});
