import {
  BV_IN_PICKED_STATUS,
  BV_IN_PICKING_STATUS,
  type Quest,
  QUEST_STATUS,
  SUBMITTED_STATUS,
  VALID_IN_PROGRESS_STATUS,
  VALID_IN_READY_TO_SUBMIT_STATUS,
} from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';

const isIn = (statuses: readonly string[]) => (order: Quest) =>
  statuses.includes(order.inProgressStatus ?? '');

const isPicking = isIn(BV_IN_PICKING_STATUS);
const isPicked = isIn(BV_IN_PICKED_STATUS);
const needsEvidence = isIn(VALID_IN_PROGRESS_STATUS);

/** The text key of an order's progress. */
export function getRowStatus(order: Quest) {
  const { status } = order;
  if (SUBMITTED_STATUS.includes(status ?? '')) return 'completed';
  // An aborted order is open to other workers again.
  if (status === QUEST_STATUS.CANCELLED || status === QUEST_STATUS.OPEN) return 'cancelled';
  if (needsEvidence(order)) return 'pending_evidence';
  if (isPicked(order)) return 'picking_completed';
  if (isPicking(order)) return 'picking_in_progress';
  return order.inProgressStatus ? 'pending_delivery' : 'without_starting';
}

export type RowStatus = ReturnType<typeof getRowStatus>;

/** The ids of the orders that must wait: one is picked at a time, and all before any is delivered. */
export function getHeldBackIds(batch: readonly BatchedQuest[]): string[] {
  const orders = batch
    .filter((order) => getRowStatus(order) !== 'cancelled')
    .sort((a, b) => a.index - b.index);
  if (orders.length < 2) return [];

  const [started, ...alsoStarted] = orders.filter(({ inProgressStatus }) => inProgressStatus);
  if (started && alsoStarted.length === 0 && isPicking(started)) {
    return orders.filter((order) => order !== started).map(({ id }) => id);
  }
  const isAnyReady = orders.some(isIn([...VALID_IN_READY_TO_SUBMIT_STATUS, ...SUBMITTED_STATUS]));
  const picked = orders.filter(isPicked).at(-1);
  return picked && !isAnyReady ? [picked.id] : [];
}

/**
 * Last order first. An order whose lookup failed keeps its last known state. The settings stay as they
 * were resolved when the task opened.
 */
export const withFreshOrders = (batch: readonly BatchedQuest[], fresh: readonly (Quest | null)[]) =>
  batch
    .map((order): BatchedQuest => {
      const update = fresh.find((quest) => quest?.id === order.id);
      if (!update) return order;
      const { meta = update.meta } = order;
      return { ...order, ...update, meta, inProgressStatus: update.inProgressStatus ?? '' };
    })
    .sort((a, b) => b.index - a.index);
