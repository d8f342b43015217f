import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { type BatchedQuest, type TaskPageParams } from '@/model/routeParams/task';
import { SUBMISSION_STEP } from '@/model/Submission';
import { type Records, workingOrders } from './workingOrders';

/** The route's batch. A task opened without one is a batch of itself. */
export const batchOf = ({ quest, batchedQuests }: TaskPageParams): BatchedQuest[] =>
  batchedQuests?.length ? batchedQuests : [{ index: 0, color: '', ...quest }];

/** A copy of the batch in delivery order. An order without a record counts as unsorted. */
export const sortByRoute = <Order extends Quest>(batch: readonly Order[], records: Records) =>
  [...batch].sort((a, b) => (records[a.id]?.sort ?? -1) - (records[b.id]?.sort ?? -1));

/** The order's own form, whatever its position in a sorted or filtered list. */
export function schemaOf<Fallback extends FormSchema | undefined>(
  order: Quest & { index?: number },
  { schema, schemas }: { schema: Fallback; schemas?: FormSchema[] },
): FormSchema | Fallback {
  return (order.index === undefined ? undefined : schemas?.[order.index]) ?? schema;
}

/** The params that one step of a task passes on to the next, without those of the sender's header or mode. */
export function taskParamsOf(params: TaskPageParams): TaskPageParams {
  const { quest, schema, batchedQuests, schemas, batchFlow, onNavigateBack } = params;
  return { quest, schema, batchedQuests, schemas, batchFlow, onNavigateBack };
}

/** Sorts the batch and gives each order its index and colour. */
export function inBatchOrder(quests: Quest[], colors: readonly string[]): BatchedQuest[] {
  const batch = [...quests].sort(
    (a, b) => (a.batching?.batchIndex ?? 0) - (b.batching?.batchIndex ?? 0),
  );
  // An order that was given back is no longer listed, but the others keep their colours.
  const ids = batchQuestIds(batch[0]?.batching?.batchId);
  const places = batch.map(({ id }) => ids.indexOf(id));
  const isInOrder = places.every((place, index) => place > (places[index - 1] ?? -1));
  return batch.map((quest, index) => {
    const place = isInOrder ? (places[index] ?? index) : index;
    return { ...quest, index, color: colors[place % colors.length] ?? '' };
  });
}

function isOpen({ id, pickingAndDelivery }: BatchedQuest, records: Records): boolean {
  const localState = records[id]?.localState;
  if (localState === SUBMISSION_STEP.DELIVERED) return pickingAndDelivery?.returnStore === true;
  return localState !== SUBMISSION_STEP.SUBMITTED;
}

/**
 * The order was delivered but has no submission timestamp: either the submission failed (network
 * error or crash), or a soft reject cleared it.
 */
export function isUnsent({ id, pickingAndDelivery }: Quest, records: Records): boolean {
  const { localState, submissionTimestamp } = records[id] ?? {};
  if (submissionTimestamp) return false;
  if (localState === SUBMISSION_STEP.SUBMITTED) return true;
  return localState === SUBMISSION_STEP.DELIVERED && pickingAndDelivery?.returnStore !== true;
}

/** The batch's next unfinished order. Orders that only need submitting come last. */
export function nextOpenOrder(
  batch: readonly BatchedQuest[],
  records: Records,
  exceptId?: string,
): BatchedQuest | undefined {
  const working = workingOrders(batch, records);
  const others = sortByRoute(working, records).filter(({ id }) => id !== exceptId);
  return (
    others.find((quest) => isOpen(quest, records)) ??
    others.find((quest) => isUnsent(quest, records))
  );
}
