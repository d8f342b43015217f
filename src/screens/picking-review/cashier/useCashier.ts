/*
 * Runs the cashier step, from reporting the worker's arrival to opening whatever follows it.
 * `useCashier` combines the arrival effects, the confirmation of the final order and the way out,
 * and decides which view and sheet are shown. The usual path is a right PIN, if one is asked for,
 * then the cash register or the form, then the sheet, then submitting. View and sheet are local
 * state, whereas `syncedFinalStep` is in the store, so a reopened cashier still knows that the
 * cart was closed.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { pause } from '@/lib/pause';
import { useIsMounted } from '@/lib/useIsMounted';
import { type Answers } from '@/model/Form';
import { PICKING_STATUS, type Quest, QUEST_TYPES } from '@/model/Quest';
import { SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import { sendCustomerPin } from '@/screens/delivery/shared/dropOff';
import { checkOrderStatus } from '@/screens/picking/shared/checkOrderStatus';
import { isOrderClosed } from '@/screens/picking/shared/isOrderClosed';
import { taskParamsOf } from '@/services/batch/orders';
import { addDropOffFences } from '@/services/fences/dropOffFences';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { isPickupOrder } from '@/services/quests/questRules';
import { useSession } from '@/services/session';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { analyticsTaxonomies, sendCashierNotification, updateQuestInProgressStatus } from '@/utils';
import { getCheckoutSettings } from '../shared/checkoutRules';
import { getRecord, reportReadyForDelivery, trackWithTotals } from '../shared/orderReports';
import { useDrawerButton } from '../shared/useDrawerButton';
import { useFinalOrderRetry } from '../shared/useFinalOrderRetry';
import { usesFinalOrderSheet } from './cashierRules';
import { useCashierConfirmation } from './useCashierConfirmation';

const SOURCE = 'AT_CASHIER_SCREEN';
const LEAVE_AFTER_DISMISS_MS = 300;

const { removeQuestStatusFlag, setCurrentStep, setFooterAnswer } = actions.SubmissionActions;
const { setLocalState, setQuestStatusFlag, setSyncedFinalStep } = actions.SubmissionActions;

type Props = ScreenProps<'FormPickingCashier'>;

/** Once, however often the worker opens the cashier. */
function notifyCustomer(order: Quest): void {
  const { CASHIER_NOTIFIED } = SUBMISSION_FLAGS;
  if (getRecord(order).flags.includes(CASHIER_NOTIFIED)) return;
  // Set before the notification goes out, so that opening the cashier again in the meantime finds
  // the flag.
  store.dispatch(setQuestStatusFlag(CASHIER_NOTIFIED, order.id));
  sendCashierNotification(order);
}

/** Reports the arrival at the cashier and sets up the header. */
function useArrival({ navigation, route }: Props) {
  const { quest, batchFlow, batchedQuests = [] } = route.params;
  const dispatch = useAppDispatch();

  // Runs on each focus and not just on mounting, so coming back from a later screen makes the
  // cashier the current step again.
  useFocusEffect(
    useCallback(() => {
      // In a batch flow the task resumes at the batch review.
      if (!batchFlow) dispatch(setCurrentStep(SUBMISSION_STEP.PICKING_CASHIER, quest.id));
    }, [batchFlow, dispatch, quest.id]),
  );
  useDrawerButton(navigation, () => {
    // A batch of two or more is reported under its first quest. With one or none the list is
    // replaced by an empty one, and the default picks the current quest.
    const [head = quest] = batchedQuests.length > 1 ? batchedQuests : [];
    analyticsTaxonomies(head, 'SELECT_HAMBURGER_MENU', SOURCE);
  });

  // Keeps the first params, so that later changes to them do not report the arrival a second time.
  const [opened] = useState(route.params);
  useEffect(() => {
    const { quest: order, schema } = opened;
    void updateQuestInProgressStatus(order, PICKING_STATUS.AT_CASHIER, schema).then(({ error }) => {
      // Just an order that is over stops the notification; after another error, such as a failed
      // connection, the customer is still told.
      if (!error?.isOrderOver) notifyCustomer(order);
    });
    void checkOrderStatus(order);
  }, [navigation, opened]);
}

