/*
 * Sends the final order once at a time, uploads the picking events after it and lets the worker
 * decide what follows a failure. `confirm` starts `send` through the exclusive runner, which also
 * supplies the busy flag, and the failure alert can lead back to `confirm` with the same cashier
 * number. `syncedFinalStep` in the store records success and keeps later calls from sending again,
 * except with any cashier.
 */
import { pause } from '@/lib/pause';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiError } from '@/services/api/result';
import { showBlockingAlert } from '@/services/device/alerts';
import { useSession } from '@/services/session';
import { userDataOf } from '@/services/session/userData';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { analyticsTaxonomies, errorTrack } from '@/utils';
import { getCheckoutSettings } from '../shared/checkoutRules';
import { finalOrderPath, postFinalOrder } from '../shared/finalOrderRequest';
import { getRecord, type Order } from '../shared/orderReports';
import { getCashierOrder, isAlreadyInvoiced, readRefusal } from './cashierRules';
import { trackConfirmOrder, trackFinalOrder, uploadPickingEvents } from './checkoutRequests';

const FAILURE_ALERT_DELAY_MS = 500;

type Callbacks = {
  /** The worker may go on to the form: the order is invoiced, or they declined to retry. */
  onPassed: () => void;
  /** The requests have ended, whatever their outcome. */
  onSettled: () => void;
};

/** Sends the final order and the picking events from the cashier step. */
export function useCashierConfirmation(order: Order, { onPassed, onSettled }: Callbacks) {
  const { quest } = order;
  const session = useSession();
  const isMounted = useIsMounted();
  const { isBusy, runExclusive } = useExclusive();

  function showFailure(error: ApiError, traceId: string, retry: () => void) {
    // The order is already closed, so the worker gets a single message that leads on to the form,
    // with no offer to retry.
    if (isAlreadyInvoiced(error)) {
      return showBlockingAlert(
        strings.attention,
        strings.order_has_already_been_invoiced_ask_at_cashier,
        onPassed,
      );
    }
    // The message is null when the body has none, and the filter below then leaves it out without
    // a blank paragraph.
    const paragraphs = [`TraceId: ${traceId}`, readRefusal(error).message, strings.errorConfirm];
    const onPressYes = () => {
      retry();
      analyticsTaxonomies(quest, 'SELECT_RETRY_SUBMISSION', 'SUBMISSION_CONFIRM_CASHIER');
    };
    // Closing the alert without a button would call neither `onPassed` nor `retry`, so it must not
    // be cancelable.
    showAlert(
      strings.errorTitle,
      paragraphs.filter(Boolean).join('\n\n'),
      [
        { text: strings.no, style: 'cancel', onPress: onPassed },
        { text: strings.yes, onPress: onPressYes },
      ],
      { cancelable: false },
    );
  }

  async function send(cashierNumber: string, retry: () => void) {
    // Built on each attempt, so a retry uses the record as it is then.
    const body = getCashierOrder(order, getRecord(quest), cashierNumber);
    trackFinalOrder(order, body);
    const { error, traceId } = await postFinalOrder(quest, body);
    trackConfirmOrder(order);

    if (!error) {
      store.dispatch(actions.SubmissionActions.setSyncedFinalStep(true, quest.id));
      onPassed();
    }
    // Started whether or not the order was accepted, and not awaited yet, so that the upload does
    // not hold up the failure alert.
    const upload = uploadPickingEvents(quest);
    if (error) {
      await pause(FAILURE_ALERT_DELAY_MS);
      errorTrack(new Error('final-order-cashier'), {
        error,
        quest,
        userData: userDataOf(session),
        params: { path: finalOrderPath(quest), body },
        traceId,
      });
      // The error is tracked even when the worker has left, but the alert needs a mounted screen.
      if (isMounted.current) showFailure(error, traceId, retry);
    }
    // Keeps the run busy until the upload ends. `onPassed` may have been called well before
    // `onSettled`.
    await upload;
    onSettled();
  }

  function confirm(cashierNumber = '') {
    // With any cashier the order is sent again, so that a changed cash register is recorded.
    if (getRecord(quest).syncedFinalStep && !getCheckoutSettings(quest).isAnyCashier) {
      // Nothing is sent, but the sheet still has to learn that the confirmation is over.
      return onSettled();
    }
    // The alert can be answered while the events are still uploading.
    const retry = () => void finished.then(() => confirm(cashierNumber));
    // `retry` mentions `finished` before it is assigned, which works because it is called later,
    // from the alert. It waits for this run to end before starting another.
    const finished = runExclusive(() => send(cashierNumber, retry));
  }

  return { isConfirming: isBusy, confirm };
}
