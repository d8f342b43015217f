/*
 * Drives the screen where a worker checks the orders of a batch before the delivery, or before a
 * return to the store. Each order is paired with its schema and its stored record, and the two
 * become a row with a cart count, a done state and a press handler. A pressed row leads to the
 * list, the evidence, the summary or the cashier, and what is done there comes back through the
 * records in the store. Once each row is done, the start button repeats final orders that got lost
 * and then moves on to the delivery.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useTour } from '@/app-components/tour/useTour';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type GoToPickingList } from '@/model/routeParams/pickingReview';
import { SUBMISSION_STEP } from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { deliveryMapParams } from '@/screens/delivery/shared/orderRules';
import { isOrderClosed } from '@/screens/picking/shared/isOrderClosed';
import { batchOf, schemaOf } from '@/services/batch/orders';
import { useBatch } from '@/services/batch/useBatch';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getTaskStack } from '@/services/navigation/taskStack';
import { useBackOverride } from '@/services/navigation/useBackOverride';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actions, selectors } from '@/store/storeIndex';
import { k } from '@/utils';
import { getRecord, type Order, trackWithTotals } from '../shared/orderReports';
import { useFinalOrderRetry } from '../shared/useFinalOrderRetry';
import { countInCart, countPending, getRowAction, isOrderDone } from './reviewRules';
import { REVIEW_SOURCE, startDelivery } from './startDelivery';

const TOUR_DELAY_MS = 800;

const { setCurrentStep } = actions.SubmissionActions;

/**
 * The two conditions are independent: a return of two or more orders asks for both tours, each
 * under its own storage key.
 */
function useFirstVisitTour(isBatch: boolean, isReturn: boolean) {
  const tour = useTour();
  useEffect(() => {
    const { INSTRUCTIONS_BATCHING_REVIEW_SHOWED, INSTRUCTIONS_BATCHING_RETURN_SHOWED } =
      k.storageKeys;
    if (isBatch) void tour.startOnce(INSTRUCTIONS_BATCHING_REVIEW_SHOWED, TOUR_DELAY_MS);
    if (isReturn) void tour.startOnce(INSTRUCTIONS_BATCHING_RETURN_SHOWED, TOUR_DELAY_MS);
  }, [isBatch, isReturn, tour]);
}

