import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_FLAGS, type SubmissionRecord } from '@/model/Submission';
import { type Records } from '@/services/batch/workingOrders';

/** In delivery order. */
type Batch = readonly BatchedQuest[];

export type DeliveryStep =
  | { kind: 'store' | 'collected' | 'return' | 'finalize' }
  | { kind: 'headTo' | 'deliver'; order: BatchedQuest; stop: number };

export const hasStoreStep = (batch: Batch): boolean =>
  batch.some(({ pickingAndDelivery }) => pickingAndDelivery?.driveToStore === true);

/** The order goes back to the store undelivered. */
export const hasFailed = (record: SubmissionRecord | undefined): boolean =>
  record?.isReady === true && record.delivered !== true;

export const awaitsReattempt = (record: SubmissionRecord | undefined): boolean =>
  !!record?.flags.includes(SUBMISSION_FLAGS.QUEST_REATTEMPT) && !record.isReady;

export const ordersToReturn = (batch: Batch, records: Records): BatchedQuest[] =>
  batch.filter(
    ({ id, pickingAndDelivery }) =>
      pickingAndDelivery?.returnStore === true || hasFailed(records[id]),
  );

export function generateSteps(batch: Batch, records: Records): DeliveryStep[] {
  const steps: DeliveryStep[] = hasStoreStep(batch) ? [{ kind: 'store' }] : [];
  steps.push({ kind: 'collected' });
  batch.forEach((order, position) => {
    const stop = position + 1;
    steps.push({ kind: 'headTo', order, stop }, { kind: 'deliver', order, stop });
  });
  if (ordersToReturn(batch, records).length > 0) steps.push({ kind: 'return' });
  return [...steps, { kind: 'finalize' }];
}

/** The index of the current step, which is the number of steps behind the worker. */
export function generateStepsCompleted(batch: Batch, records: Records): number {
  const stops = batch.map(({ id }) => records[id]);
  let completed = 1;
  if (hasStoreStep(batch)) completed = stops.some((record) => record?.atStore) ? 2 : 0;
  stops.forEach((record, position) => {
    if (record?.isReady) completed += 2;
    // A postponed order hands over to the next one; the last has nobody to hand over to.
    else if (awaitsReattempt(record)) completed += position < stops.length - 1 ? 2 : 1;
    else if (record?.atDropOff) completed += 1;
  });
  return completed + (stops.some((record) => record?.atStoreToReturn) ? 1 : 0);
}

/** Every order is delivered, returned or out of attempts. */
export const canClose = (batch: Batch, records: Records, attemptsPerDay: number | undefined) =>
  batch.every(
    ({ id }) => records[id]?.isReady || (records[id]?.numberReattempts ?? 0) === attemptsPerDay,
  );

/** No order can be retried while another is being handed over. */
export const isHandingOver = (batch: Batch, records: Records): boolean =>
  batch.length > 1 &&
  batch.some(({ id }) => {
    const record = records[id];
    return record?.atDropOff && !record.isReady && !awaitsReattempt(record);
  });

/** Puts a retried order before the stop that the worker is heading to, or last if there is none. */
export function reorderBatchingForReattempts(
  batch: Batch,
  order: BatchedQuest,
  currentIndex: number,
): BatchedQuest[] {
  const others = batch.filter(({ id }) => id !== order.id);
  const position =
    currentIndex === 2 * batch.length
      ? others.length
      : Math.max(0, Math.floor((currentIndex - 3) / 2));
  return [...others.slice(0, position), order, ...others.slice(position)];
}
