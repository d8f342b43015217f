/*
 * Pins down how a notice's text is read: its kind, title, task id and links, and when its task may
 * be reopened. The message tables need no backend, since the rules are pure functions of the
 * notice, the task and the worker.
 */
import { type Quest } from '@/model/Quest';
import { testQuest } from '@/services/quests/testQuest';
import {
  canResend,
  kindOf,
  type Notice,
  type NoticeType,
  opensOnTap,
  piecesOf,
  resendTaskIdOf,
  titleOf,
} from './noticeRules';

/**
 * 24 hexadecimal digits, the form that `resendTaskIdOf` looks for.
 */
const id = '65f1c0de4b7a9e2d3c8f0a11';
const notice = (message: string, type: NoticeType = 'SUCCESS'): Notice => ({
  type,
  message,
  date: '',
});

// Columns: message, type sent, then the expected kind, title and task id. "aprobada, Recibida
// (1/3)" gets no title because the outcome words count only in lower case after a space. "SR:
// 1-audit" is a soft rejection without a button, as it holds no 24-digit id.
test.each<[string, NoticeType, NoticeType, title?: string, resends?: string]>([
  ['Fue aprobada', 'SUCCESS', 'SUCCESS', 'Tarea aprobada', undefined],
  ['Fue rechazada', 'ERROR', 'ERROR', 'Tarea rechazada', undefined],
  ['Fue recibida', 'REFERRAL', 'INFO', 'Tarea recibida', undefined],
  ['Fue recibida y aprobada', 'SUCCESS', 'INFO', 'Tarea aprobada', undefined],
  ['aprobada, Recibida (1/3)', 'RAFFLE_DRAW', 'RAFFLE_DRAW', undefined, undefined],
  ['Fue rechazada: la exhibición no fue aprobada', 'ERROR', 'ERROR', 'Tarea rechazada', undefined],
  [
    `SR: ${id} 1 Corrige en Súper (Centro) (1/3)`,
    'ERROR',
    'SOFT_REJECT',
    'Tarea rechazada (1/3 intentos)',
    id,
  ],
  [`SR: ${id} 1 Corrige en Súper (Centro)`, 'ERROR', 'SOFT_REJECT', 'Tarea rechazada', id],
  [`Sobre ${id}`, 'WARNING', 'WARNING', undefined, undefined],
  [
    `SR: ${id} 2 Corrige (2/3) (foto)`,
    'ERROR',
    'SOFT_REJECT',
    'Tarea rechazada (2/3 intentos)',
    id,
  ],
  [`SR: ${id} 2 Fue rechazada (2/3)`, 'ERROR', 'SOFT_REJECT', 'Tarea rechazada', id],
  ['SR: 1-audit 1 Corrige', 'ERROR', 'SOFT_REJECT', 'Tarea rechazada', undefined],
  [`Aviso SR: ${id}`, 'ERROR', 'ERROR', 'Tarea rechazada', id],
])('the grammar of "%s"', (message, type, ...expected) => {
  const parsed = notice(message, type);
  expect([kindOf(parsed), titleOf(parsed), resendTaskIdOf(parsed)]).toEqual(expected);
});

test('a message is cut at its links', () => {
  // The text starts with a URL, so the split yields an empty first piece. It is dropped only after
  // the links were marked by odd index, which keeps the marks right.
  expect(piecesOf(notice('https://a.mx/x?y=1 http://b.mx ya'))).toEqual([
    { text: 'https://a.mx/x?y=1', isLink: true },
    { text: ' ', isLink: false },
    { text: 'http://b.mx', isLink: true },
    { text: ' ya', isLink: false },
  ]);
});

test.each<[string, Partial<Quest>, resend: boolean, tap: boolean]>([
  ['the rejected task', {}, true, true],
  ['a reserved task', { status: 'RESERVED' }, true, false],
  ['a task rejected again', { countSoftReject: 3 }, true, false],
  ['a task under review', { status: 'REVIEWING' }, false, false],
  ["another worker's task", { reservation: { userId: '8' } }, false, false],
  ['a task that nobody holds', { reservation: null }, false, false],
])('reopening %s', (_, changes, ...expected) => {
  // The base case matches the notice, whose count is also 2. With `countSoftReject` 3 the notice
  // is about an older rejection: "Resend" still works, a tap does not.
  const quest = testQuest({
    status: 'IN_PROGRESS',
    countSoftReject: 2,
    reservation: { userId: '7' },
    ...changes,
  });
  expect([canResend(quest, '7'), opensOnTap(notice(`SR: ${id} 2 Corrige`), quest, '7')]).toEqual(
    expected,
  );
});
