import { type Quest } from '@/model/Quest';

/** What is missing gets a default; what the backend sent as null is told as null. */
const or = <Value, Default>(value: Value | undefined, missing: Default) =>
  value === undefined ? missing : value;

/** The properties that every event of a task carries. The names are read by the analysts' reports. */
export function taskEventProperties(
  quest: Quest,
  source: string,
  extra: object | null | undefined,
  timestamp: number,
) {
  const { batching, brand, store } = quest;
  const order = quest.pickingAndDelivery;
  const customer = order?.customerInfo;
  return {
    source,
    taskId: quest.id,
    orderId: or(order?.externalOrderId, ''),
    brandName: or(brand?.name, ''),
    batched: batching?.batched || false,
    batchSize: batching?.batchSize || 0,
    batchId: batching?.batchId || '',
    deliveryWindowStartTime: or(order?.deliveryWindowStartTime, ''),
    deliveryWindowEndTime: or(order?.deliveryWindowEndTime, ''),
    totalWeight: or(order?.orderInfo?.totalWeight, ''),
    payOnDeliveryType: or(order?.paymentInfo?.payOnDeliveryType, ''),
    paymentMode: or(order?.paymentInfo?.paymentMode, ''),
    clientName: or(customer?.name, ''),
    clientAddress: or(customer?.address, ''),
    clientPhoneNumber: or(customer?.phoneNumber, ''),
    clientLocation: or(order?.dropOffLocation, ''),
    storeAddress: or(store?.address, ''),
    storeLocation: quest.location,
    typeOfTask: quest.type,
    ...extra,
    timestamp,
  };
}
