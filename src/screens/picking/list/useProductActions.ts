/*
 * Handles presses on the cards of the picking list: opening a product, enlarging its image and
 * restoring it. A task can hold several orders, so opening and restoring first use the product's
 * questId to find the order and its form. A closed order ends both with an alert before anything
 * is dispatched. Restoring then writes the outcome twice, as a product event and as the product's
 * answers and state in the submission, and both must carry the same quantity.
 */
import { Toast } from '@/app-components/toast/Toast';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type OrderProduct, pendingReasons, productEventTypes } from '@/model/Product';
import { PRODUCT_STATE, PRODUCT_STATUS, SUBMISSION_STEP } from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { findProductById, getScopedProducts } from '@/services/picking/pickingLists';
import { useSession } from '@/services/session';
import { actions, useAppDispatch } from '@/store';
import { readRecord } from '@/store/readRecord';
import { withQuestionTitles } from '../product/questionTitles';
import { isOrderClosed } from '../shared/isOrderClosed';
import { getQuantityQuestionId } from '../shared/orderProducts';
import { type ListItem } from './listItems';
import { findOrder } from './pickingTask';
import { type PickingListState } from './usePickingList';

const { setProductAnswers, setQuestId } = actions.SubmissionActions;

/** Tells the worker if the order can no longer change. */
export function refuseIfClosed(questId: string): boolean {
  // The record is read from the store at the moment of the press, so an order that closed after
  // the last render is refused too.
  if (!isOrderClosed(readRecord(questId))) return false;
  showAlert(strings.errorOops, strings.you_cant_modify_the_order_because_its_already_reviewd);
  return true;
}

/**
 * Missing fields become neutral values. Unknown stock is sent as 0 with inStock false; quantity 3
 * with stock 3 counts as in stock, and with stock 2 it does not.
 */
const eventPropertiesOf = ({
  id,
  sku,
  name,
  aisle,
  quantity,
  stock,
  attributes,
}: OrderProduct) => ({
  aisle: aisle ?? '',
  isWeightable: attributes?.weightable ?? false,
  productPrice: attributes?.suggested_price ?? 0,
  productId: id || 0,
  productSKU: sku ?? '',
  productName: name ?? '',
  productQuantity: quantity ?? 0,
  inStock: stock != null && (quantity ?? 0) <= stock,
  stock: stock ?? 0,
});

export type ProductActions = ReturnType<typeof useProductActions>;

/** What a press on a card does. The handlers are stable. */
export function useProductActions({ navigation, task, tab, allItems, track }: PickingListState) {
  const dispatch = useAppDispatch();
  const { showGallery } = useSession();

  function onPressProduct({ payload }: { payload: OrderProduct }) {
    // The detail may store the product that it is given, and the record is sent to the backend.
    const { pickedQuantity: _, ...product } = payload as ListItem;
    const { quest, schema } = findOrder(task, product.questId);
    if (isOrderClosed(readRecord(quest.id))) {
      return showAlert(strings.errorOops, strings.orderAlreadySyncedWarning);
    }
    dispatch(setQuestId(quest.id));
    // The original of a replacement is looked for both among the order's items in the list and
    // among the products of its form.
    const candidates = [...getScopedProducts(quest.id, allItems), ...(schema.products ?? [])];
    navigation.navigate(SUBMISSION_STEP.PICKING_PRODUCT_DETAILS, {
      quest,
      schema: withQuestionTitles(schema, product),
      product,
      checkIfReplacement: true,
      scanned: product.scanned,
      originalProduct: product.parentId ? findProductById(candidates, product.parentId) : undefined,
      tabFrom: tab,
    });
    track(quest, 'SELECT_VIEW_PRODUCT_DETAILS', eventPropertiesOf(product));
  }

  function onPressImage({ payload: { image } }: { payload: OrderProduct }) {
    if (image?.large) showGallery([{ uri: image.large }]);
  }

  /** A product that is known to be out of stock goes to the pending tab, not to the list. */
  function onPressRestore(product: OrderProduct) {
    const { quest, schema } = findOrder(task, product.questId);
    if (refuseIfClosed(quest.id)) return;
    // Null or undefined means that the stock is unknown, and such a product goes back to the list.
    const isOutOfStock = product.stock === 0;
    // The quantity comes from the form, not from the pressed product. If 3 were ordered, the
    // product returns with 3, or with 0 when its stock is 0; a product that the form does not have
    // also gets 0.
    const ordered = findProductById(schema.products ?? [], product.id)?.quantity ?? 0;
    const quantity = isOutOfStock ? 0 : ordered;
    // If the form has no quantity question, the first question already answered for this product
    // receives the quantity.
    const [answered] = Object.keys(readRecord(quest.id)?.productAnswers[product.id] ?? {});
    const questionId = getQuantityQuestionId(schema) ?? answered;

    track(quest, isOutOfStock ? 'RESTORE_PRODUCT_TO_PENDING' : 'RESTORE_PRODUCT_TO_LIST');
    dispatch(
      actions.ProductActions.updateProduct({
        questId: quest.id,
        product,
        quantity,
        ...(isOutOfStock
          ? { actionType: productEventTypes.PENDING, reference: { reason: pendingReasons.MANUAL } }
          : { actionType: productEventTypes.RESTORE }),
      }),
    );
    // With neither a quantity question nor an earlier answer, the quantity is only in the event
    // above and the stored answers are empty.
    const answers = questionId === undefined ? {} : { [questionId]: quantity };
    const state = isOutOfStock ? PRODUCT_STATE.NOT_AVAILABLE : PRODUCT_STATE.IN_LIST;
    dispatch(setProductAnswers(product.id, answers, PRODUCT_STATUS.OPEN, state, null, quest.id));
    dispatch(actions.DraftActions.setDraft(quest.id, product.id));
    Toast.show({
      type: 'success',
      text2: strings.messageRestoreProduct(product.name ?? ''),
      bottomOffset: 95,
      props: { hasCloseIcon: false },
    });
  }

  return useStable({ onPressProduct, onPressImage, onPressRestore });
}
