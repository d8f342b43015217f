import { type Quest } from '@/model/Quest';
import { analyticsTrack } from '@/services/analytics';

/** Tracks an action on a task; `handler` is true when the task came from an invitation. */
export function onQuestsScreenEventDispatch(
  event: string,
  source: string,
  quest: Quest,
  handler = false,
): void {
  const { brand, batching, pickingAndDelivery: order } = quest;
  analyticsTrack(event, {
    source,
    typeOfTask: quest.type ?? '',
    taskId: quest.id ?? '',
    orderId: order?.externalOrderId ?? '',
    storeId: quest.store?.id ?? '',
    brandId: brand?.id ?? '',
    brandName: brand?.name ?? '',
    deliveryWindowStartTime: order?.deliveryWindowStartTime ?? '',
    deliveryWindowEndTime: order?.deliveryWindowEndTime ?? '',
    earning: quest.rewardAmount ?? '',
    storeLocation: quest.location ?? '',
    batched: batching?.batched ?? false,
    batchSize: batching?.batchSize ?? 0,
    batchId: batching?.batchId ?? '',
    handler,
    timestamp: Date.now(),
  });
}
