/*
 * Checks the digits typed at the cashier and turns the server's answer into the next move. A valid
 * PIN clears the stored count of wrong tries and calls `onValid`, a refused one raises that count,
 * and an order that is gone ends the task. The count lives in the store under the quest's id,
 * while the digits and the error mark are only hook state. Validation and the later cancellation
 * share one `runExclusive`, which also supplies `isBusy`.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { PICKING_STATUS, type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { showAlert } from '@/platform/dialogs/alert';
import { type AlertButton } from '@/platform/dialogs/alert.types';
import { validateToken } from '@/services/api/restApi';
import { endOrder } from '@/services/batch/endOrder';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { leaveTaskOf } from '@/services/navigation/taskStack';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { updateUserStatus, withTraceId } from '@/utils';
import { getCheckoutSettings } from '../shared/checkoutRules';
import { getRecord } from '../shared/orderReports';
import { sendCancellation } from '../shared/sendCancellation';

const alert = (title: string, message: string, button: AlertButton) =>
  showAlert(title, message, [button], { cancelable: false });

const alertUnavailable = (onPress: () => void) =>
  alert(
    strings.order_is_not_available,
    strings.this_order_has_been_cancelled_please_take_a_new_task,
    { text: strings.goToTasks, style: 'cancel', onPress },
  );

/** Checks the PIN that the cashier gives. Too many wrong ones cancel the task. */
export function usePinValidation(quest: Quest, navigation: ScreenNavigation, onValid: () => void) {
  const [pin, setPin] = useState('');
  const [hasError, setError] = useState(false);
  const { isBusy, runExclusive } = useExclusive();
  const goToTaskList = () => leaveTaskOf(quest.id);

  // Reached from the alert that follows the last allowed try. If `sendCancellation` gives a falsy
  // answer for a lone order, the worker stays on this screen and the status is left as it was.
  async function cancelTask() {
    if (batchQuestIds(quest.batching?.batchId).length > 1) {
      // A cancellation would take the other orders along, and some may be paid.
      endOrder(quest, true);
      return goToTaskList();
    }
    const additionalData = { reason: strings.order_is_not_available };
    if (!(await sendCancellation({ quest, status: 'ABORT', additionalData }))) return;
    // A worker who stays reported busy is offered no other order.
    void updateUserStatus(quest);
    goToTaskList();
  }

  const storeCount = (count: number) =>
    store.dispatch(actions.SubmissionActions.setCurrentPinAtCashierAttemp(count, quest.id));

  function onWrongPin() {
    // With a limit of 3, stored counts of 0 and 1 become 1 and 2 and allow another try; a stored 2
    // becomes 3, which is not below the limit, so the task is given up.
    const count = getRecord(quest).currentPinAtCashierAttemps + 1;
    storeCount(count);
    setError(true);
    if (count < getCheckoutSettings(quest).maxWrongPins) {
      alert(strings.incorrect_pin, strings.please_try_again, { text: strings.understood });
    } else {
      alertUnavailable(() => void runExclusive(cancelTask));
    }
  }

  async function verifyPin() {
    if (!pin) {
      setError(true);
      return alert(
        strings.pin_has_not_been_entered,
        strings.type_the_verification_pin_to_continue,
        {
          text: strings.continue,
        },
      );
    }
    // The empty check above has to come first, because `Number('')` is 0 and would be sent as a
    // PIN.
    const result = await runExclusive(() => validateToken(quest.id, Number(pin)));
    if (!result) return;
    const { data, error, traceId } = result;
    // 404: the order was taken away from the worker.
    if (error?.statusCode === 404 || data?.status === PICKING_STATUS.TASK_CANCELLED) {
      alertUnavailable(() => {
        endOrder(quest);
        goToTaskList();
      });
    } else if (error?.statusCode === 400) onWrongPin();
    else if (error)
      alert('', withTraceId(strings.networkServerError, traceId), { text: strings.ok });
    else {
      storeCount(0);
      onValid();
    }
  }

  return {
    pin,
    hasError,
    isBusy,
    // Pasted text is reduced to its digits too: "12a-3" becomes "123".
    onChangePin: (text: string) => setPin(text.replace(/\D/g, '')),
    onFocus: () => setError(false),
    onPressValidate: () => void verifyPin(),
  };
}
