/*
 * Closes the picking review: it submits the final order, syncs the barcode for orders that are not
 * `isVtex`, and replaces this screen with the cashier step. `onConfirm` takes the whole path,
 * while retries and `onPressCheckAgain` enter it again at `closeOrder`, which skips the submission
 * once the record is marked as synced. Answers from the form wait in state until `closeOrder`
 * writes them to the store. Both ways in go through the same `runExclusive`.
 */
import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type Answers } from '@/model/Form';
import { PICKING_STATUS, type ProgressStatus, type Quest } from '@/model/Quest';
import { SUBMISSION_STEP } from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { checkOrderStatus } from '@/screens/picking/shared/checkOrderStatus';
import { batchProperties } from '@/services/analytics/taskEventProperties';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getProductTotals } from '@/services/submission/finalOrder';
import { useAppDispatch } from '@/store/hooks';
import { actions } from '@/store/storeIndex';
import { analyticsTrack, updateQuestInProgressStatus, withTraceId } from '@/utils';
import { getCheckoutSettings } from '../shared/checkoutRules';
import { postFinalOrder } from '../shared/finalOrderRequest';
import { getRecord, type Order } from '../shared/orderReports';
import { useDrawerButton } from '../shared/useDrawerButton';
import { getRefusalOutcome, getReviewStepOrder, type Notice, readRefusal } from './cashierRules';
import {
  syncBarcode,
  trackConfirmOrder,
  trackFinalOrder,
  uploadPickingEvents,
} from './checkoutRequests';

const { setFooterAnswer, setLocalState, setSyncedFinalStep } = actions.SubmissionActions;

/** This screen's events carry fewer task properties than `analyticsTaxonomies` adds. */
function track(event: string, quest: Quest, extra?: object) {
  const { id, type, brand, pickingAndDelivery } = quest;
  // `extra` is spread first, so the fixed fields below win over keys of the same name.
  analyticsTrack(event, {
    ...extra,
    source: 'ORDER_REVIEW_SCREEN',
    typeOfTask: type,
    taskId: id,
    orderId: pickingAndDelivery?.externalOrderId ?? '',
    brandName: brand?.name ?? '',
    ...batchProperties(quest),
    totalOriginalProducts: pickingAndDelivery?.orderInfo?.totalLineItems,
    timestamp: Date.now(),
  });
}

/**
 * Errors are logged and handed back in the result, so `sendFinalOrder` decides what they mean. The
 * record is read at the time of the call, after `closeOrder` has dispatched the pending answers.
 */
async function publishOrder(order: Order) {
  const orderId = order.quest.pickingAndDelivery?.externalOrderId;
  const body = getReviewStepOrder(order, getRecord(order.quest));
  trackFinalOrder(order, body);
  analyticsTrack('CONFIRM_ORDER_PARAMS', { ...body, orderId });
  const result = await postFinalOrder(order.quest, body);
  analyticsTrack('CONFIRM_ORDER_RESPONSE', {
    ...readRefusal(result.error),
    data: JSON.stringify(result.data),
    error: JSON.stringify(result.error),
    orderId,
  });
  return result;
}

type Props = ScreenProps<'FormPickingCustoms'>;

/** Reports the start of the review and sets up the header. */
function useArrival({ navigation, route }: Props) {
  // Keeps the first params. The effect below calls `setParams` itself, and a later change of the
  // route's quest or schema must not report the start of the review again.
  const [{ quest, schema }] = useState(route.params);
  useDrawerButton(navigation, () => track('SELECT_HAMBURGER_MENU', quest));
  useEffect(() => {
    const report = (status: ProgressStatus) =>
      void updateQuestInProgressStatus(quest, status, schema);
    navigation.setParams({ onGoBack: () => report(PICKING_STATUS.PICKING_QA_REJECTED) });
    report(PICKING_STATUS.PICKING_QA);
    void checkOrderStatus(quest);
  }, [navigation, quest, schema]);
}

