import { useMemo } from 'react';
import { type Quest } from '@/model/Quest';
import { type TaskPageParams } from '@/model/routeParams/task';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { batchOf, nextOpenOrder, schemaOf } from './orders';
import { workingOrders } from './workingOrders';

type State = ReturnType<typeof store.getState>;

const select = <Order extends Quest>({ submission }: State, batch: readonly Order[]) =>
  workingOrders(batch, submission.quests, submission.ownerId);

/** For event handlers and async flows. Rendering uses the hooks. */
export const readWorkingOrders = <Order extends Quest>(batch: readonly Order[]): Order[] =>
  select(store.getState(), batch);

/** The orders of a batch that still take part. The component rerenders when one ends. */
export function useWorkingOrders<Order extends Quest>(batch: Order[]): Order[] {
  // Compared by id: the records change with every answer and position.
  const ids = useAppSelector((state) =>
    select(state, batch)
      .map(({ id }) => id)
      .join(),
  );
  return useMemo(() => {
    const working = ids.split(',');
    return batch.every(({ id }) => working.includes(id))
      ? batch
      : batch.filter(({ id }) => working.includes(id));
  }, [batch, ids]);
}

/**
 * A step's params without the orders that have ended since it was opened. If the step's own order
 * has, the next one takes its place. Once none is left, the step keeps its params until it closes.
 */
export function useBatch<Params extends TaskPageParams>(params: Params): Params {
  const batch = useMemo(() => batchOf(params), [params]);
  const orders = useWorkingOrders(batch);
  return useMemo(() => {
    const [first] = orders;
    if (!first || orders === batch) return params;
    const { quests: records } = store.getState().submission;
    const quest =
      orders.find(({ id }) => id === params.quest.id) ?? nextOpenOrder(orders, records) ?? first;
    const schema = quest.id === params.quest.id ? params.schema : schemaOf(quest, params);
    return { ...params, quest, schema, batchedQuests: orders };
  }, [batch, orders, params]);
}
