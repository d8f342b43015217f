/*
 * Runs the scanner from a code to its effect. onScan and onPressManual both lead to resolve, which
 * looks the code up if needed, has resolveScan judge it and passes the outcome to apply. That
 * shows an error, puts the product in the cart or opens the product detail. The phase is the lock
 * for all this: a code is accepted in "ready", errors return there when their toast hides, and
 * "closing" is final.
 */
import { useRef, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { PICKING_STATUS } from '@/model/Quest';
import { type ScannerParams } from '@/model/routeParams/picking';
import { PRODUCT_STATE, SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import {
  findOriginal,
  productProperties,
  withQuantity,
} from '@/screens/forms/shared/productDetail/productRules';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { analyticsTaxonomies, playSound, updateQuestInProgressStatus } from '@/utils';
import { getDetailParams, lookUpProduct, showSameProductError } from '../product/capture';
import { closeScannerAndDetails, leaveScannerFor } from '../product/captureNavigation';
import { isComplete, writeProduct } from '../product/saveProduct';
import {
  getPickingEventsParams,
  getScanMode,
  needsLookup,
  normalizeCode,
  resolveScan,
  type ScanOutcome,
} from './scanRules';

/** Codes are only read while "ready". The two error phases last as long as their toast. */
type Phase = 'ready' | 'lookingUp' | 'notFound' | 'sameProduct' | 'closing';

/**
 * In milliseconds, so the scanner stays locked for two and a half seconds after an error.
 */
const ERROR_TOAST_MS = 2500;

/**
 * Keys into `strings`, one for each mode that getScanMode returns.
 */
const notFoundTexts = {
  add: 'code_not_found_try_again',
  find: 'code_not_found_try_again',
  confirm: 'scanned_wrong_product_copy',
  replace: 'code_not_found_to_add_new_products_first_call_to_customer',
} as const;

export function useProductScanner(navigation: ScreenNavigation, params: ScannerParams) {
  const { quest, schema, productToConfirm, isShopperTaskType = true } = params;
  const requests = useLatestRequest();
  const [phase, setRenderedPhase] = useState<Phase>('ready');
  // The camera reports a code many times a second, faster than the state renders.
  const currentPhase = useRef(phase);
  function setPhase(next: Phase) {
    // Nothing leads out of "closing". A toast that hides while the screen is going away would
    // otherwise unlock the camera again.
    if (currentPhase.current === 'closing') return;
    // The ref changes at once, so the next camera callback already sees the new phase; the state
    // follows with the render.
    currentPhase.current = next;
    setRenderedPhase(next);
  }
  const unlock = () => setPhase('ready');

  function track(event: string, product?: OrderProduct) {
    const { productId: _, ...properties } = productProperties(product);
    const totalWeight = quest.pickingAndDelivery?.orderInfo?.totalWeight;
    analyticsTaxonomies(quest, event, 'SCAN_PRODUCT_SCREEN', { ...properties, totalWeight });
  }

  function reportFirstScan() {
    const { PRODUCT_FIRST_SCANNED } = SUBMISSION_FLAGS;
    // The flag makes this a one-time report per quest. It is set before the status update starts,
    // so a scan that follows directly does not send it again.
    if (!isShopperTaskType || readRecord(quest.id)?.flags.includes(PRODUCT_FIRST_SCANNED)) return;
    store.dispatch(actions.SubmissionActions.setQuestStatusFlag(PRODUCT_FIRST_SCANNED, quest.id));
    void updateQuestInProgressStatus(quest, PICKING_STATUS.PRODUCT_SCANNED, schema);
  }

  /** Returns false if the form asks for more about the product. */
  function putInCart(product: OrderProduct, code: string): boolean {
    const { id, relatingTo } = product;
    // The product may name its own quest, and the event and the writes must go to that one.
    const questId = product.questId ?? quest.id;
    const event = getPickingEventsParams(product, code, params.quantity);
    // Answers handed over by the caller go first, then those saved earlier. For a related product
    // these are looked up under its line.
    const entered = params.answers ?? readRecord(questId)?.productAnswers[relatingTo ?? id];
    const answers = withQuantity(entered ?? {}, schema, event.quantity);
    // Must stay ahead of the dispatches: on false the store is untouched, and the detail can take
    // over from a clean start.
    if (!isComplete(schema, answers)) return false;
    store.dispatch(actions.ProductActions.updateProduct({ ...event, questId }));
    const state = PRODUCT_STATE.IN_CART;
    // A related product is not on the order, so its data is stored with it; a line needs just its
    // id.
    writeProduct(questId, { id, answers, state, product: relatingTo ? product : undefined });
    // The line gets the same answers and is marked RELATED, so it does not count as a second pick.
    if (relatingTo)
      writeProduct(questId, { id: relatingTo, answers, state: PRODUCT_STATE.RELATED });
    closeScannerAndDetails(navigation);
    const text2 = strings.scannerMessageProductAddedSuccess(product.name ?? '');
    Toast.show({ type: 'success', position: 'bottom', text2 });
    return true;
  }

  function showError(code: string, text2: string) {
    Toast.show({
      type: 'error',
      position: 'bottom',
      visibilityTime: ERROR_TOAST_MS,
      // Toasts render markup, and a QR code can hold any text.
      text1: `${strings.errorOops} SKU ${code.replace(/[<>]/g, '')}`,
      text2,
      onHide: unlock,
    });
    // Holds until the toast's onHide calls unlock.
    setPhase('notFound');
  }

  function apply(outcome: ScanOutcome, code: string) {
    if (outcome.kind === 'sameProduct') {
      showSameProductError(unlock);
      return setPhase('sameProduct');
    }
    if (outcome.kind === 'notFound') {
      track('PRODUCT_SCAN_ERROR', outcome.product);
      return showError(code, strings[notFoundTexts[getScanMode(params)]]);
    }
    // Locks the camera before any reporting or navigation, so that one product cannot be handled
    // twice.
    setPhase('closing');
    const { kind, ...target } = outcome;
    track('PRODUCT_SCAN_CORRECT', target.product);
    if (kind !== 'stored') reportFirstScan();
    // Past this point the detail opens: for "open", for "stored", and for a "record" whose form
    // still has unanswered questions or photos to upload.
    if (kind === 'record' && putInCart(target.product, code)) return;
    // The detail could not store a related product together with its line, so it shows the line.
    const related = { ...params, product: target.product, originalProduct: params.currentProduct };
    const line = findOriginal(related, readRecord(quest.id)) ?? target.product;
    // Spread last below, so it overrides the product of an unfinished "record"; for other kinds it
    // is false and adds nothing.
    const toFinish = kind === 'record' && {
      product: { ...line, scanned: true },
      tabFrom: PICKING_TABS.IN_LIST,
    };
    const detail = getDetailParams(params, { ...target, ...toFinish });
    leaveScannerFor(navigation, SUBMISSION_STEP.PICKING_PRODUCT_DETAILS, detail);
  }

  // Without a lookup there is no await, so apply has set its phase before the next code can
  // arrive.
  async function resolve(code: string) {
    let found: OrderProduct | undefined;
    if (needsLookup(params, code)) {
      const isLatest = requests.begin();
      setPhase('lookingUp');
      const lookup = await lookUpProduct(code, quest);
      // A newer lookup or a press on the manual button has taken over, so this late answer is
      // dropped.
      if (!isLatest()) return;
      // The worker went elsewhere during the lookup. Unlocking without a toast or navigation
      // leaves that screen alone and the scanner usable on return.
      if (!navigation.isFocused()) return unlock();
      if (lookup.hasFailed) return showError(code, strings.networkError);
      found = lookup.found;
    }
    // The record is read after the wait, so it includes whatever was saved in the meantime.
    apply(resolveScan({ params, record: readRecord(quest.id), code, found }), code);
  }

  function onScan(text: string) {
    // Checks the ref and not the state, which may lag behind by several camera callbacks.
    if (currentPhase.current !== 'ready' || !text || !navigation.isFocused()) return;
    playSound();
    void resolve(normalizeCode(quest, text));
  }

  function onPressManual() {
    if (!navigation.isFocused()) return;
    // Stops a running lookup from showing an error or opening a detail on top of what the button
    // does.
    requests.cancel();
    if (productToConfirm) {
      track('SELECT_ADD_PRODUCT_MANUALLY', productToConfirm);
      // Treats the product's own code as if it had been scanned. needsLookup is false for it, so
      // this works without a network.
      return void resolve(productToConfirm.sku || productToConfirm.id);
    }
    const { PICKING_PRODUCT_SEARCH, MERCHANDIZING_PRODUCT_SEARCH } = SUBMISSION_STEP;
    const { currentProduct, parentId, addProduct } = params;
    // Outside shopper tasks the other search screen opens, limited to a local search.
    leaveScannerFor(
      navigation,
      isShopperTaskType ? PICKING_PRODUCT_SEARCH : MERCHANDIZING_PRODUCT_SEARCH,
      { quest, schema, currentProduct, parentId, addProduct, localSearchOnly: !isShopperTaskType },
    );
    track('SELECT_SEARCH_PRODUCT_MANUALLY');
  }

  return { phase, onScan, onPressManual };
}
