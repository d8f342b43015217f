/*
 * Drives the button that sends an order's suggested replacements: when it shows as enabled, which
 * hint goes with it, the confirmation and the request itself. A press asks for confirmation, or
 * first opens the order choice if no order is selected; confirming runs `send` under a lock. The
 * submission record in the store is shared with the socket, so `send` compares it before and after
 * the request and leaves newer reports alone. The slot and the order's state are checked again at
 * each step, since time passes between them.
 */
import { useEffect, useRef, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useTour } from '@/app-components/tour/useTour';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { PRODUCT_REPLACEMENT_STATES, PRODUCT_REPLACEMENT_TYPES } from '@/model/Product';
import { PICKING_STATUS, type Quest } from '@/model/Quest';
import { type SelectOrderAction } from '@/model/routeParams/picking';
import { SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import { isInSlot } from '@/services/format/dates';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { transformProductSuggestion } from '@/services/picking/pickingReports';
import { useSession } from '@/services/session';
import { actions, selectors, useAppDispatch, useAppSelector } from '@/store';
import { readRecord } from '@/store/readRecord';
import { k, updateQuestInProgressStatus } from '@/utils';
import { onUpdateStatusError } from '../list/pickingStatus';
import { findOrder } from '../list/pickingTask';
import { type PickingListState } from '../list/usePickingList';
import { useProductReplacementByType } from '../shared/productHooks';
import { canSendSuggestions, getHint } from './suggestionRules';

const { setQuestStatusFlag, setReplacementState, setStockoutsAnswered } = actions.SubmissionActions;

/** Lets the pager or the order choice finish sliding. */
const TRANSITION_MS = 500;
const SLOT_CHECK_MS = 10_000;

/** Follows the clock, so that a worker who waits for the slot sees the button turn on. */
function useIsInSlot(slotTime: unknown) {
  // Worked out at once for the first render, so the button does not wait ten seconds for the first
  // tick.
  const [inSlot, setInSlot] = useState(() => isInSlot(slotTime, new Date()));
  useEffect(() => {
    if (!slotTime) return;
    // Reads the clock anew on each tick; an unchanged result causes no further update.
    const timer = setInterval(() => setInSlot(isInSlot(slotTime, new Date())), SLOT_CHECK_MS);
    return () => clearInterval(timer);
  }, [slotTime]);
  return inSlot;
}

/** Sends an order's suggested replacements to its customer, once. */
export function useSuggestions(list: PickingListState) {
  const { navigation, task, order, counts } = list;
  const { stockoutActive, slotTime } = task.quest.meta?.brand?.cesSettings || {};
  const dispatch = useAppDispatch();
  const { closeChatConversation } = useSession();
  const { isBusy, runExclusive } = useExclusive();
  const [isConfirming, setConfirming] = useState(false);
  const suggestions = useProductReplacementByType(order?.id, PRODUCT_REPLACEMENT_TYPES.WHATSAPP);

  const inSlot = useIsInSlot(slotTime);
  const flags = useAppSelector(
    (state) => order && selectors.SubmissionSelector.getSubmission(state, order.id)?.flags,
  );
  // Without an order or a stored submission there are no flags, which counts as not yet requested.
  const progress = { flags: flags ?? [], listed: counts.IN_LIST, suggested: counts.suggested };
  // Asks the clock again instead of using `inSlot`, which can be up to ten seconds old: in a slot
  // that ends at 21:00:00 the button may still look enabled at 21:00:05, but a press then does
  // nothing.
  const canSendNow = () => !isBusy && canSendSuggestions(progress, isInSlot(slotTime, new Date()));

  const tour = useTour();
  // Waits for the batch tour to end, so that the two tours do not overlap.
  const isTooltipDue = list.tab === PICKING_TABS.NOT_AVAILABLE && list.batchTour.isDone;
  useEffect(() => {
    if (isTooltipDue)
      void tour.startOnce(k.storageKeys.VALIDATE_REMPLACEMENTS_TOOLTIP, TRANSITION_MS);
  }, [isTooltipDue, tour]);

  const confirmTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the screen within the 500 ms must not open a confirmation afterwards.
  useEffect(() => () => clearTimeout(confirmTimer.current), []);

  async function send(quest: Quest) {
    // Has to be read before the request, as the mark that separates old answers from those that
    // arrive while it runs.
    const answeredCount = readRecord(quest.id)?.stockoutsAnswered?.length ?? 0;
    const result = await updateQuestInProgressStatus(
      quest,
      PICKING_STATUS.STOCKOUT_REPLACEMENT,
      findOrder(task, quest.id).schema,
      transformProductSuggestion(suggestions),
    );
    // Read again, because the socket may have changed the record during the wait.
    const record = readRecord(quest.id);
    // The socket may have confirmed the suggestions although the response was lost.
    if (result.error && !record?.flags.includes(SUBMISSION_FLAGS.STOCKOUTS_REQUESTED)) {
      // Handles the failed status update first, then tells the worker. Nothing has been marked as
      // sent, so the order can be tried again.
      onUpdateStatusError(task, navigation, quest, result);
      return Toast.show({
        type: 'error',
        text1: strings.messageSuggestedProductFailedTitle,
        text2: strings.messageSuggestedProductFailedBody,
      });
    }
    // The socket can be faster than this response. What it reported meanwhile is newer.
    const reportedIds = record?.stockoutsAnswered?.slice(answeredCount) ?? [];
    // With 2 answers before the request and 3 now, `slice(2)` leaves the one id reported
    // meanwhile. A reported product that is back in `WAITING_FOR_RESPONSE` contradicts a
    // successful send.
    const wasUndelivered = reportedIds.some(
      (id) =>
        record?.additionalProducts[id]?.replacementState ===
        PRODUCT_REPLACEMENT_STATES.WAITING_FOR_RESPONSE,
    );
    // One such product is enough to stop for the whole order: no product is marked, the requested
    // flag is not set here and no success message appears.
    if (wasUndelivered) return;
    if (record?.flags.includes(SUBMISSION_FLAGS.CHAT_HAS_INITIALIZED)) {
      closeChatConversation(quest.id, record.conversationId);
    }
    // Marks the products the socket has not reported. If A and B were sent and B was reported
    // meanwhile, only A is marked here; writing B too would replace its newer state.
    for (const { id } of suggestions) {
      if (reportedIds.includes(id)) continue;
      dispatch(
        setReplacementState(quest.id, id, PRODUCT_REPLACEMENT_STATES.CUSTOMER_WAITING_FOR_RESPONSE),
      );
      dispatch(setStockoutsAnswered(quest.id, id));
    }
    // From here on `canSendSuggestions` is false for this order, which is what keeps it from being
    // sent twice.
    dispatch(setQuestStatusFlag(SUBMISSION_FLAGS.STOCKOUTS_REQUESTED, quest.id));
    Toast.show({
      type: 'informative',
      text1: strings.sending_suggestions,
      text2: strings.pleaseWaitWhileWeProcessTheSuggestions,
    });
  }

  const handlers = useStable({
    /** Where the order cannot be sent, the hint above the button says why. */
    askToConfirm: () => setConfirming(!!order && canSendNow()),

    // Selects the customer and the tab before anything is confirmed, so the worker sees the
    // products in question. Of the three actions, `verify` alone goes on to the confirmation,
    // after the transition.
    onSelectOrder(customer: number, action: SelectOrderAction) {
      list.setCustomer(customer);
      list.setTab(action === 'goToList' ? PICKING_TABS.IN_LIST : PICKING_TABS.NOT_AVAILABLE);
      if (action === 'verify')
        confirmTimer.current = setTimeout(handlers.askToConfirm, TRANSITION_MS);
    },
  });

  function onPressValidate() {
    // In a batch without a chosen customer, the press opens the order choice, and `onSelectOrder`
    // carries on from there. This is why `isDisabled` below stays false while there is no order.
    if (order) return handlers.askToConfirm();
    navigation.navigate(SUBMISSION_STEP.SELECT_ORDER, {
      batchedQuests: task.batchedQuests,
      allProducts: list.allItems,
      onSelectOrder: handlers.onSelectOrder,
    });
  }

  function onConfirm() {
    setConfirming(false);
    // The slot may have closed, or the order changed, while the confirmation was open. The dialog
    // closes in any case, and the request starts only if sending is still allowed.
    if (order && canSendNow()) void runExclusive(() => send(order));
  }

  const hint = order && getHint(progress, inSlot);
  return {
    isActive: !!stockoutActive,
    hint: hint && strings[hint],
    isDisabled: !!order && (isBusy || !canSendSuggestions(progress, inSlot)),
    onPressValidate,
    isConfirming,
    onConfirm,
    onCancel: () => setConfirming(false),
  };
}
