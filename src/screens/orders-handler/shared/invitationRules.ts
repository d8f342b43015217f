import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { type BatchOrderChip, type OrdersBySlot } from '@/model/FormattedQuest';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { getBatchShifts, isExpress } from '@/services/quests/questRules';
import { type CheckinSummary } from './types';

dayjs.extend(utc);

/** One order, or one batch, that the control tower offers to the worker. */
export type Invitation = {
  /** A task's id, or a batch reference. */
  quest_id: string;
  /** The order joins a batch that is already under way. */
  injecting?: boolean;
  /** UTC without saying so: from then on it may be answered for three minutes. */
  updated_at?: string | null;
};

const VALIDITY = 180;
const LONGEST = 60;
const LONGEST_DELIVERY = 45;

/** Seconds for which an offer stays on screen; none are left when it is 0 or less. */
export function countdownOf(
  invitation: Invitation | null | undefined,
  type: string,
  now: number,
): number {
  const start = dayjs.utc(invitation?.updated_at || now).valueOf();
  const left = Math.trunc((start - now) / 1000) + VALIDITY;
  return Math.min(left, type === QUEST_TYPES.DELIVERY_SHOPPER ? LONGEST_DELIVERY : LONGEST);
}

/** Seconds after which it turns red: for the last twenty, of a short one for the last two. */
export const calmSecondsOf = (countdown: number): number =>
  Math.min(Math.max(countdown - 20, 10), countdown - 2);

/** A task shown less than this long ago is not shown again. */
export const SHOWN_AGAIN_AFTER = 10_000;

type Refusal =
  | 'QUEST_NO_EXIST'
  | 'QUEST_ASSIGNED_TO_SAME_USER'
  | 'QUEST_ASSIGNED_TO_OTHER_USER'
  | 'QUEST_ALREADY_SHOWED';

/** Why an offered task is not shown to the worker; nothing when it is. */
export function refusalOf(
  quest: Quest | null | undefined,
  userId: string,
  shownAt: number | undefined,
  now: number,
): Refusal | null {
  if (!quest?.id) return 'QUEST_NO_EXIST';
  if (quest.status !== 'OPEN') {
    const holder = quest.reservation?.userId;
    const isTaken = quest.status !== 'CANCELLED' && !!quest.reservation && holder !== userId;
    return isTaken ? 'QUEST_ASSIGNED_TO_OTHER_USER' : 'QUEST_ASSIGNED_TO_SAME_USER';
  }
  // A phone's clock that was set right meanwhile may have been hours ahead.
  const isNew = !shownAt || Math.abs(now - shownAt) >= SHOWN_AGAIN_AFTER;
  return isNew ? null : 'QUEST_ALREADY_SHOWED';
}

/** How an answer names the task: a batch of one goes by its only member. */
export function answeredIdOf({ id, batching }: Quest): string {
  const batchId = batching?.batchId ?? '';
  const [, only, ...others] = batchId.split(',');
  if (!only) return id;
  return others.length ? batchId : only;
}

/**
 * A batch that was given to the worker stands as the first of its orders that is really his: some
 * may have gone to somebody else meanwhile.
 */
export function withMembers(quest: Quest, members: Quest[], userId: string): Quest {
  const own = members.find(({ reservation }) => reservation?.userId === userId) ?? members[0];
  return {
    ...quest,
    ...(own && { status: own.status, reservation: own.reservation }),
    batchedQuests: members,
  };
}

export const isHeldBy = ({ status, reservation }: Quest, userId: string): boolean =>
  ['IN_PROGRESS', 'RESERVED'].includes(status) && reservation?.userId === userId;

/** The orders of an offer: by their delivery windows when there are several, else in one row. */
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

/** How many of the invitations of today the worker took, as a whole percentage. */
export function acceptanceRate({ accepted_count, sent_count }: CheckinSummary): number {
  const ratio = (accepted_count ?? 0) / (sent_count || 1);
  return Number.isNaN(ratio) ? 0 : Math.min(100, Math.round(ratio * 100));
}

export const standingOf = (rate: number): 'good' | 'fair' | 'poor' => {
  if (rate >= 80) return 'good';
  return rate >= 50 ? 'fair' : 'poor';
};
