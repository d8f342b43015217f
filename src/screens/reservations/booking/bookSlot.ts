import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { refusalOf } from '@/services/quests/refusals';
import { errorTrack, getDateTimeFromReservation } from '@/utils';
import { hasEnded, isReservedByUser, isSlotOverlapping, type SlotGroup } from '../shiftRules';
import { reportFailure, sendShiftAction } from '../shiftsApi';
import { type HeldShifts } from './useHeldShifts';

/** After these refusals the slot's next place may still be free. With the event that each sends. */
const placeRefusals = new Map<unknown, string>([
  ['RESERVE_LIMIT_REACHED', 'VIEW_OVERLAP_SHIFT'],
  ['QUEST_ALREADY_RESERVED', 'VIEW_UNAVAILABLE_SHIFT'],
]);

const showToast = (type: 'success' | 'error', text1: string, text2: string) =>
  Toast.show({ type, text1, text2, props: { hasCloseIcon: true } });

/** Shifts end while the calendar is open. */
export function refuseIfEnded([place]: SlotGroup): boolean {
  if (!hasEnded(place)) return false;
  showToast('error', strings.slotNotAvailable, strings.slotNotAvailableMessage);
  return true;
}

type Context = { userId: string; held: HeldShifts; track: (event: string) => void };

/** Books the first place of the slot that the backend grants, and tells the worker the result. */
export async function bookSlot(slot: SlotGroup, { userId, held, track }: Context): Promise<void> {
  // The backend would grant a second place in the same slot: never book without a current list.
  if (held.get().isUncertain) await held.load();
  if (held.get().isUncertain) return;
  if (isSlotOverlapping(slot, held.get().shifts)) {
    track('VIEW_OVERLAP_SHIFT');
    return showToast('error', strings.youCannotReserveThisTurn, strings.thisTurnIsInConflit);
  }

  let isLimitReached = false;
  for (const place of slot) {
    const { data, error, traceId } = await sendShiftAction('RESERVE', place, userId);
    if (!error) {
      held.add(place);
      if (data) {
        const when = getDateTimeFromReservation(place.reservationInfo);
        showToast('success', strings.turnReserved, strings.yourTurnWasReserved(when));
        track('VIEW_CONFIRMED_RESERVATION');
      }
      return track('SELECT_CONFIRM_RESERVATION');
    }

    const refusalEvent = placeRefusals.get(error.status);
    if (!refusalEvent) {
      reportFailure('reserve-reservation', userId, { error, traceId });
      if (refusalOf(error).kind !== 'unanswered') return;
      held.markUncertain();
      return held.load();
    }
    errorTrack(new Error('reserve-reservation'), { error, userId, traceId });
    if (error.status === 'QUEST_ALREADY_RESERVED') {
      // The holder may be this worker: the HTTP stack resends a POST whose connection was cut, and a
      // request that timed out can still go through.
      held.markUncertain();
      await held.load();
      if (isReservedByUser(slot, held.get().shifts)) return track('SELECT_CONFIRM_RESERVATION');
    }
    isLimitReached ||= error.status === 'RESERVE_LIMIT_REACHED';
    track(refusalEvent);
    if (held.get().isUncertain) return;
  }
  if (isLimitReached)
    return showToast('error', strings.bookingLimitReached, strings.bookingLimitReachedMessage);
  showToast('error', strings.slotNotAvailable, strings.slotNotAvailableMessage);
}