/** Returns the callback that closes the cart and opens whatever follows the cashier. */
function useLeaveCashier({ navigation, route: { params } }: Props) {
  const { quest, schema } = params;
  const dispatch = useAppDispatch();
  const { addGeoFence } = useSession();
  const { isResending, afterFinalOrders } = useFinalOrderRetry(navigation);

  // The store is updated before any navigation, so the next screen finds the answers and the
  // closed cart. The pickup and batch branches return early and therefore skip the tracking at the
  // end.
  function leaveCashier(answers: Answers) {
    const { PICKING_CUSTOMS, PICKING_CASHIER } = SUBMISSION_STEP;
    const isPickup = isPickupOrder(quest);
    dispatch(setFooterAnswer(answers, quest.id));
    dispatch(setLocalState(isPickup ? PICKING_CUSTOMS : PICKING_CASHIER, quest.id));
    dispatch(setSyncedFinalStep(true, quest.id));
    if (isPickup) {
      return navigation.navigate('FormSubmission', {
        ...taskParamsOf(params),
        // When the callback passes just a quest, the review opens with the schema of the current
        // order.
        onPendingBatch: (next, nextSchema = schema) =>
          navigation.navigate('FormPickingReviewOrders', {
            ...taskParamsOf(params),
            quest: next,
            schema: nextSchema,
          }),
      });
    }

    const splittedFlow = quest.pickingAndDelivery?.splittedFlow === true;
    const next = { ...taskParamsOf(params), splittedFlow };
    // Tested before the batch flow, so a split or picking-only quest opens the footer even within
    // a batch.
    if (splittedFlow || quest.type === QUEST_TYPES.PICKING_SHOPPER) {
      navigation.navigate('FormFooter', next);
    } else if (params.batchFlow) {
      return navigation.goBack();
    } else {
      // The delivery report, the customer's PIN, the fences and the map belong in this callback,
      // so none of them happens until `afterFinalOrders` runs it.
      afterFinalOrders([quest], () => {
        void reportReadyForDelivery(params);
        sendCustomerPin(quest);
        dispatch(removeQuestStatusFlag(SUBMISSION_FLAGS.CLIENT_NOT_AVAILABLE, quest.id));
        addDropOffFences(quest, addGeoFence);
        // `replace` takes the cashier off the stack, so going back from the map does not reopen
        // it.
        navigation.replace('FormDeliveryMap', next);
      });
    }
    trackWithTotals(params, 'SELECT_READY_FOR_DELIVERY', SOURCE);
  }

  return { isResending, leaveCashier };
}

export function useCashier(props: Props) {
  const { navigation } = props;
  const { quest, schema, batchFlow } = props.route.params;
  const { hasPin, hasReviewStep, isAnyCashier } = getCheckoutSettings(quest);
  const usesSheet = usesFinalOrderSheet(quest);
  const isMounted = useIsMounted();
  useArrival(props);
  const { isResending, leaveCashier } = useLeaveCashier(props);

  const viewAfterPin = isAnyCashier ? 'register' : 'form';
  // The cart closes with the final order, which only the review step sends before a right PIN.
  const [asksPin] = useState(() => hasPin && (hasReviewStep || !isOrderClosed(getRecord(quest))));
  const [view, setView] = useState<'pin' | 'register' | 'form'>(asksPin ? 'pin' : viewAfterPin);
  // If a PIN comes first, the sheet starts hidden and `onValidPin` shows it. 'hidden' and
  // 'confirmed' look the same on screen, but `onSubmit` lets just the second one through.
  const [sheet, setSheet] = useState<'shown' | 'hidden' | 'confirmed'>(
    usesSheet && !asksPin ? 'shown' : 'hidden',
  );
  // `onSettled` also runs after a failure, so 'confirmed' means that the attempt has ended and not
  // that the order was accepted.
  const { isConfirming, confirm } = useCashierConfirmation(
    { quest, schema },
    { onPassed: () => setView('form'), onSettled: () => setSheet('confirmed') },
  );

  async function onDismissSheet() {
    setSheet('hidden');
    // Outside a batch and without a PIN the worker stays on this step, where submitting brings the
    // sheet back.
    if (!batchFlow && !hasPin) return;
    await pause(LEAVE_AFTER_DISMISS_MS);
    // The screen may have been left or covered during the pause, and `goBack` would then close a
    // different one.
    if (isMounted.current && navigation.isFocused()) navigation.goBack();
  }

  return {
    view,
    isSheetShown: sheet === 'shown',
    isBusy: isConfirming || isResending,
    confirm,
    onDismissSheet: () => void onDismissSheet(),
    onValidPin() {
      setView(viewAfterPin);
      if (usesSheet) setSheet('shown');
    },
    // With any cashier, `confirm` sends the order again even if it is already synced, so the newly
    // chosen register is sent too.
    onPressChangeCashier() {
      setView('register');
      analyticsTaxonomies(quest, 'SELECT_SWITCH_CASHIER', 'CONFIRM_CASHIER_SCREEN');
    },
    // After a dismissal the sheet is 'hidden', so submitting shows it again and the worker stays.
    // If the final order was synced on an earlier visit, the same state lets them leave. The focus
    // check ignores a second press once navigation has moved on.
    onSubmit(answers: Answers) {
      // Dismissing the sheet must not let the order leave without a final order.
      if (usesSheet && sheet !== 'confirmed' && !getRecord(quest).syncedFinalStep)
        setSheet('shown');
      else if (navigation.isFocused()) leaveCashier(answers);
    },
  };
}
