import { type Quest } from '@/model/Quest';
import { type DeliveryMapMode } from '@/model/routeParams/delivery';
import { type BatchedQuest, type TaskPageParams } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { batchOf, sortByRoute, taskParamsOf } from '@/services/batch/orders';
import { type Records } from '@/services/batch/workingOrders';
import { workLeft } from '@/services/batch/workLeft';
import { storeTitle } from '@/services/format/formatters';

/**
 * Always sets both mode params: `navigate` merges them into a map that is already on the stack,
 * which would otherwise keep its previous mode.
 */
export const deliveryMapParams = (
  params: TaskPageParams,
  { driveToStore, questsToReturn }: DeliveryMapMode = {},
) => ({ ...taskParamsOf(params), driveToStore, questsToReturn });

/** The orders that the worker delivers, in that order. A pickup order has ended at the store. */
export function stopsOf(params: TaskPageParams, records: Records): BatchedQuest[] {
  const batch = sortByRoute(batchOf(params), records);
  const isStop = (order: BatchedQuest) =>
    !!records[order.id]?.isReady || workLeft(order, records[order.id]) !== 'nothing';
  return batch.some(isStop) ? batch.filter(isStop) : batch;
}

/** The PIN goes to the customer's phone, so without a valid number there is none. */
export const hasCustomerPin = (order: Quest, record: SubmissionRecord | undefined): boolean =>
  order.pickingAndDelivery?.meta?.pinRequired === true &&
  !record?.flags.includes(SUBMISSION_FLAGS.INVALID_PHONE_NUMBER);

export const needsPinEntry = (order: Quest, record: SubmissionRecord | undefined): boolean =>
  hasCustomerPin(order, record) && !record?.pinSuccess;

export function needsCardTerminal(order: Quest): boolean {
  const { paymentMode, payOnDeliveryType } = order.pickingAndDelivery?.paymentInfo ?? {};
  return /pay_on_delivery/i.test(paymentMode ?? '') && /card/i.test(payOnDeliveryType ?? '');
}

type CustomerAddress = {
  dropOffLocation: Coordinates | undefined;
  address: string;
  /** The worker corrected the address. */
  isSuggested: boolean;
  /** For the worker. A corrected address is followed by the customer's own, which names the flat. */
  displayAddress: string;
};

/** The platform sends an unknown point with null coordinates, which the map on Android takes for numbers. */
const isKnown = (point: Partial<Coordinates> | null | undefined): point is Coordinates =>
  point?.latitude != null && point.longitude != null;

/** Where the order goes. The worker's correction takes precedence over the customer's address. */
export function getCustomerInfoAddress(
  order: Quest | undefined,
  record: SubmissionRecord | undefined,
): CustomerAddress {
  const suggested = record?.addressSuggested ?? {};
  const { dropOffLocation, customerInfo } = order?.pickingAndDelivery ?? {};
  const ownAddress = customerInfo?.address ?? '';
  const address = suggested.summary || suggested.routeSummary || ownAddress;
  return {
    dropOffLocation: [suggested.dropOffLocation, dropOffLocation].find(isKnown),
    address,
    isSuggested: !!suggested.dropOffLocation,
    displayAddress: [...new Set([address, ownAddress])].filter(Boolean).join('\n'),
  };
}

/** The stop's number on the route, from 1. */
export const stopNumberOf = (record: SubmissionRecord | undefined): number =>
  (record?.sort ?? -1) + 1 || 1;

export const storeTitleOf = ({ store }: Quest): string => storeTitle(store);

/** For display only, in title case. */
export const customerNameOf = (order: Quest): string =>
  (order.pickingAndDelivery?.customerInfo?.name ?? '')
    .toLowerCase()
    // Not `\b`, which takes an accented letter for the end of a word.
    .replace(/(?<![\p{L}\p{M}\p{N}_])\p{L}/gu, (letter) => letter.toUpperCase());

export const customerFirstNameOf = (order: Quest): string =>
  customerNameOf(order).split(' ')[0] ?? '';
