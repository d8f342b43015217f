/*
 * Keeps the worker's shifts and the one shift that awaits confirmation, and runs loading and
 * cancelling for the tab. A load fetches all shifts and splits them into upcoming and previous; a
 * cancellation either removes the shift locally or loads the list again. Each load takes a token
 * from the shared request tracker, so an answer that has been overtaken changes nothing.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { useReloadOnReturn } from '@/services/navigation/useReloadOnReturn';
import { isUnanswered } from '@/services/quests/refusals';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';
import { splitShifts } from '../shiftRules';
import { loadShifts, reportFailure, sendShiftAction } from '../shiftsApi';
import { useLoadingView } from '../useLoadingView';
import { type LoadStatus } from '../views';

type Shifts = { status: LoadStatus; upcoming: readonly Quest[]; previous: readonly Quest[] };

/**
 * A quest may lack its slot or store, in which case those fields are sent as undefined.
 */
const track = (event: string, { reservationInfo, store, brand, type }: Quest) =>
  analyticsTrack(event, {
    source: 'VIEW_RESERVATIONS',
    dateTime: reservationInfo?.slotStartTime,
    storeName: store?.name,
    storeId: store?.id,
    brand,
    typeOfTask: type,
  });

/** The worker's booked shifts, reloaded whenever their tab comes into view, and their cancellation. */
export function useShifts(isOpen: boolean) {
  const { userId } = useSession();
  const [shifts, setShifts] = useState<Shifts>({ status: 'loading', upcoming: [], previous: [] });
  const [shiftToCancel, setShiftToCancel] = useState<Quest | null>(null);
  const { isLoading, withLoading } = useLoadingView();
  const { runExclusive } = useExclusive();
  const loads = useLatestRequest();

  // A list that has been loaded stays on screen through later loads and failures. The check reads
  // the state inside the updater because a load calls this after an await, when the captured state
  // may be old.
  const setUnlessLoaded = (status: LoadStatus) =>
    setShifts((current) => (current.status === 'loaded' ? current : { ...current, status }));

  async function load(isSilent = false): Promise<boolean> {
    const isLatest = loads.begin();
    if (!isSilent) setUnlessLoaded('loading');
    const all = await loadShifts(userId, isLatest, isSilent);
    // An empty array is truthy, so a worker without shifts ends up as "loaded", not "failed". The
    // split uses the time of the answer and is not redone until the next load.
    if (all) setShifts({ status: 'loaded', ...splitShifts(all, Date.now()) });
    else if (isLatest()) setUnlessLoaded('failed');
    // An overtaken load counts as done, so false means that the latest load itself failed.
    return !!all || !isLatest();
  }

  async function cancel(shift: Quest) {
    track('SELECT_CANCEL_CONFIRM', shift);
    const result = await sendShiftAction('CANCEL_RESERVATION', shift, userId);
    if (result.error) {
      // After the alert, a 500 that isUnanswered does not match ends here with the list untouched.
      // A 409 goes on and, without data, loads the list again.
      reportFailure('cancel-reservation', userId, result);
      // A 4xx may mean that an earlier attempt went through.
      if (result.error.statusCode >= 500 && !isUnanswered(result.error)) return;
    }
    // Only the list can tell whether the shift is gone.
    if (!result.data) return void (await load());

    // A load that is still running may have been answered before the cancellation. Its result
    // would put the shift back, so it is dropped before the list changes.
    loads.cancel();
    setShifts((current) => ({
      ...current,
      upcoming: current.upcoming.filter(({ id }) => id !== shift.id),
    }));
    Toast.show({
      type: 'success',
      text1: strings.turnCancelled,
      text2: strings.yourTurnWasCancelled,
      props: { hasCloseIcon: true },
    });
    track('VIEW_CANCELED_SHIFT', shift);
  }

  const actions = useStable({
    reload: () => void withLoading(() => load()),
    onPressCancel(shift: Quest) {
      setShiftToCancel(shift);
      track('SELECT_CANCEL_SHIFT', shift);
      track('VIEW_CANCEL_CONFIRMATION', shift);
    },
    onKeepShift() {
      if (shiftToCancel) track('SELECT_GO_BACK', shiftToCancel);
      setShiftToCancel(null);
    },
    onConfirmCancel() {
      // The state setter takes effect at the next render, so shiftToCancel still holds the shift
      // on the line below. The modal closes first and the request runs under the loading view.
      setShiftToCancel(null);
      if (shiftToCancel) void runExclusive(() => withLoading(() => cancel(shiftToCancel)));
    },
  });

  // Runs on focus and also when isOpen changes while the screen has focus, so switching to this
  // tab loads too.
  useFocusEffect(
    useCallback(() => {
      if (isOpen) actions.reload();
    }, [actions, isOpen]),
  );
  useReloadOnReturn(() => load(true), isOpen);

  return { ...shifts, ...actions, isLoading, isConfirming: !!shiftToCancel };
}
