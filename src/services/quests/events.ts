/*
 * Reports workers' actions on tasks to analytics. `onQuestsScreenEventDispatch` takes its
 * properties from `taskActionProperties`, while `trackContinueTask` sends a smaller set of its own
 * under a fixed event name.
 */
import { type Quest } from '@/model/Quest';
import { analyticsTrack } from '@/services/analytics';
import { batchProperties } from '@/services/analytics/taskEventProperties';

/** Tracks an action on a task; `handler` is true when the task came from an invitation. */
export function onQuestsScreenEventDispatch(
  event: string,
  source: string,
  quest: Quest,
  handler = false,
): void {
  analyticsTrack(event, { ...taskActionProperties(source, quest), handler });
}

/**
 * Missing task fields become empty strings, so their keys are still sent. A key from
 * `batchProperties` replaces an earlier one of the same name, and `timestamp` is the moment of
 * this call in milliseconds.
 */
export function taskActionProperties(source: string, quest: Quest) {
  const { brand, pickingAndDelivery: order } = quest;
  return {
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
    ...batchProperties(quest),
    timestamp: Date.now(),
  };
}

/**
 * Unlike above, only the two delivery times have a fallback here.
 */
export function trackContinueTask(quest: Quest): void {
  const order = quest.pickingAndDelivery;
  analyticsTrack('continue_task', {
    type: quest.type,
    brand: quest.brand?.name,
    taskId: quest.id,
    earning: quest.rewardAmount,
    deliveryStart: order?.deliveryWindowStartTime ?? '',
    deliveryEnd: order?.deliveryWindowEndTime ?? '',
  });
}
