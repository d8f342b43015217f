/*
 * Turns the presses on a product's detail screen into store updates, navigation, toasts and
 * analytics. Adding to the cart starts with getAddToCartStep, which picks between confirming,
 * asking for a channel, scanning and alerting; confirming then works out the new state and log
 * entry and saves. Whatever needs the form's answers goes through submitRef, so the component that
 * uses this hook must attach its form's submit function there, or those actions do nothing.
 * Quantity and record are read at the press rather than taken from the last render.
 */
import { useRef, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { type ToastType } from '@/app-components/toast/toast.types';
import { strings } from '@/locales';
import { type Answer, type Answers } from '@/model/Form';
import {
  type OrderProduct,
  pendingReasons,
  PRODUCT_REPLACEMENT_STATES,
  PRODUCT_REPLACEMENT_TYPES,
  productEventTypes,
} from '@/model/Product';
import { PICKING_STATUS } from '@/model/Quest';
import { type ProductDetailParams, type ScannerParams } from '@/model/routeParams/picking';
import {
  PRODUCT_STATE,
  PRODUCT_STATUS,
  type ProductState,
  SUBMISSION_STEP,
} from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { useCustomerCall } from '@/screens/chat/shared/useCustomerCall';
import { getPickedQuantity } from '@/screens/picking/shared/orderProducts';
import { updateQuestStatus } from '@/services/api/questActions';
import { endIfRefused } from '@/services/batch/refusals';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTaxonomies, makeTwilioCallPicking } from '@/utils';
import { type Page } from '../questions/page';
import { type SubmitOptions, type SubmitPage } from '../questions/useSubmitPage';
import {
  findOriginal,
  getAddToCartStep,
  getConfirmation,
  getConfirmedState,
  isCartEmpty,
  isInCart,
  isWeighed,
  productProperties,
  type UpsellingChannel,
  withQuantity,
} from './productRules';
import { removeReplacement } from './removeReplacement';

const { ProductActions, SubmissionActions } = actions;
const { ProductSelector } = selectors;

export type ProductQuestionsProps = ProductDetailParams & {
  navigation: ScreenNavigation;
  /** Stores the product and closes the screen. `product` is passed if it is not an order line. */
  onSubmit: (answers: Answers, state: ProductState, product?: OrderProduct) => void;
  onSave: (questionId: number, answer: Answer) => void;
  /** Stores a replacement. Returns false if there is nothing for it to replace. */
  onSustitutePressHandler: (substitute: OrderProduct, answers: Answers) => boolean;
  /** Closes the screen after any other change to the product. */
  onDone: () => void;
};

const PENDING_SOURCE = 'PENDING_PRODUCT_SCREEN';
const FOUND_SOURCE = 'FOUND_PRODUCT_SCREEN';

const toast = (type: ToastType, text2: string) => Toast.show({ type, text2, position: 'bottom' });

const alertMissingQuantity = () =>
  showAlert(strings.oops, strings.addProductWithoutStockCopy, [{ text: strings.ok }]);

