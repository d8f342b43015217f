import { type Quest } from '@/model/Quest';
import { showOver } from '@/services/batch/endOrder';
import { isCancelledByRetailer } from '@/services/batch/retailerStatus';

const ordersInFlight = new Set<string>();

/** Tells the worker if the retailer has cancelled the order. The next screen asks again. */
export async function checkOrderStatus(quest: Quest | null | undefined): Promise<void> {
  if (!quest || ordersInFlight.has(quest.id)) return;
  ordersInFlight.add(quest.id);
  const isCancelled = await isCancelledByRetailer(quest);
  ordersInFlight.delete(quest.id);
  if (isCancelled) showOver(quest, 'ended');
}
