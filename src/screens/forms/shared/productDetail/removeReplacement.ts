import { type OrderProduct } from '@/model/Product';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';

const { removeProductReplacement } = actions.SubmissionActions;

/** Drops a replacement or related product. The caller decides what becomes of its line. */
export function removeReplacement(questId: string, id: string, line: OrderProduct | undefined) {
  const { additionalProducts } = readRecord(questId) ?? {};
  store.dispatch(removeProductReplacement(id, questId));
  // Updating a related product also stores a copy of it under its line's id.
  if (line && additionalProducts?.[line.id]?.id === id) {
    store.dispatch(removeProductReplacement(line.id, questId));
  }
}