/** Everything that the worker can do with a product of an order. */
export function useProductActions(props: ProductQuestionsProps, page: Page) {
  const { navigation, quest, schema, product } = props;
  // A product may carry its own quest id. The store writes below are filed under it, with the
  // screen's quest as the fallback.
  const questId = product.questId ?? quest.id;
  const name = product.name ?? '';

  const getRecord = () => readRecord(quest.id);
  // Undefined means unanswered. Analytics and the scanner receive it as it is, while getQuantity
  // turns it into 0 for the rules that need a number.
  const getAnswer = () => getPickedQuantity(page.get().answers, schema);
  const getQuantity = () => getAnswer() ?? 0;

  const submitRef = useRef<SubmitPage>(null);
  // A product that arrives scanned and is not yet in the cart starts as confirmed, so adding it
  // does not ask for a second scan. Only the first render's value is kept; after that, confirm
  // sets it to true.
  const isConfirmed = useRef(Boolean(product.scanned) && !isInCart(product, getRecord()));
  const [isAskingChannel, setAskingChannel] = useState(false);
  const session = useSession();
  const { isCalling, placeCall } = useCustomerCall();

  // The record is read at the moment of the call, so firstProductAdded depends on whether an event
  // is tracked before or after a store change. Missing numbers count as 0 for inStock: 3 ordered
  // with a stock of 2 gives false.
  function track(event: string, source = PENDING_SOURCE) {
    const order = quest.pickingAndDelivery;
    analyticsTaxonomies(quest, event, source, {
      ...productProperties(product),
      productInCartQuantity: getAnswer(),
      totalWeight: order?.orderInfo?.totalWeight,
      inStock: (product.quantity ?? 0) <= (product.stock ?? 0),
      stock: product.stock,
      clientComments: Boolean(order?.comment),
      firstProductAdded: isCartEmpty(getRecord()),
    });
  }

  const log = (event: Omit<Parameters<typeof ProductActions.updateProduct>[0], 'questId'>) =>
    store.dispatch(ProductActions.updateProduct({ ...event, questId }));

  // The event's own quantity is 0, since nothing counts as picked any more; the ordered amount is
  // kept as text in the reference.
  const logPending = (moved: OrderProduct) =>
    log({
      actionType: productEventTypes.PENDING,
      product: moved,
      quantity: 0,
      reference: { reason: pendingReasons.MANUAL, quantity: String(moved.quantity) },
    });

  // Writes a quantity of 0 and closes the product under the given state. Moving a line back to
  // pending and deleting a product both use it and differ only in that state.
  const storeAsUnpicked = (id: string, state: ProductState) =>
    store.dispatch(
      SubmissionActions.setProductAnswers(
        id,
        withQuantity({}, schema, 0),
        PRODUCT_STATUS.CLOSED,
        state,
        null,
        questId,
      ),
    );

  /** `quantity` is the one at the press, which also decides `state`. */
  function save(
    state: ProductState,
    quantity: number,
    onSaved: () => void,
    skipValidation = false,
  ) {
    // A product whose sku is not in the schema is handed to onSubmit whole, with the entered
    // quantity in place of its own.
    const isOrderLine = schema.products?.some(({ sku }) => sku === product.sku);
    const onValid = (answers: Answers) => {
      const added = isOrderLine ? undefined : { ...product, quantity };
      // The quantity from the press overwrites the one in the validated answers, so the stored
      // amount cannot disagree with the state that was derived from it.
      props.onSubmit(withQuantity(answers, schema, quantity), state, added);
      onSaved();
    };
    void submitRef.current?.({ onValid, skipValidation });
  }

  function confirm(channel?: UpsellingChannel) {
    isConfirmed.current = true;
    const quantity = getQuantity();
    // Has to be collected before save. Once the product is stored as IN_CART, a first addition
    // would look like a change of quantity and be compared with the log instead of being logged as
    // ADDED.
    const history = {
      record: getRecord(),
      log: ProductSelector.getProductsByQuestID(store.getState(), quest.id),
      listedSkus: ProductSelector.getPickingListByQuestId(store.getState(), quest.id),
    };
    // With 3 ordered, no state yet and 2 entered, this gives NOT_AVAILABLE, and the toast then
    // says that the product moved to the pending list.
    const state = getConfirmedState(product, quantity, history.record);
    const confirmation = getConfirmation(product, quantity, history, channel);
    save(state, quantity, () => {
      if (!confirmation) return;
      // The toast kind is only for the message below, so it is taken out before the rest goes to
      // the log.
      const { toast: kind, ...event } = confirmation;
      log({ ...event, product, quantity });
      if (!kind) return;
      if (kind === 'updated') toast('success', strings.messageUpdatedProduct(name));
      else if (state === PRODUCT_STATE.NOT_AVAILABLE) toastMoved();
      else toast('success', strings.scannerMessageProductAddedSuccess(name));
    });
  }

  const toastMoved = () => toast('warning', strings.messageMovedProductToPendingList(name));

  const openScanner = (mode: Partial<ScannerParams>) =>
    navigation.navigate(SUBMISSION_STEP.PICKING_BARCODE, {
      schema,
      quest,
      quantity: getAnswer(),
      ...mode,
    });

  /** A scan stores the product at once, so the other questions have to be answered before. */
  function scanToConfirm() {
    // Runs only after the form has been accepted. The worker may have left the screen by then, and
    // opening the scanner would pull them away from where they went.
    const onValid = (answers: Answers) => {
      if (!navigation.isFocused()) return;
      openScanner({ productToConfirm: product, answers });
      track('SELECT_ADD_TO_CART', FOUND_SOURCE);
      track('SCAN_PRODUCT_FROM_DETAIL');
    };
    void submitRef.current?.({ onValid });
  }

  function addToCart() {
    // The quantity and the confirmed flag are captured together, so the step is chosen from one
    // consistent moment.
    const entered = { quantity: getQuantity(), isConfirmed: isConfirmed.current };
    switch (getAddToCartStep(props, getRecord(), entered)) {
      case 'confirm':
        return confirm();
      case 'askChannel':
        return setAskingChannel(true);
      case 'needsQuantity':
        return alertMissingQuantity();
      case 'scan':
        return scanToConfirm();
      case 'warnPending':
        return showAlert(strings.confirmation, strings.addProductNotAvailableCopy, [
          { text: strings.continue, onPress: scanToConfirm },
          { text: strings.cancel, style: 'cancel' },
        ]);
    }
  }

  // The channel is used twice: it is stored with the product's metadata, and confirm receives it
  // for the log entry of a product outside the picking list.
  function confirmWithChannel(upsellingConfirmChannel: UpsellingChannel) {
    setAskingChannel(false);
    store.dispatch(
      SubmissionActions.addProductMeta(product.id, { upsellingConfirmChannel }, questId),
    );
    confirm(upsellingConfirmChannel);
  }

  function replace(event: string) {
    track(event);
    openScanner({ parentId: product.id, currentProduct: product });
  }

  // Shared end of both ways to store a replacement. A quantity of 0 stops it with an alert before
  // the form is touched. After validation the screen closes whether or not something was stored;
  // onStored, which shows the success toast, runs only if it was.
  function handOver(substitute: OrderProduct, options: SubmitOptions, onStored?: () => void) {
    if (!getQuantity()) return alertMissingQuantity();
    const onValid = (answers: Answers) => {
      const isStored = props.onSustitutePressHandler(substitute, answers);
      props.onDone();
      if (isStored) onStored?.();
    };
    void submitRef.current?.({ ...options, onValid });
  }

  function substitute() {
    // Takes the product's state out of the copy, so that the replacement does not inherit it.
    // saveForValidation keeps the state.
    const { state: _, ...candidate } = product;
    const replacement = {
      ...candidate,
      replacementType: PRODUCT_REPLACEMENT_TYPES.QUORVI_SCAN,
      replacementState: PRODUCT_REPLACEMENT_STATES.REPLACEMENT,
    };
    handOver(replacement, {}, () =>
      toast('success', strings.scannerMessageProductAddedSuccess(name)),
    );
  }

  function saveForValidation() {
    const suggestion = {
      ...product,
      replacementType: PRODUCT_REPLACEMENT_TYPES.WHATSAPP,
      replacementState: PRODUCT_REPLACEMENT_STATES.WAITING_FOR_RESPONSE,
    };
    // The form is completed once the customer has accepted.
    handOver(suggestion, { skipValidation: true });
  }

  /** Drops a replacement or related product and puts its order line back to pending. */
  function restoreOriginal() {
    const record = getRecord();
    // The lookup can fall back on the record's additional products, which the removal below works
    // on, so the line has to be found first.
    const original = findOriginal(props, record);
    removeReplacement(questId, product.id, original);
    // If no line is found, the product is still removed and the screen closes, but nothing goes
    // back to pending.
    if (original) {
      storeAsUnpicked(original.id, PRODUCT_STATE.NOT_AVAILABLE);
      logPending(original);
    }
    props.onDone();
  }

  function moveToPending() {
    // A replacement or related product has no pending entry of its own: it is removed, and the
    // line behind it becomes pending instead.
    if (product.replacingTo || product.relatingTo) {
      restoreOriginal();
      return toastMoved();
    }
    const onSaved = () => {
      logPending(product);
      track('SELECT_PRODUCT_NOT_AVAILABLE');
      toastMoved();
    };
    // A weighed product keeps the entered weight, while one counted in pieces is stored with 0.
    // Validation is skipped, so unanswered questions do not stop the worker from setting a product
    // aside.
    save(PRODUCT_STATE.NOT_AVAILABLE, isWeighed(product) ? getQuantity() : 0, onSaved, true);
  }

  function removeSuggestion() {
    restoreOriginal();
    toast('informative', strings.replacementRemovedAndRestoredOriginal);
  }

  function remove() {
    log({ actionType: productEventTypes.REMOVED, product, quantity: product.quantity ?? 0 });
    // The product stays in the record, marked as DELETED with a quantity of 0.
    storeAsUnpicked(product.id, PRODUCT_STATE.DELETED);
    track('SELECT_CONFIRM_REMOVE_PRODUCT');
    toast('error', strings.messageDeletedProduct(name));
    props.onDone();
    track('SELECT_REMOVE_PRODUCT');
  }

  async function callCustomer() {
    // The event is tracked inside the callback, so it is sent only if placeCall gets as far as
    // starting the call.
    const wasPlaced = await placeCall(() => {
      track('SELECT_CALL_CUSTOMER', 'PICKING_PRODUCT_DETAILS');
      return makeTwilioCallPicking(session, quest);
    });
    // Without a placed call the quest must not be marked as CALLED_CUSTOMER.
    if (!wasPlaced) return;
    const userId = quest.reservation?.userId;
    const result = await updateQuestStatus(userId, quest.id, PICKING_STATUS.CALLED_CUSTOMER);
    await endIfRefused(quest, result);
  }

  /** A closing screen still takes presses during its animation. */
  const whileOpen =
    <Args extends unknown[]>(action: (...args: Args) => unknown) =>
    (...args: Args) => {
      // A press is dropped, not queued, while the screen is out of focus or the page is busy. This
      // keeps a double press from storing or logging the same product twice once the screen has
      // begun to close.
      if (navigation.isFocused() && !page.get().isBusy) action(...args);
    };

  return {
    submitRef,
    isCalling,
    isAskingChannel,
    // Needs no guard, because it only hides the channel question and stores nothing.
    onCancelChannel: () => setAskingChannel(false),
    onChooseChannel: whileOpen(confirmWithChannel),
    onAddToCart: whileOpen(addToCart),
    onReplace: whileOpen(() => replace('SELECT_SUBSTITUTE_PRODUCT')),
    onSuggestReplace: whileOpen(() => replace('SELECT_SUGGEST_SUBSTITUTE_PRODUCT')),
    onSubstitute: whileOpen(substitute),
    onSaveForValidation: whileOpen(saveForValidation),
    onCancelReplacement: whileOpen(() => navigation.goBack()),
    onMoveToPending: whileOpen(moveToPending),
    onRemoveSuggestion: whileOpen(removeSuggestion),
    onDelete: whileOpen(remove),
    onCallCustomer: whileOpen(callCustomer),
    // Only tracks the press. The weight itself arrives separately, so this can run before the
    // reading is known.
    onPressScale: () => track('SELECT_GET_SCALE_WEIGHT', FOUND_SOURCE),
  };
}