export function useReviewOrders({ navigation, route }: ScreenProps<'FormPickingReviewOrders'>) {
  const params = useBatch(route.params);
  const { quest, schema, batchedQuests, schemas, onNavigateBack, returnToStore } = params;
  const isReturn = returnToStore === true;
  const dispatch = useAppDispatch();
  const { addGeoFence } = useSession();
  const { isResending, afterFinalOrders } = useFinalOrderRetry(navigation);
  const records = useAppSelector(selectors.SubmissionSelector.getSubmissions);

  const orders = useMemo(
    () =>
      batchOf({ quest, schema, batchedQuests }).map((order) => ({
        quest: order,
        schema: schemaOf(order, { schema, schemas }),
      })),
    [batchedQuests, quest, schema, schemas],
  );
  // Falls back to the route's own quest and schema if the batch yields no orders, so the settings
  // and the navigation parameters below still have an order to read.
  const head: Order = orders[0] ?? { quest, schema };
  const batch = { batchedQuests, schemas, batchFlow: true };
  const settings = head.quest.meta?.brand;

  // With injection, an order can join the batch while another is ready for the cashier. It may still be
  // pending when it is the only one left.
  const isSplit = Boolean(settings?.orderInjectionPickingSplit);
  // Worked out once, on the first render, and then kept: an order completed later, while this
  // screen stays mounted, still counts as pending. The list is empty for a return and for brands
  // without the split setting.
  const [pendingIds] = useState(() =>
    orders
      .filter(({ quest: { id }, schema: form }) => {
        const record = records[id];
        return isSplit && !isReturn && !isOrderClosed(record) && countPending(form, record) > 0;
      })
      .map((order) => order.quest.id),
  );

  // Its identity changes with the orders, so the focus effect below also runs again when the batch
  // changes while the screen is focused.
  const setStepOfAll = useCallback(
    (step: Parameters<typeof setCurrentStep>[0]) =>
      orders.forEach((order) => dispatch(setCurrentStep(step, order.quest.id))),
    [dispatch, orders],
  );
  useFocusEffect(
    useCallback(() => {
      // Runs on each focus, so coming back from the summary or the cashier puts the orders at this
      // step again.
      if (!isReturn) setStepOfAll(SUBMISSION_STEP.PICKING_REVIEW_ORDERS);
    }, [isReturn, setStepOfAll]),
  );

  // Resets every order, not just the one asked for: the list forwards to the review while the
  // order that it was opened with is still at that step.
  const openPickingList: GoToPickingList = (_questId, showTab, keepStack) => {
    const stack = getTaskStack(navigation);
    // Screens stacked above the first one are dropped before the list is put in, unless the caller
    // wants to keep them. At index 0 there is nothing to pop.
    if (!keepStack && stack.getState().index > 0) stack.popToTop();
    setStepOfAll(SUBMISSION_STEP.PICKING_LIST);
    stack.replace('FormPickingProductList', { ...head, ...batch, onNavigateBack, showTab });
  };
  const openPendingTab = () => openPickingList(undefined, PICKING_TABS.NOT_AVAILABLE, true);
  // One open order is enough. This also decides below whether going back leads to the cart or
  // leaves the flow.
  const canChangeCart =
    !isReturn && orders.some((order) => !isOrderClosed(records[order.quest.id]));
  // The effect below depends on customGoBack and calls setParams, which renders the screen again,
  // so a function recreated on each render would keep that effect running.
  const { goToPickingList, customGoBack } = useStable({
    goToPickingList: openPickingList,
    customGoBack() {
      // The order of the cases matters: pending products win over an open cart, and the stack is
      // popped only when neither is left.
      if (pendingIds.length > 0) openPendingTab();
      else if (canChangeCart) openPickingList(undefined, PICKING_TABS.IN_CART, true);
      else navigation.popToTop();
    },
  });
  useBackOverride(getTaskStack(navigation), customGoBack, canChangeCart);

  useEffect(() => {
    if (isReturn) navigation.setParams({ title: strings.proceed_to_review_return });
    else navigation.setParams({ customGoBack });
  }, [customGoBack, isReturn, navigation]);
  useFirstVisitTour(orders.length > 1, isReturn);

  function onPressRow(order: Order, isPending: boolean) {
    // The record is read at the moment of the press, while isPending comes from the render that
    // made the row.
    const action = getRowAction(order.quest, getRecord(order.quest), { isReturn, isPending });
    switch (action) {
      case 'pickingList':
        return openPendingTab();
      case 'alreadyDone':
        return showAlert(strings.done, strings.order_ready_please_review_other_orders_to_continue);
      case 'evidence':
        trackWithTotals(order, 'SELECT_TASK_UPLOAD_EVIDENCE', 'PROCEED_TO_REVIEW_RETURN_SCREEN');
        return navigation.navigate('FormUploadEvidence', { ...order, batchedQuests, schemas });
      case 'summary':
      case 'cashier':
        trackWithTotals(order, 'SELECT_CHECK_TASK', REVIEW_SOURCE);
        return navigation.navigate(
          action === 'cashier' ? 'FormPickingCashier' : 'FormOrderSummary',
          { ...order, ...batch, goToPickingList, ignorePopToTop: true },
        );
    }
  }

  const rows = orders.map((order) => {
    const record = records[order.quest.id];
    const pending = pendingIds.includes(order.quest.id);
    return {
      quest: order.quest,
      inCart: countInCart(order.quest, order.schema, record, isReturn),
      done: isOrderDone(order.quest, record, isReturn),
      pending,
      onPress: () => onPressRow(order, pending),
    };
  });
  const ordersReviewed = rows.every(({ done }) => done);

  function onPressStartDelivery() {
    // After the first of two quick presses the screen has lost focus.
    if (!ordersReviewed || !navigation.isFocused()) return;
    const { DELIVERY_SUMMARY, DELIVERY_MAP } = SUBMISSION_STEP;
    const nextStep = settings?.isSummaryEnabled ? DELIVERY_SUMMARY : DELIVERY_MAP;
    const quests = orders.map((order) => order.quest);
    afterFinalOrders(quests, () => {
      // Not awaited, so neither the tracking nor the move to the next screen waits for it.
      void startDelivery(orders, nextStep, addGeoFence);
      trackWithTotals(head, 'SELECT_START_DELIVERY', REVIEW_SOURCE);
      // Replaces the review instead of covering it, so going back from the delivery does not land
      // here.
      navigation.replace(nextStep, deliveryMapParams({ ...head, ...batch, onNavigateBack }));
    });
  }

  return {
    rows,
    isReturn,
    isSplitFlow: Boolean(head.quest.pickingAndDelivery?.splittedFlow),
    hasInjection: isSplit && orders.length > 1,
    ordersReviewed,
    isResending,
    onPressStartDelivery,
  };
}
