import { DELIVERY_TYPES, type Quest, QUEST_TYPES } from '@/model/Quest';
import { type GeofenceEvent } from '@/platform/tracking/tracker.types';
import { k } from '@/services/config';

export type FenceTransition =
  | { kind: 'storeWarning' | 'storeEntered' | 'storeLeft' | 'nothing' }
  | { kind: 'dropOff' | 'nearDropOff'; questId: string; isInside: boolean };

/** What it means that the worker walked into a fence or out of it. */
export function classifyFenceEvent({
  identifier,
  action,
}: Pick<GeofenceEvent, 'identifier' | 'action'>): FenceTransition {
  const isInside = action === 'ENTER';
  const { CURRENT_STORE, CURRENT_STORE_WARNING } = k.storageKeys;
  if (identifier === CURRENT_STORE) return { kind: isInside ? 'storeEntered' : 'storeLeft' };
  if (identifier === CURRENT_STORE_WARNING) return { kind: isInside ? 'nothing' : 'storeWarning' };

  // The wider fence is looked for first: its prefix may begin with that of the other.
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
 * Whether somebody who leaves the store is checked out there: not a courier, who leaves it with an
 * order. The first task tells what the worker is busy with.
 */
export function shouldAutoCheckOut(
  quests: readonly Pick<Quest, 'type' | 'meta'>[],
  isOnForWorker: boolean,
): boolean {
  const isOn = isOnForWorker || quests.some(({ meta }) => meta?.store?.enableAutoCheckout);
  const type = quests[0]?.type ?? '';
  return isOn && !DELIVERY_TYPES.includes(type) && type !== QUEST_TYPES.BELLVO_SHOPPER;
}
