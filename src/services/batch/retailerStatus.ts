import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { getRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { reservationKeyOf } from './takenOrders';

/** By id and reservation. A cancellation is final, so it is not asked for again. */
const cancelled = new Set<string>();

/**
 * Whether the retailer has cancelled the order, which the platform knows for one brand's orders only.
 * A failed request counts as "no".
 */
export async function isCancelledByRetailer(quest: Quest): Promise<boolean> {
  const { id, type, meta } = quest;
  if (type !== QUEST_TYPES.DASTIRO_SHOPPER || meta?.brand?.vtex) return false;
  const key = reservationKeyOf(quest);
  if (cancelled.has(key)) return true;
  const { data } = await getRequestApiClient<{ status?: string } | null>(
    k.api.GET_ORDER_STATUS(id),
  );
  if (data?.status === 'CANCELLED') cancelled.add(key);
  return cancelled.has(key);
}
