import { type Quest } from '@/model/Quest';

/** How analytics events describe a task's batch, or the lack of one. */
export const batchProperties = ({ batching }: Pick<Quest, 'batching'>) => ({
  batched: batching?.batched ?? false,
  batchSize: batching?.batchSize ?? 0,
  batchId: batching?.batchId ?? '',
});
