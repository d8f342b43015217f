import { type ProductEvent } from '@/model/Product';
import { type RootState } from '@/store/reducers';

export const ProductSelector = {
  getProductsByQuestID: (state: RootState, questId: string): ProductEvent[] | undefined =>
    state.products.picking[questId],
  getPickingListByQuestId: (state: RootState, questId: string): string[] | undefined =>
    state.products.pickingLists[questId],
};
