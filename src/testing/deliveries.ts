import { type FormSchema } from '@/model/Form';
import { type BatchedQuest } from '@/model/routeParams/task';
import { question } from '../../backend/forms/question';
import { type OrderOptions } from '../../backend/world/defaultTasks';
import { asDelivery, recipients } from '../../backend/world/deliveries';
import { addBatch } from '../../backend/world/orderBuilder';
import { backend } from './backend';

/** Each order's form sends the answer to its own question with every status: id = order index. */
const formOf = (index: number, statuses: string[]): FormSchema => ({
  header_questions: [
    question(index, 'TEXT_INPUT', `Form ${index}`, { meta: { sendInProgressStatus: statuses } }),
  ],
});

/** Starts a batch of deliveries for Ana, and returns the route params that its screens get. */
export function startDeliveries(
  count: number,
  options: OrderOptions = {},
  statuses: string[] = [],
) {
  const stops = recipients.slice(0, count).map((customer) => ({ customer }));
  const tasks = addBatch(backend.world, stops, asDelivery(options));
  backend.world.tasks.start(tasks[0]?.id ?? '', '1001');
  const batchedQuests = tasks.map((task, index) => ({ ...task, index, color: '' }));
  const schemas = batchedQuests.map(({ index }) => formOf(index, statuses));
  const orders = batchedQuests as BatchedQuest[] as [BatchedQuest, BatchedQuest, BatchedQuest];
  return {
    orders,
    params: { quest: orders[0], schema: formOf(0, statuses), batchedQuests, schemas },
  };
}

/** The status updates that the backend has taken, as "<task id> <status>". */
export const reportedStatuses = () =>
  backend.world.progress.map(({ questId, status }) => `${questId} ${String(status)}`);
