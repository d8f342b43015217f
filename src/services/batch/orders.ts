import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { type BatchedQuest, type TaskPageParams } from '@/model/routeParams/task';
import { type Records, workingOrders } from './workingOrders';
import { type WorkLeft, workLeft } from './workLeft';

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

/** Orders that only need submitting come last. */
const SUBMIT_ONLY: readonly WorkLeft[] = ['submit', 'correct'];

/** The batch's next unfinished order. */
export function nextOpenOrder(
  batch: readonly BatchedQuest[],
  records: Records,
  exceptId?: string,
): BatchedQuest | undefined {
  const left = sortByRoute(workingOrders(batch, records), records)
    .filter(({ id }) => id !== exceptId)
    .map((order) => ({ order, work: workLeft(order, records[order.id]) }))
    .filter(({ work }) => work !== 'nothing');
  return (left.find(({ work }) => !SUBMIT_ONLY.includes(work)) ?? left[0])?.order;
}
