import { DELIVERY_TYPES, type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type GeofenceEvent } from '@/platform/tracking/tracker.types';
import { type Records } from '@/services/batch/workingOrders';
import { workLeft } from '@/services/batch/workLeft';
import { k } from '@/services/config';
import { questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';

type FenceTransition =
  | { kind: 'storeWarning' | 'storeEntered' | 'storeLeft' | 'nothing' }
  | { kind: 'dropOff' | 'nearDropOff'; questId: string; isInside: boolean };

export function classifyFenceEvent({
  identifier,
  action,
}: Pick<GeofenceEvent, 'identifier' | 'action'>): FenceTransition {
  const isInside = action === 'ENTER';
  const { CURRENT_STORE, CURRENT_STORE_WARNING } = k.storageKeys;
  if (identifier === CURRENT_STORE) return { kind: isInside ? 'storeEntered' : 'storeLeft' };
  if (identifier === CURRENT_STORE_WARNING) return { kind: isInside ? 'nothing' : 'storeWarning' };

  // Check the wider geofence first: its prefix may start with the other's.
  const dropOffs = [
    ['nearDropOff', k.PREFIX_NEARGEOFENCE],
    ['dropOff', k.PREFIX_GEOFENCE],
  ] as const;
  for (const [kind, prefix] of dropOffs) {
    if (identifier.startsWith(prefix)) {
      return { kind, questId: identifier.replace(prefix, ''), isInside };
    }
  }
  return { kind: 'nothing' };
}

/**
 * Whether leaving the store checks the worker out. Never for a courier, who leaves with an order: one
 * in progress, wherever it is listed, or the first task of the list, even if it isn't started.
 */
export function shouldAutoCheckOut(
  quests: readonly Quest[],
  records: Records,
  isEnabledForWorker: boolean,
): boolean {
  const isEnabled =
    isEnabledForWorker || quests.some(({ meta }) => meta?.store?.enableAutoCheckout);
  const type = quests[0]?.type ?? '';
  const isFirstAnOrder = DELIVERY_TYPES.includes(type) || type === QUEST_TYPES.BELLVO_SHOPPER;
  const hasOrderInProgress = quests.some(
    (quest) =>
      questIsPickingAndDeliveryLayout(quest) &&
      quest.status === QUEST_STATUS.IN_PROGRESS &&
      workLeft(quest, records[quest.id]) !== 'nothing',
  );
  return isEnabled && !isFirstAnOrder && !hasOrderInProgress;
}
