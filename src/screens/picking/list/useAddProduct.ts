/*
 * Leads from the add button to the scanner of one order. The first press shows the notice, and
 * later ones go straight on. With an order in scope the scanner opens at once, otherwise the order
 * is asked for first.
 */
import { useState } from 'react';
import { productEventTypes } from '@/model/Product';
import { SUBMISSION_STEP } from '@/model/Submission';
import { actions, useAppDispatch } from '@/store';
import { k, kvstorage } from '@/utils';
import { findOrder } from './pickingTask';
import { type PickingListState } from './usePickingList';
import { refuseIfClosed } from './useProductActions';

/** Adding a product that was not ordered: a one-time notice, the choice of order, the scanner. */
export function useAddProduct({ navigation, task, order, allItems, track }: PickingListState) {
  const dispatch = useAppDispatch();
  const [dialog, setDialog] = useState<'notice' | 'chooseOrder'>();

  function openScanner(questId: string) {
    if (refuseIfClosed(questId)) return;
    const { quest, schema } = findOrder(task, questId);
    track(quest, 'SELECT_ADD_PRODUCT');
    navigation.navigate(SUBMISSION_STEP.PICKING_BARCODE, { addProduct: true, quest, schema });
  }

  function onContinue() {
    const skus = allItems.map(({ sku, id }) => sku ?? id);
    dispatch(actions.ProductActions.createPickingList(productEventTypes.LIST, skus, task.quest.id));
    setDialog(order ? undefined : 'chooseOrder');
    if (order) openScanner(order.id);
  }

  function onPressAdd() {
    const key = k.storageKeys.SHOW_UPSELLING_MODAL;
    if (kvstorage.getBoolean(key)) return onContinue();
    // Stored as soon as the notice opens, so it counts as seen even if the worker never continues.
    kvstorage.set(key, true);
    setDialog('notice');
  }

  function onChooseOrder(position?: number) {
    // Compared with undefined because 0 is a valid position, the first order. Without a position
    // the dialog just closes.
    const chosen = position === undefined ? undefined : task.batchedQuests[position];
    if (chosen) openScanner(chosen.id);
    setDialog(undefined);
  }

  return { dialog, onPressAdd, onContinue, onChooseOrder };
}
