/*
 * Saves what the product detail has collected, as dispatches to the store. A save goes through
 * writeProduct, which closes the entry, while reopenProduct opens a closed entry again when its
 * answers change. saveProduct handles the product as picked and takes its list of writes from
 * getProductWrites; saveReplacement writes a substitute and the product it stands in for as a
 * pair. Both read the record before they write, because the analytics need to know whether the
 * cart was empty before this save.
 */
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { type Answers, type FormSchema } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { PICKING_STATUS } from '@/model/Quest';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import {
  PRODUCT_STATE,
  PRODUCT_STATUS,
  type ProductState,
  SUBMISSION_FLAGS,
} from '@/model/Submission';
import {
  findOriginal,
  isCartEmpty,
  productProperties,
  withQuantity,
} from '@/screens/forms/shared/productDetail/productRules';
import { createPage } from '@/screens/forms/shared/questions/page';
import { pendingPhotos } from '@/screens/forms/shared/questions/uploadPhotos';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { analyticsTaxonomies, isShopperTaskType, updateQuestInProgressStatus } from '@/utils';
import { getPickedQuantity, getQuantityQuestionId } from '../shared/orderProducts';
import {
  getAdditionalProduct,
  getProductWrites,
  getReplacementOutcome,
  type ProductWrite,
} from './storageRules';

const { ProductActions, SubmissionActions } = actions;

const SOURCE = 'FOUND_PRODUCT_SCREEN';

/**
 * The questId decides whose record is written, so callers pass the quest that owns the product.
 * Leave `product` out for a plain order line.
 */
export function writeProduct(questId: string, { id, answers, state, product }: ProductWrite) {
  const { CLOSED } = PRODUCT_STATUS;
  store.dispatch(SubmissionActions.setProductAnswers(id, answers, CLOSED, state, product, questId));
}

/** Whether the questions besides the quantity are answered, and all photos uploaded. */
export function isComplete(schema: FormSchema, answers: Answers = {}): boolean {
  // The quantity is taken out before validation, so a missing quantity does not make this false.
  // Callers that need one must check it themselves.
  const quantityId = getQuantityQuestionId(schema);
  const others = (schema.questions ?? []).filter(({ id }) => id !== quantityId);
  const page = createPage(others, answers);
  return Object.keys(page.get().errors).length === 0 && pendingPhotos(page).length === 0;
}

/** Call when a product's answers change: a saved one must be saved again, which validates them. */
export function reopenProduct(questId: string, id: string) {
  const { productAnswers, productState, productStatus } = readRecord(questId) ?? {};
  const [answers, state] = [productAnswers?.[id], productState?.[id]];
  // An entry that is absent or not closed is left alone, so calling this on each keystroke does no
  // harm.
  if (!answers || !state || productStatus?.[id] !== PRODUCT_STATUS.CLOSED) return;
  const { setProductAnswers } = SubmissionActions;
  // Answers and state are passed back as they were; the status is what changes.
  store.dispatch(setProductAnswers(id, answers, PRODUCT_STATUS.OPEN, state, null, questId));
}

/** Stores the shown product of an order, and reports the first one in the cart. */
export function saveProduct(
  params: ProductDetailParams,
  answers: Answers,
  state: ProductState,
  handed?: OrderProduct,
): void {
  const { quest, schema, product: shown } = params;
  const record = readRecord(quest.id);
  const isInCart = state === PRODUCT_STATE.IN_CART;
  const { PRODUCT_FIRST_ADDED } = SUBMISSION_FLAGS;
  // Without a record the flag counts as not set, so the first save of a quest also gets here.
  if (isInCart && !record?.flags.includes(PRODUCT_FIRST_ADDED)) {
    store.dispatch(SubmissionActions.setQuestStatusFlag(PRODUCT_FIRST_ADDED, quest.id));
    // Not awaited: the product is stored below without waiting for this status update.
    void updateQuestInProgressStatus(quest, PICKING_STATUS.PRODUCT_ADDED, schema);
  }

  const product = getAdditionalProduct(handed, shown.id);
  for (const write of getProductWrites(params, { id: shown.id, answers, state, product })) {
    writeProduct(quest.id, write);
  }

  const hasAnswers = Object.keys(answers).length > 0;
  // Everything is stored by now; this only limits the analytics event. A product with a parentId
  // is left out of it.
  if (!isShopperTaskType(quest.type) || !isInCart || !hasAnswers || product?.parentId) return;
  analyticsTaxonomies(quest, 'PRODUCT_ADDED_TO_CART', SOURCE, {
    firstProductAdded: isCartEmpty(record),
    ...productProperties(product ?? shown),
    productInCartQuantity: getPickedQuantity(answers, schema) ?? 0,
  });
}

/** Stores a replacement or a suggestion. Returns false if there is no product for it to replace. */
export function saveReplacement(
  params: ProductDetailParams,
  substitute: OrderProduct,
  answers: Answers,
): boolean {
  const { quest, schema, product: shown } = params;
  const record = readRecord(quest.id);
  const original = findOriginal(params, record);
  // Leaves before the first dispatch, so a false result means that nothing was stored or reported.
  if (!original) return false;
  const quantity = getPickedQuantity(answers, schema) ?? 0;
  // The original can carry a quest id of its own. The substitute and the original must go to the
  // same record, or the pair would be split.
  const questId = original.questId ?? quest.id;
  const { state, originalState, event } = getReplacementOutcome(substitute);

  analyticsTaxonomies(quest, 'SELECT_CONFIRM_SUBSTITUTE_PRODUCT', SOURCE, {
    firstProductAdded: isCartEmpty(record),
    ...productProperties(original),
    productQuantity: quantity,
    newProductId: substitute.id,
    newProductSKU: substitute.sku,
    newProductName: substitute.name,
  });
  writeProduct(questId, {
    id: substitute.id,
    answers: withQuantity(answers, schema, quantity),
    state,
    product: { ...substitute, quantity },
  });
  // The event has the new quantity and the reference the ordered one: 2 pieces in place of 3 give
  // quantity 2 and reference quantity 3.
  store.dispatch(
    ProductActions.updateProduct({
      actionType: event,
      product: shown,
      quantity,
      questId: shown.questId ?? questId,
      reference: { sku: original.sku, quantity: original.quantity },
    }),
  );
  // A scanned product can be replaced before it was ever stored, and its card needs it.
  const isKnown =
    schema.products?.some(({ id }) => id === original.id) ||
    record?.additionalProducts[original.id];
  // The original starts from empty answers, so that those given for the substitute do not end up
  // on it. It keeps its ordered quantity, with 1 in place of 0 or none.
  writeProduct(questId, {
    id: original.id,
    answers: withQuantity({}, schema, original.quantity || 1),
    state: originalState,
    product: isKnown ? undefined : original,
  });

  if (state === PRODUCT_STATE.SUGGESTED) {
    Toast.show({
      type: 'warning',
      text1: strings.savedReplacement,
      text2: strings.sendToPendingSuggestion(original.name ?? ''),
    });
  }
  return true;
}
