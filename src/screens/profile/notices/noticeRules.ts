import { isRecord } from '@/lib/isRecord';
import { strings } from '@/locales';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { isReservedBy } from '@/services/quests/questRules';

export type NoticeType =
  'SUCCESS' | 'ERROR' | 'WARNING' | 'SOFT_REJECT' | 'REFERRAL' | 'RAFFLE_DRAW' | 'INFO';

/** A soft rejection's message reads "SR: <task id> <rejection count> … (2/3)". */
export type Notice = { type: NoticeType; message: string; date: string };

// The backend writes these in Spanish, whatever the worker's language.
const OUTCOME = / (aprobada|rechazada)/;
const RECEIVED = ' recibida';
const SOFT_REJECT = 'SR:';

/** A notice without a message has nothing to show, and must not take the others down with it. */
export const readableNotices = (body: unknown): Notice[] =>
  Array.isArray(body)
    ? body.filter((item): item is Notice => isRecord(item) && typeof item.message === 'string')
    : [];

export const isSoftRejection = ({ message }: Notice) => message.startsWith(SOFT_REJECT);

export function kindOf(notice: Notice): NoticeType {
  if (notice.message.includes(RECEIVED)) return 'INFO';
  return isSoftRejection(notice) ? 'SOFT_REJECT' : notice.type;
}

export function titleOf({ message }: Notice): string | undefined {
  // The reason that follows may hold the other word: "… fue rechazada: la foto no fue aprobada".
  const outcome = OUTCOME.exec(message)?.[1];
  if (outcome) return outcome === 'aprobada' ? strings.task_approved : strings.task_rejected;
  if (message.includes(RECEIVED)) return strings.task_received;
  if (!message.includes(SOFT_REJECT)) return undefined;
  const attempts = /\((\d+\/\d+)\)/.exec(message)?.[1];
  if (attempts === undefined) return strings.task_rejected;
  return `${strings.task_rejected} (${attempts} ${strings.attempts})`;
}

/** The message cut at its URLs. */
export const piecesOf = ({ message }: Notice) =>
  message
    .split(/(https?:\/\/\S+)/)
    .map((text, index) => ({ text, isLink: index % 2 === 1 }))
    .filter(({ text }) => text);

/** The task of the "Resend" button; undefined if the notice has no such button. */
export const resendTaskIdOf = ({ message }: Notice): string | undefined =>
  message.includes(SOFT_REJECT) ? /[0-9a-f]{24}/i.exec(message)?.[0] : undefined;

/** The task that a tap on a soft rejection opens, and its rejection count at the time. */
export function rejectionOf({ message }: Notice) {
  const [, questId = '', count] = message.split(' ');
  return { questId, count: Number(count) };
}

export const canResend = (quest: Quest, userId: string) =>
  isReservedBy(quest, userId) &&
  (quest.status === QUEST_STATUS.IN_PROGRESS || quest.status === QUEST_STATUS.RESERVED);

/** Stricter than `canResend`: the notice must be about the task's latest rejection. */
export const opensOnTap = (notice: Notice, quest: Quest, userId: string) =>
  isReservedBy(quest, userId) &&
  quest.status === QUEST_STATUS.IN_PROGRESS &&
  rejectionOf(notice).count === Number(quest.countSoftReject);
