/*
 * Runs the notices that accompany the opening of the pickup: a tour for batches, a dialog
 * explaining added orders, toasts announcing them, and a warning when it is time to leave. Markers
 * in storage keep a notice from being repeated. If the dialog is due, announcing waits until the
 * worker dismisses it; otherwise the announcement or the warning is arranged as the screen opens.
 */
import { useEffect, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useTour } from '@/app-components/tour/useTour';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { k, kvstorage, toCurrency, trustedNow } from '@/utils';
import { departureTiming } from './pickupRules';

const TOUR_DELAY_MS = 800;
const WARNING_DELAY_MS = 1500;
/** Leaves time to read the toast about an added order. */
const WARNING_DELAY_AFTER_TOAST_MS = 5000;
/**
 * With a stored counter of 0 or 1 the dialog may open; at 2 the toast comes without it.
 */
const MAX_BATCH_EXPLANATIONS = 2;

const { BATCHING_DELIVERY_MODAL_COUNTER, INJECTING_QUEST, INJECTING_QUEST_SHOWED_ALERT } =
  k.storageKeys;

/** The notices are optional, so a failing storage must not break the screen. */
function ignoringErrors<Result>(action: () => Result): Result | undefined {
  try {
    return action();
  } catch {
    // The undefined result counts as "no" for the callers: an order whose markers cannot be read
    // is not announced, and the dialog stays closed. Errors from a promise would not be caught
    // here.
    return undefined;
  }
}

/** Orders that were added to the worker's route and have not been announced yet. */
const pendingInjectionsOf = (batch: readonly Quest[]) =>
  batch.filter(({ id }) =>
    ignoringErrors(
      () =>
        kvstorage.getString(INJECTING_QUEST + id) &&
        !kvstorage.getBoolean(INJECTING_QUEST_SHOWED_ALERT + id),
    ),
  );

function announceInjections({ batching, country }: Quest, batch: readonly Quest[]) {
  const total = `${country?.currencySymbol ?? ''} ${toCurrency(batching?.totalRewardAmount ?? 0)}`;
  for (const { id } of pendingInjectionsOf(batch)) {
    ignoringErrors(() => {
      // The marker is set before the toast, so if the write fails this order's toast is skipped
      // instead of returning on each visit. The loop goes on with the next order.
      kvstorage.set(INJECTING_QUEST_SHOWED_ALERT + id, true);
      Toast.show({
        type: 'success',
        position: 'bottom',
        text1: strings.batch_total_value_toast_title,
        text2: strings.batch_total_value_toast_text(batching?.batchSize ?? batch.length, total),
      });
    });
  }
}

const explanationsShown = () => kvstorage.getNumber(BATCHING_DELIVERY_MODAL_COUNTER) ?? 0;

type Options = {
  quest: Quest;
  batch: readonly Quest[];
  selected: Quest;
  isFocused: () => boolean;
};

/** What the pickup tells the worker as it opens: the tour, added orders, and when to leave. */
export function usePickupNotices({ quest, batch, selected, isFocused }: Options) {
  const tour = useTour();
  const isMounted = useIsMounted();
  // Decided once, at mount. It must not be worked out again later, because announcing the orders
  // clears the pending list while the dialog's own button is what closes it.
  const [isExplainingBatch, setExplainingBatch] = useState(
    () =>
      batch.length > 1 &&
      pendingInjectionsOf(batch).length > 0 &&
      ignoringErrors(() => explanationsShown() < MAX_BATCH_EXPLANATIONS) === true,
  );

  const notices = useStable({
    verifyShowWarningToast() {
      // The timers are not cancelled, so the callback itself checks that the screen is still
      // mounted and in front. Lateness is then measured at that moment, not when the timer was
      // set.
      if (!isMounted.current || !isFocused()) return;
      if (departureTiming(selected, batch, trustedNow()).late === 0) return;
      Toast.show({
        type: 'warning',
        position: 'bottom',
        text1: strings.oh_no_more_tasks_toast_title,
        text2: strings.oh_no_more_tasks_toast_text,
      });
    },
    onOpen() {
      const isBatch = batch.length > 1;
      if (isBatch) {
        void tour.startOnce(k.storageKeys.INSTRUCTIONS_BATCHING_PICKUP_SHOWED, TOUR_DELAY_MS);
      }
      // onPressUnderstood takes over from here: it announces the orders and sets the warning's
      // timer.
      if (isExplainingBatch) return;
      // An announcement takes the place of the warning on opening; the short delay applies when
      // there is nothing to announce.
      if (isBatch && pendingInjectionsOf(batch).length > 0) announceInjections(quest, batch);
      else warnAfter(WARNING_DELAY_MS);
    },
  });

  function warnAfter(delayMs: number): void {
    setTimeout(notices.verifyShowWarningToast, delayMs);
  }

  useEffect(() => notices.onOpen(), [notices]);

  function onPressUnderstood() {
    // Closing comes first and outside ignoringErrors, so a failing storage cannot keep the dialog
    // open.
    setExplainingBatch(false);
    ignoringErrors(() => {
      // If this write throws, the announcement and the warning after it are skipped too.
      kvstorage.set(BATCHING_DELIVERY_MODAL_COUNTER, explanationsShown() + 1);
      announceInjections(quest, batch);
      warnAfter(WARNING_DELAY_AFTER_TOAST_MS);
    });
  }

  return { isExplainingBatch, onPressUnderstood };
}
