import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { isRecent } from '@/lib/isRecent';
import { strings } from '@/locales';
import { type BatchOrderChip, type OrdersBySlot } from '@/model/FormattedQuest';
import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { standingOf } from '@/services/batch/workLeft';
import { MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION } from '@/services/quests/constants';
import { getBatchShifts, isExpress, isReservedBy } from '@/services/quests/questRules';
import { type CheckinSummary } from './types';

dayjs.extend(utc);

/** An order or batch that the control tower offers to the worker. */
export type Invitation = {
  /** A task id or a batch reference. */
  quest_id: string;
  /** The order is added to a batch already in progress. */
  injecting?: boolean;
  /** UTC without a zone suffix. The invitation is valid for three minutes from this time. */
  updated_at?: string | null;
};

const VALIDITY_SECONDS = 180;
const MAX_COUNTDOWN_SECONDS = 60;
const MAX_DELIVERY_COUNTDOWN_SECONDS = 45;

/** The countdown's length in seconds; 0 or less means expired. */
export function countdownOf(
  invitation: Invitation | null | undefined,
  type: string,
  now: number,
): number {
  const start = dayjs.utc(invitation?.updated_at || now).valueOf();
  const left = Math.trunc((start - now) / 1000) + VALIDITY_SECONDS;
  return Math.min(
    left,
    type === QUEST_TYPES.DELIVERY_SHOPPER ? MAX_DELIVERY_COUNTDOWN_SECONDS : MAX_COUNTDOWN_SECONDS,
  );
}

/**
 * The countdown turns red for its last 20 seconds, but not in its first 10 unless only 2 remain.
 */
export const secondsUntilUrgent = (countdown: number): number =>
  Math.min(Math.max(countdown - 20, 10), countdown - 2);

type SkipReason =
  | 'QUEST_NO_EXIST'
  | 'QUEST_ASSIGNED_TO_SAME_USER'
  | 'QUEST_ASSIGNED_TO_OTHER_USER'
  | 'QUEST_ALREADY_SHOWED';

/** Why the invitation should be skipped, or null to show it. */
export function skipReasonOf(
  quest: Quest | null | undefined,
  userId: string,
  shownAt: number | undefined,
  now: number,
): SkipReason | null {
  if (!quest?.id) return 'QUEST_NO_EXIST';
  if (quest.status !== 'OPEN') {
    const isTaken =
      quest.status !== 'CANCELLED' && !!quest.reservation && !isReservedBy(quest, userId);
    return isTaken ? 'QUEST_ASSIGNED_TO_OTHER_USER' : 'QUEST_ASSIGNED_TO_SAME_USER';
  }
  const isNew = !shownAt || !isRecent(shownAt, MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION, now);
  return isNew ? null : 'QUEST_ALREADY_SHOWED';
}

/** The id to send in a reply. A batch of one uses its only member's id. */
export function replyQuestIdOf({ id, batching }: Quest): string {
  const batchId = batching?.batchId ?? '';
  const [, only, ...others] = batchId.split(',');
  if (!only) return id;
  return others.length ? batchId : only;
}

/**
 * An assigned batch takes its status and reservation from the first member that this worker holds:
 * others may have been cancelled, or have gone to someone else.
 */
export function withBatchMembers(quest: Quest, members: Quest[], userId: string): Quest {
  const own =
    members.find((member) => isHeldBy(member, userId)) ??
    members.find((member) => isReservedBy(member, userId)) ??
    members[0];
  return {
    ...quest,
    ...(own && { status: own.status, reservation: own.reservation }),
    batchedQuests: members,
  };
}

export const isHeldBy = (quest: Quest, userId: string): boolean =>
  ['IN_PROGRESS', 'RESERVED'].includes(quest.status) && isReservedBy(quest, userId);

/** What to tell a worker who does not hold the assigned order. Null if they have submitted it. */
export function lostAssignmentText(quest: Quest, userId: string): string | null {
  if (quest.status === QUEST_STATUS.CANCELLED) return strings.dastiro_task_cancelled;
  // Staff may have rejected it, or sent it back for correction.
  const isSubmitted = standingOf(quest, userId) === 'submitted' || isReservedBy(quest, userId);
  return isSubmitted ? null : strings.taskAlreadyTaken;
}

/** Groups the orders by delivery window if there are several, else returns a flat list. */
export function offeredOrders(
  quest: Quest,
): { slots: OrdersBySlot } | { orders: BatchOrderChip[] } {
  const marks = Object.entries(getBatchShifts(quest)).map(
    ([slot, orders]) =>
      [slot, orders.map((order) => ({ ...order, orderId: order.orderId ?? '' }))] as const,
  );
  if (marks.length > 1) return { slots: Object.fromEntries(marks) };
  const [only] = marks;
  if (quest.id.includes('BTCH') && only) return { orders: [...only[1]] };
  const orderId = quest.pickingAndDelivery?.externalOrderId ?? '';
  return { orders: [{ orderId, expressOrder: isExpress(quest) }] };
}

/** The share of today's invitations that were accepted, as a whole percentage. */
export function acceptanceRate({ accepted_count, sent_count }: CheckinSummary): number {
  const ratio = (accepted_count ?? 0) / (sent_count || 1);
  return Number.isNaN(ratio) ? 0 : Math.min(100, Math.round(ratio * 100));
}

export const acceptanceLevelOf = (rate: number): 'good' | 'fair' | 'poor' => {
  if (rate >= 80) return 'good';
  return rate >= 50 ? 'fair' : 'poor';
};
