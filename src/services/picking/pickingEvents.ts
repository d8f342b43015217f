import { type ProductEvent } from '@/model/Product';
import { type Quest } from '@/model/Quest';

/** A problem report's reference is the reason that the backend served. */
type SentEvent = Omit<ProductEvent, 'reference'> & { reference?: object };

export const getPickingEventsRequest = (quest: Quest, events: SentEvent[] | undefined) => ({
  brand_id: quest.brand?.id,
  user_id: quest.reservation?.userId,
  store_id: quest.store?.id,
  order_id: quest.pickingAndDelivery?.quorviOrderId,
  external_order_id: quest.pickingAndDelivery?.externalOrderId,
  quest_id: quest.id,
  skus: events,
});

export type PickingEventsRequest = ReturnType<typeof getPickingEventsRequest>;
