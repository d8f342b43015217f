/*
 * Drives the delivery map: works out the current leg from the route's params and the stored
 * records, and returns it with the handlers the screen needs. The leg is derived on each render,
 * so a change in the records can move the same screen on to the next customer. Effects follow that
 * change: they check that the order is still open, notify its customer, bring the route's params
 * into line and leave for the summary once nothing is left to deliver.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { withTimeout } from '@/lib/withTimeout';
import { type Quest } from '@/model/Quest';
import { CORRECT_ADDRESS_SOURCES } from '@/model/routeParams/delivery';
import { SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import { checkOrderStatus } from '@/screens/picking/shared/checkOrderStatus';
import { useDrawerButton } from '@/screens/picking-review/shared/useDrawerButton';
import { batchOf } from '@/services/batch/orders';
import { endIfOver } from '@/services/batch/refusals';
import { useBatch } from '@/services/batch/useBatch';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { depthOf } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';
import { useAppSelector } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { SubmissionSelector } from '@/store/selectors/submission';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { k, sendDeliveryNotification, storage } from '@/utils';
import { trackLegEvent } from './legReports';
import { legOf, needsAddressCheck } from './mapRules';

/**
 * After this wait the order counts as not over, so a slow backend delays the customer's
 * notification by three seconds at most.
 */
const CHECK_TIMEOUT_MS = 3000;

/** Once for each visit. Another phone may have begun it. */
function notifyCustomer(order: Quest): void {
  const { DELIVERY_NOTIFIED } = SUBMISSION_FLAGS;
  const { startedNavigation, flags } = readRecord(order.id) ?? {};
  // Either sign is enough to stay silent. The flag is set before sending, so a later call for the
  // same order stops here.
  if (startedNavigation || flags?.includes(DELIVERY_NOTIFIED)) return;
  store.dispatch(SubmissionActions.setQuestStatusFlag(DELIVERY_NOTIFIED, order.id));
  sendDeliveryNotification(order);
}

export function useDeliveryMap({ navigation, route }: ScreenProps<'FormDeliveryMap'>) {
  const params = useBatch(route.params);
  const { showNavigationOptions } = useSession();
  const records = useAppSelector(SubmissionSelector.getSubmissions);
  const isFocused = useIsFocused();
  const [isAskingForAddress, setAskingForAddress] = useState(false);

  const leg = legOf(params, records);
  const { mode, order, schema, batch } = leg;
  // True while the order is among the user's reservations in the store.
  const isListed = useAppSelector(({ quests }) =>
    quests.reservations.some(({ id }) => id === order.id),
  );
  // One check per order id, kept across renders. If the effect runs again for the same order, it
  // waits for the same promise and sends no second request.
  const checks = useRef<Record<string, Promise<boolean>>>({});
  const [checkedId, setCheckedId] = useState<string>();
  const { schemas } = params;
  // Carries the leg's order and schema, which can differ from the ones the route was opened with.
  const routeParams = { quest: order, schema, batchedQuests: batchOf(params), schemas };
  const nextParams = { ...routeParams, onNavigateBack: params.onNavigateBack };

  // In a batch the event names the first stop in delivery order, not the one on screen.
  useDrawerButton(navigation, () => {
    const source = mode === 'return' ? 'BACK_TO_STORE_SCREEN' : 'ENROUTE_TO_DROPOFF_SCREEN';
    trackLegEvent(leg, 'SELECT_HAMBURGER_MENU', source, {
      order: batch.length > 1 ? batch[0] : order,
    });
  });

  // The effects below list `actions` as a dependency, so it has to stay the same object between
  // renders; a new one each time would run them again.
  const actions = useStable({
    onOpen() {
      void storage.set(k.storageKeys.NAVIGATION_PREF, '');
      if (!leg.isOver) void checkOrderStatus(order);
    },
    /** The order may have ended while the worker was with another customer. */
    async setOff() {
      // A listed order needs no check with the backend first.
      if (isListed) return notifyCustomer(order);
      setCheckedId(order.id);
      const check = (checks.current[order.id] ??= withTimeout(
        endIfOver(order),
        CHECK_TIMEOUT_MS,
        () => false,
      ));
      const isOver = await check;
      // The leg may have moved on during the wait. If the check of a ends after that of b began,
      // the id is b and stays.
      setCheckedId((id) => (id === order.id ? undefined : id));
      if (!isOver) notifyCustomer(order);
    },
    leaveForSummary() {
      const summary = SUBMISSION_STEP.DELIVERY_SUMMARY;
      // A summary already in the stack is reused; otherwise it replaces the map and also gets
      // `batchFlow`.
      if (depthOf(navigation, summary) > 0) navigation.navigate(summary, nextParams);
      else navigation.replace(summary, { ...nextParams, batchFlow: params.batchFlow });
    },
    goToFullRoute() {
      trackLegEvent(leg, 'SELECT_MANAGE_ROUTE', 'ENROUTE_TO_DROPOFF_SCREEN');
      navigation.navigate(SUBMISSION_STEP.DELIVERY_FULL_ROUTE, routeParams);
    },
  });
  useEffect(() => actions.onOpen(), [actions]);
  useEffect(() => {
    // Waits for focus, so a map lying under another screen does not navigate; the effect runs
    // again when focus returns.
    if (isFocused && leg.isOver) actions.leaveForSummary();
  }, [isFocused, leg.isOver, actions]);

  // A map that stays on the stack leads to several customers.
  const isOnTheWay = isFocused && mode === 'dropOff' && !leg.isOver;
  // Runs again on each return of focus and for each new order, relying on the flag in
  // `notifyCustomer` to prevent repeats.
  useEffect(() => {
    if (isOnTheWay) void actions.setOff();
  }, [isOnTheWay, isListed, order.id, actions]);

  // The header and the drawer take their order from the route's params.
  const isOtherOrder = order.id !== params.quest.id;
  // The comparison by id ends the cycle: once the params hold this order, nothing more is set.
  useEffect(() => {
    if (isOtherOrder) navigation.setParams({ quest: order, schema });
  }, [isOtherOrder, navigation, order, schema]);

  return {
    leg,
    records,
    nextParams,
    isFocused,
    isChecking: checkedId === order.id,
    isAskingForAddress,
    goToFullRoute: actions.goToFullRoute,
    onPressNavigate() {
      // A flagged address is asked about only on the way to a customer, and navigation does not
      // open until the worker presses again.
      if (mode === 'dropOff' && needsAddressCheck(order, records[order.id])) {
        return setAskingForAddress(true);
      }
      // The batch counts as a list for the store only in that mode; otherwise an empty list is
      // passed.
      const toStore = mode === 'toStore' ? batch : [];
      showNavigationOptions(order, params.questsToReturn, toStore, batch, schema, params.schemas);
    },
    onConfirmAddress() {
      // Closed first, so the question is not still open when the worker comes back from the
      // search.
      setAskingForAddress(false);
      navigation.navigate(SUBMISSION_STEP.SEARCH_ADDRESS, {
        ...nextParams,
        source: CORRECT_ADDRESS_SOURCES.INCORRECT_ADDRESS_MODAL,
      });
    },
  };
}
