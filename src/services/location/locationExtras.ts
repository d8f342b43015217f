/*
 * Reads the app's store to build the list of orders that accompanies GPS positions, and to decide
 * whether a worker may still correct an address. Both functions look at the state at the moment of
 * the call, so a list already handed over does not follow later changes.
 */
import { ADDRESS_STATUS, type Quest } from '@/model/Quest';
import { store } from '@/store/store';

/** An order as attached to every uploaded GPS position. */
type TrackedOrder = {
  sort: number;
  questId: string;
  brandId: number | string | null | undefined;
  externalOrderId: string;
  batchId: string | null | undefined;
  status: string;
  inProgressStatus: string;
};

export type BGLocationExtras = { orders: TrackedOrder[] };

export function getBGLocationExtras(): BGLocationExtras {
  const { quests, submission } = store.getState();
  // Quests without an external order id are left out but still counted by `index`: if the first is
  // skipped, the second falls back to sort 1.
  const orders = quests.reservations.flatMap((quest, index) => {
    const externalOrderId = quest.pickingAndDelivery?.externalOrderId;
    if (!externalOrderId) return [];
    return {
      sort: submission.quests[quest.id]?.sort ?? quest.batching?.batchIndex ?? index,
      questId: quest.id,
      brandId: quest.brand?.id,
      externalOrderId,
      batchId: quest.batching?.batchId,
      status: quest.status,
      inProgressStatus: quest.inProgressStatus || '',
    };
  });
  return { orders };
}

/** An address flagged as invalid can be corrected a limited number of times. */
export function isEnabledCorrectAddress(quest: Quest): boolean {
  const settings = quest.meta?.brand?.geofenceSettings;
  const used = store.getState().submission.quests[quest.id]?.numberAddressSuggested;
  // With a maximum of 2, one correction used allows another and two do not. A missing maximum
  // counts as 0.
  return (
    quest.pickingAndDelivery?.meta?.internalAddressStatus === ADDRESS_STATUS.INVALID_ADDRESS &&
    used !== undefined &&
    used < ((settings && settings.maxCorrectAddress) || 0)
  );
}
