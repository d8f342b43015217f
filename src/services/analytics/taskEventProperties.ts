/*
 * Flattens a quest into the single-level object that is sent with a task event. Parts that are
 * missing from the quest become defaults, and the caller's extra properties are merged in near the
 * end.
 */
import { type Quest } from '@/model/Quest';

/** Unlike `??`, keeps a null from the backend. */
const orDefault = <Value, Default>(value: Value | undefined, fallback: Default) =>
  value === undefined ? fallback : value;

/** The properties of every task event. Analytics reports depend on these names. */
export function taskEventProperties(
  quest: Quest,
  source: string | undefined,
  extra: object | null | undefined,
  timestamp: number,
) {
  const { brand, store } = quest;
  // When a task has no order, the optional chains below give undefined, and `orDefault` makes that
  // ''. A brand of `{ name: null }` still yields null.
  const order = quest.pickingAndDelivery;
  const customer = order?.customerInfo;
  // Order decides which value wins: with source 'MAP' and extra `{ source: 'LIST', timestamp: 1
  // }`, the source becomes 'LIST', but `timestamp` follows the spread and cannot be replaced.
  return {
    source,
    taskId: quest.id,
    orderId: orDefault(order?.externalOrderId, ''),
    brandName: orDefault(brand?.name, ''),
    ...batchProperties(quest),
    deliveryWindowStartTime: orDefault(order?.deliveryWindowStartTime, ''),
    deliveryWindowEndTime: orDefault(order?.deliveryWindowEndTime, ''),
    totalWeight: orDefault(order?.orderInfo?.totalWeight, ''),
    payOnDeliveryType: orDefault(order?.paymentInfo?.payOnDeliveryType, ''),
    paymentMode: orDefault(order?.paymentInfo?.paymentMode, ''),
    clientName: orDefault(customer?.name, ''),
    clientAddress: orDefault(customer?.address, ''),
    clientPhoneNumber: orDefault(customer?.phoneNumber, ''),
    clientLocation: orDefault(order?.dropOffLocation, ''),
    storeAddress: orDefault(store?.address, ''),
    storeLocation: quest.location,
    typeOfTask: quest.type,
    ...extra,
    timestamp,
  };
}

/** How analytics events describe a task's batch, or the lack of one. */
export const batchProperties = ({ batching }: Pick<Quest, 'batching'>) => ({
  batched: batching?.batched ?? false,
  batchSize: batching?.batchSize ?? 0,
  batchId: batching?.batchId ?? '',
});
