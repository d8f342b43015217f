/*
 * Connects the product lists of `orderProducts` to the store and the current route. Each hook
 * gathers the route's schemas and the stored records, then leaves the combining to a memoised
 * call, so a list keeps its identity until its inputs change.
 */
import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { batchQuestIds } from '@/model/references';
import { type TaskPageParams } from '@/model/routeParams/task';
import { schemaOf } from '@/services/batch/orders';
import { selectors, useAppSelector } from '@/store';
import { getBatchProducts, getOrderProducts, getReplacementPairs } from './orderProducts';

const { getCurrentBatchId, getCurrentQuestId, getSubmission, getSubmissions } =
  selectors.SubmissionSelector;

const useTaskParams = () => (useRoute().params ?? {}) as Partial<TaskPageParams>;

/** An order's products with what was picked of them. Defaults to the current task. */
export function useAllProductsByQuestId(questId?: string | null) {
  const { batchedQuests = [], schemas, schema: routeSchema } = useTaskParams();
  const id = useAppSelector((state) => questId || getCurrentQuestId(state));
  const record = useAppSelector((state) => getSubmission(state, id));
  // An id that is not in the batch falls back to the first order's schema, and a route without a
  // batch to its own schema.
  const order = batchedQuests.find((each) => each.id === id) ?? batchedQuests[0];
  const schema = order ? schemaOf(order, { schema: routeSchema, schemas }) : routeSchema;
  return useMemo(() => getOrderProducts(schema, record), [schema, record]);
}

/** The products of every order of the batch, each with its state and stock. */
export function useAllProductByBatch() {
  // No default is given here: a fresh empty array on each render would defeat the memo below.
  const { batchedQuests, schemas } = useTaskParams();
  const batchId = useAppSelector(getCurrentBatchId);
  const records = useAppSelector(getSubmissions);
  return useMemo(() => {
    // The stored batch id takes precedence over the orders in the route.
    const questIds = batchId ? batchQuestIds(batchId) : (batchedQuests ?? []).map(({ id }) => id);
    return getBatchProducts(schemas ?? [], questIds, records);
  }, [batchedQuests, batchId, records, schemas]);
}

export function useProductReplacementByType(questId: string | null | undefined, type: string) {
  const products = useAllProductsByQuestId(questId);
  return useMemo(() => getReplacementPairs(products, type), [products, type]);
}