export function useReviewStep(props: Props) {
  const { navigation } = props;
  const { quest, schema, batchFlow, batchedQuests, schemas } = props.route.params;
  const order = { quest, schema };
  const { isVtex } = getCheckoutSettings(quest);
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();
  const { isBusy, runExclusive } = useExclusive();
  const [pendingAnswers, setPendingAnswers] = useState<Answers>({});
  const [isSheetShown, setSheetShown] = useState(false);
  const [notice, setNotice] = useState<Notice>();
  useArrival(props);

  const run = (sendOrder = true) => void runExclusive(() => closeOrder(sendOrder));

  // Retry starts again with submission allowed. Without `onPressNo`, the other button just closes
  // the alert. The alert is not awaited, so the current exclusive run can end before a button
  // starts a new one.
  function offerRetry(title: string, message: string, onPressNo?: () => void) {
    if (!isMounted.current) return;
    const buttons = [
      { text: strings.no, style: 'cancel' as const, onPress: onPressNo },
      { text: strings.retry, onPress: () => run() },
    ];
    showAlert(title, message, buttons, { cancelable: false });
  }

  /** Resolves to whether the step may go on. */
  async function sendFinalOrder(): Promise<boolean> {
    const { error, traceId } = await publishOrder(order);
    if (!error) {
      // Marks the order as sent, so a retry after a failed barcode sync does not post it a second
      // time.
      dispatch(setSyncedFinalStep(true, quest.id));
      trackConfirmOrder(order);
      return true;
    }
    const outcome = getRefusalOutcome(error, isVtex);
    if (outcome.kind === 'unknownStatus') {
      const detail = outcome.message ? `Error: ${outcome.message}` : '';
      offerRetry(strings.errorTitle, strings.upstream_error_retry(detail));
      return false;
    }
    // Any outcome here other than a notice clears the one left by an earlier attempt.
    setNotice(outcome.kind === 'notice' ? outcome.notice : undefined);
    if (outcome.kind === 'retry') {
      const message = withTraceId(strings.upstream_error_retry(outcome.code), traceId);
      // Here "No" means going on without the order being accepted: `run(false)` skips the
      // submission and continues with the barcode and the cashier.
      offerRetry(strings.errorOops, message, () => run(false));
    }
    return outcome.kind === 'pass';
  }

  function goToCashier() {
    // The store is updated before the mount check, so the progress is kept even if the worker has
    // left the screen. The synced flag is set here as well, which covers the path that skipped the
    // submission.
    dispatch(setLocalState(SUBMISSION_STEP.PICKING_CUSTOMS, quest.id));
    dispatch(setSyncedFinalStep(true, quest.id));
    if (!isMounted.current) return;
    const batch = { batchFlow, batchedQuests, schemas };
    navigation.replace('FormPickingCashier', { ...order, ...batch, ignorePopToTop: true });
  }

  async function closeOrder(sendOrder: boolean) {
    dispatch(setFooterAnswer(pendingAnswers, quest.id));
    if (sendOrder && !getRecord(quest).syncedFinalStep && !(await sendFinalOrder())) return;
    if (!isVtex) {
      const { barcode, total } = await syncBarcode(order);
      // A missing barcode matters only when there is something to pay: a total of "0" goes
      // straight on, "12.50" asks for a retry. "No" goes to the cashier without a barcode.
      if (!barcode && Number(total) > 0) {
        const message = strings.the_barcode_sync_failed_do_you_want_to_try_again;
        return offerRetry(strings.errorOops, message, goToCashier);
      }
    }
    goToCashier();
  }

  return {
    isBusy,
    isSheetShown,
    notice,
    showFinalOrderModal(answers: Answers) {
      track('SELECT_GO_TO_CASHIER', quest, getProductTotals(schema, getRecord(quest)));
      setPendingAnswers(answers);
      setSheetShown(true);
    },
    onDismissSheet: () => setSheetShown(false),
    onConfirm: () =>
      void runExclusive(async () => {
        await uploadPickingEvents(quest);
        setSheetShown(false);
        // Called directly and not through `run`, since this code is already inside `runExclusive`.
        await closeOrder(true);
      }),
    onPressCheckAgain: () => run(),
    onCloseNotice: () => setNotice(undefined),
  };
}
