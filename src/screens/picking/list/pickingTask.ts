import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type BatchedQuest, type TaskPageParams } from '@/model/routeParams/task';
import { schemaOf } from '@/services/batch/orders';
import { color } from '@/theme/color';

/** The route's task. A single order is a batch of one. */
export type PickingTask = {
  quest: Quest;
  schema: FormSchema;
  batchedQuests: BatchedQuest[];
  schemas: FormSchema[];
};

export const getPickingTask = ({
  quest,
  schema,
  batchedQuests,
  schemas,
}: TaskPageParams): PickingTask => ({
  quest,
  schema,
  batchedQuests: batchedQuests ?? [{ index: 0, color: color.Orders[0], ...quest }],
  schemas: schemas ?? [schema],
});

/** The order with this id and its form; the route's own where the batch has none. */
export function findOrder(task: PickingTask, questId: string | null | undefined) {
  const order = task.batchedQuests.find(({ id }) => id === questId);
  return { quest: order ?? task.quest, schema: order ? schemaOf(order, task) : task.schema };
}
