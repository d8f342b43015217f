import { useRef } from 'react';
import { Toast, currentToast } from '@/app-components/toast/Toast';
import { type ToastOptions } from '@/app-components/toast/toast.types';
import { strings } from '@/locales';
import { type ReservationInfo } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type OrdersHandler } from '@/screens/orders-handler/shared/types';
import { getRequestApiClient } from '@/services/api/clients';
import { getReservationsByUser } from '@/services/api/graphqlApi';
import { isSameDay } from '@/services/format/dates';
import { slotDate } from '@/services/format/formatters';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { errorTrack, getDateTimeFromReservation, k, openFromPage } from '@/utils';
import { type QuestList } from '../useQuestList';

type ReservationsResponse = {
  /** Anything but "success" means that this store does not use shifts. */
  status?: string;
  data?: {
    id?: number | string;
    slot_start_time?: string;
    slot_end_time?: string;
    slot_code?: string;
  }[];
};

type Slot = ReservationInfo | null | undefined;

const hasNotEnded = (slot: Slot) => slotDate(slot?.slotEndTime).getTime() > Date.now();
const hasBegun = (slot: Slot) => slotDate(slot?.slotStartTime).getTime() <= Date.now();
/** A night shift that began yesterday counts, too. */
const isToday = (slot: Slot) =>
  hasBegun(slot) || isSameDay(slotDate(slot?.slotStartTime), new Date());

/** Whether the worker has booked the current shift, which some stores require for taking orders. */
export function useReservation(
  navigation: ScreenNavigation,
  params: QuestsScreenParams,
  list: QuestList,
  handler: OrdersHandler,
) {
  const session = useSession();
  const shown = useRef<ToastOptions>(undefined);
  /**
   * Today's shifts at this store, until the platform confirms that one has begun. Null if the
   * request failed.
   */
  const awaited = useRef<Slot[] | null>([]);

  const hideToast = () => {
    if (shown.current && currentToast.get()?.options === shown.current) Toast.hide();
    shown.current = undefined;
  };
  const showToast = (options: ToastOptions) => {
    if (!navigation.isFocused()) return;
    shown.current = options;
    Toast.show(options);
  };

  /** Returns the trace id on failure. */
  async function getActiveReservation(): Promise<string | undefined> {
    const { store, brand, userId } = params;
    if (!session.hasInternet || !session.isReservationsActive || !brand) return undefined;
    const path = k.api.GET_RESERVATIONS(userId, store.id, brand.id ?? '', true);
    const { data, error, traceId } = await getRequestApiClient<ReservationsResponse>(path);
    awaited.current = error ? null : [];
    if (error) return traceId;
    if (data?.status !== 'success') return undefined;

    const { userCheckedIn, showOrderHandlersLayout } = handler.getState();
    const [active] = data.data ?? [];
    if (active) {
      const activeReservation = {
        id: active.id,
        slotStartTime: active.slot_start_time,
        slotEndTime: active.slot_end_time,
        slotCode: active.slot_code,
      };
      list.set({ isReservationsActive: true, isUserInReservation: true, activeReservation });
      // Announced already since the list was opened.
      if (shown.current?.type === 'success') return undefined;
      hideToast();
      if (userCheckedIn && showOrderHandlersLayout) {
        showToast({
          type: 'success',
          text1: strings.youStartShiftAt(store.name ?? ''),
          text2: getDateTimeFromReservation(activeReservation),
          props: { hasCloseIcon: true },
        });
      }
      return undefined;
    }

    const none = {
      isReservationsActive: true,
      isUserInReservation: false,
      activeReservation: null,
    };
    // A checked-in worker's tasks stay locked until the shift begins.
    if (userCheckedIn) list.set(none);
    const own = await getReservationsByUser({ userId });
    if (own.error) {
      awaited.current = null;
      list.set({ isReservationsActive: true });
      errorTrack(new Error('get-reservations-by-user'), {
        error: own.error,
        userId,
        traceId: own.traceId,
      });
      return own.traceId;
    }
    const shifts = (own.data ?? []).filter((quest) => hasNotEnded(quest.reservationInfo));
    const shiftsHere = shifts
      .filter((quest) => quest.store?.id === store.id && isToday(quest.reservationInfo))
      .map((quest) => quest.reservationInfo);
    awaited.current = shiftsHere;
    if (!userCheckedIn) list.set({ ...none, isUserInReservation: shifts.length > 0 });
    if (userCheckedIn && !shiftsHere.length) showToast(bookShiftToast());
    else hideToast();
    return undefined;
  }

  /** Call each minute: the platform may confirm a shift some time after it has begun. */
  async function confirmShift(): Promise<void> {
    const { current: slots } = awaited;
    const isDue = !slots || slots.some((slot) => hasBegun(slot) && hasNotEnded(slot));
    if (isDue) await getActiveReservation();
  }

  function bookShiftToast(): ToastOptions {
    const onActionPress = () => {
      Toast.hide();
      // The params are merged into those of a calendar that is still open for another store.
      const storeId = params.store.id;
      openFromPage('BookReservationsScreen', { storeId, selectedStore: undefined });
    };
    return {
      type: 'warning',
      text1: strings.dontHaveReserves,
      text2: strings.reserveToRecieveOrders,
      autoHide: false,
      props: {
        hasCloseIcon: true,
        actionButtons: [{ label: strings.watchShifts, onActionPress }],
      },
    };
  }

  return { getActiveReservation, confirmShift, hideToast };
}

export type Reservation = ReturnType<typeof useReservation>;
