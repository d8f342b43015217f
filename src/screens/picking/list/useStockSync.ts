/*
 * Fetches the stock of products that have none stored, and moves doubtful ones to pending. The
 * orders of a task are handled in turn, and so are the products within an order. Results go to the
 * store, while the ids of doubtful products stay in the screen's state. A module-level map lets a
 * screen that is opened again wait for a sync that is still running instead of starting a second
 * one.
 */
import { useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { pendingReasons, productEventTypes } from '@/model/Product';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { PRODUCT_STATE, SUBMISSION_FLAGS } from '@/model/Submission';
import { getProduct } from '@/services/api/restApi';
import { isConclusiveRefusal } from '@/services/api/result';
import { schemaOf } from '@/services/batch/orders';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { getOrderItems, type ListItem } from './listItems';
import { type PickingTask } from './pickingTask';

const { setProductState, setProductsStock, setQuestStatusFlag } = actions.SubmissionActions;

const SYNCED_TYPES: readonly string[] = [
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PERLANU_SHOPPER,
  QUEST_TYPES.PICKING_DELIVERY_SHOPPER,
];

type Availability = { stock?: number | null; possible_out_of_stock?: boolean | null };

/** Undefined when the stock is still unknown. */
async function lookUp(order: Quest, { sku, id }: ListItem): Promise<Availability | undefined> {
  const { data, error } = await getProduct<Availability | null>(
    sku ?? id,
    order.brand?.id,
    order.store?.storeNumber,
    order.pickingAndDelivery?.externalOrderId,
    order.store?.id,
  );
  // A conclusive refusal counts as an answer: without data it becomes an empty object, which the
  // caller stores as stock 0. Other errors leave the stock unknown.
  return error && !isConclusiveRefusal(error) ? undefined : (data ?? {});
}

function moveToPending(item: ListItem, stock: number) {
  // With 3 ordered and 1 in stock, the event has quantity 1 and its reference keeps the 3.
  store.dispatch(
    actions.ProductActions.updateProduct({
      actionType: productEventTypes.PENDING,
      questId: item.questId,
      product: item,
      quantity: stock,
      reference: { reason: pendingReasons.POSSIBLE, quantity: item.quantity },
    }),
  );
  store.dispatch(setProductState(item.id, PRODUCT_STATE.NOT_AVAILABLE, item.questId));
  Toast.show({
    type: 'warning',
    text2: strings.messageNotStockAvailable,
    bottomOffset: 95,
    props: { hasCloseIcon: false },
  });
}

/** Looks up the products without a stored stock, one at a time. */
async function updateStockForQuest(
  order: Quest,
  schema: FormSchema | undefined,
  onDoubtful: (item: ListItem) => void,
) {
  const items = getOrderItems(schema, readRecord(order.id));
  // Returns without setting the flag, so an order whose items are not there yet is tried again
  // later.
  if (items.length === 0) return;
  const stocks: Record<string, number> = {};
  let isComplete = true;
  // A stored 0 is a known stock and is not looked up again.
  for (const item of items.filter(({ stock }) => stock == null)) {
    const found = await lookUp(order, item);
    if (!found) {
      // The remaining products are still looked up, but the order stays unflagged, so a later sync
      // asks again for those without a stock.
      isComplete = false;
      continue;
    }
    const stock = found.stock ?? 0;
    stocks[item.id] = stock;
    if (!found.possible_out_of_stock) continue;
    // Marks the product as doubtful even if the worker has already picked it; only the move to
    // pending depends on its state.
    onDoubtful(item);
    // The worker may have picked the product while its lookup was under way.
    const state = readRecord(order.id)?.productState[item.id];
    if (state === PRODUCT_STATE.IN_LIST) moveToPending(item, stock);
  }
  if (Object.keys(stocks).length > 0) store.dispatch(setProductsStock(stocks, order.id));
  if (isComplete) store.dispatch(setQuestStatusFlag(SUBMISSION_FLAGS.PRODUCT_SYNC_STOCK, order.id));
}

/** By order id. An order's sync outlives the screen that started it. */
const runningSyncs = new Map<string, Promise<void>>();

const needsSync = ({ id, type }: Quest) =>
  SYNCED_TYPES.includes(type) &&
  !readRecord(id)?.flags.includes(SUBMISSION_FLAGS.PRODUCT_SYNC_STOCK);

/** Syncs the stock of the task's orders, last order first. */
export function useStockSync(task: PickingTask) {
  const isMounted = useIsMounted();
  // The lookup's warning is not stored: it shows for as long as the screen lives.
  const [doubtfulIds, setDoubtfulIds] = useState<Record<string, string[] | undefined>>({});

  // The functional update matters because several lookups can report through the same closure,
  // whose own doubtfulIds would be out of date.
  const onDoubtful = ({ questId, id }: ListItem) =>
    setDoubtfulIds((ids) => ({ ...ids, [questId]: [...(ids[questId] ?? []), id] }));

  const { updateProductsStock } = useStable({
    async updateProductsStock() {
      // Copied first, because reverse would otherwise reorder the task's own array.
      for (const order of [...task.batchedQuests].reverse()) {
        // Leaving the screen stops the orders that have not started; the current one runs to its
        // end.
        if (!isMounted.current) return;
        if (!needsSync(order)) continue;
        const sync =
          runningSyncs.get(order.id) ??
          updateStockForQuest(order, schemaOf(order, task), onDoubtful).finally(() =>
            runningSyncs.delete(order.id),
          );
        // This runs before the finally callback, which is called asynchronously, so even a sync
        // that ends at once is removed from the map again.
        runningSyncs.set(order.id, sync);
        await sync;
      }
    },
  });
  return { doubtfulIds, updateProductsStock };
}
