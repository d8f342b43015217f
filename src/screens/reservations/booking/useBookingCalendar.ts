/*
 * Drives the booking calendar from finding a store, through the slots of a day, to confirming one
 * of them. Choosing a store starts its settings and its slots side by side; choosing a day reloads
 * the slots alone, unless the route fixed the store. Loads can overtake each other, so their
 * results count only while their request is the latest. Bookings are handed to bookSlot, which
 * shares the list of held shifts kept here.
 */
import { useEffect, useRef, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useLiveState } from '@/lib/useLiveState';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';
import {
  addDays,
  formatListOfTasksByTime,
  isEarlierDay,
  lastBookableDay,
  type SlotGroup,
} from '../shiftRules';
import { useLoadingView } from '../useLoadingView';
import { type BookingStore, loadDayTasks, loadSettings, loadStores } from './bookingApi';
import { bookSlot, refuseIfEnded } from './bookSlot';
import { useHeldShifts } from './useHeldShifts';

type Content =
  | { kind: 'noStore' | 'storesFailed' | 'loading' | 'dayFailed' }
  | { kind: 'loaded'; slots: readonly SlotGroup[] };

type State = {
  /** The nearby stores that offer shifts. */
  stores: readonly BookingStore[];
  selectedStore?: BookingStore;
  day: Date;
  /**
   * Set once the worker picks a day and not reset afterwards. From then on a change of store keeps
   * the day, and an empty today no longer moves on to tomorrow.
   */
  hasChosenDay: boolean;
  /**
   * Starts as the opening day and changes when a store's settings arrive. If they fail to load,
   * the earlier value stays.
   */
  lastDay: Date;
  /** The store's own booking warning. */
  warning?: string;
  content: Content;
  /** The slot whose booking is being confirmed. */
  selectedSlot?: SlotGroup;
  isCalendarOpen: boolean;
};

export function useBookingCalendar({ navigation, route }: ScreenProps<'BookReservationsScreen'>) {
  const session = useSession();
  // Today stays the same while the screen is open, even past midnight.
  const [openedAt] = useState(() => new Date());
  const { selectedStore: fixedStore, storeId } = route.params ?? {};
  const { state, get, set } = useLiveState<State>({
    stores: [],
    selectedStore: fixedStore,
    day: openedAt,
    hasChosenDay: false,
    lastDay: openedAt,
    content: { kind: 'noStore' },
    isCalendarOpen: false,
  });
  const held = useHeldShifts(openedAt);
  const { isLoading, withLoading } = useLoadingView();
  const { runExclusive } = useExclusive();
  // Stores, settings and days are tracked apart, so that picking another day does not make a
  // running settings load stale.
  const storeLoads = useLatestRequest();
  const settingsLoads = useLatestRequest();
  const dayLoads = useLatestRequest();
  // Holds the promise, not the date, so that showSlots can wait for settings that are still on
  // their way.
  const bookableUntil = useRef<Promise<Date | undefined>>(undefined);

  function track(event: string, slot?: SlotGroup) {
    // Day and store are read when the event is sent, so callers update the state before they
    // track.
    const { day, selectedStore } = get();
    analyticsTrack(event, {
      source: 'RESERVE_SHIFTS',
      dateTime: day.toISOString(),
      storeName: selectedStore?.store.name,
      storeId: selectedStore?.store.id,
      ...(slot && { brand: slot[0].brand, typeOfTask: slot[0].type }),
    });
  }

  async function findStores() {
    const isLatest = storeLoads.begin();
    set({ content: { kind: 'noStore' } });
    const stores = await loadStores(session, isLatest);
    // The held shifts are loaded before a store can be chosen, because bookSlot checks a slot
    // against them.
    if (stores) await held.load();
    if (!isLatest()) return;
    if (!stores) return set({ content: { kind: 'storesFailed' } });
    set({ stores });
    const preselected = stores.find(({ store }) => store.id === storeId);
    // With no match for the route's storeId the worker has to choose. The picker opens only while
    // this screen has the focus, or it would cover a screen opened in the meantime.
    if (preselected) selectStore(preselected);
    else if (navigation.isFocused()) actions.onPressStore();
  }

  function selectStore(selectedStore: BookingStore) {
    // An earlier store may have moved the day to tomorrow, so it goes back to today unless the
    // worker chose it.
    set({ selectedStore, ...(!get().hasChosenDay && { day: openedAt }) });
    // Must be set before showSlots runs, which may wait for this store's last day.
    bookableUntil.current = applySettings(selectedStore);
    showSlots();
  }

  /** Resolves to the last day that can be booked, or to undefined if the settings did not load. */
  async function applySettings(store: BookingStore): Promise<Date | undefined> {
    const settings = await loadSettings(store, session, settingsLoads.begin());
    if (!settings) return undefined;
    const lastDay = lastBookableDay(openedAt, settings.calendar_days_visible);
    set({ lastDay, warning: settings.messages?.[strings.language] });
    // The new store may allow fewer days. With 15 May as the last day, a chosen 20 May becomes 15
    // May and its slots are loaded; the load for 20 May turns stale.
    if (isEarlierDay(lastDay, get().day)) {
      set({ day: lastDay });
      showSlots();
    }
    return lastDay;
  }

  /**
   * Empties the list first: slots of another day or store must never be bookable. Shows tomorrow's if
   * today's are over, unless the worker has chosen the day.
   */
  function showSlots() {
    const { selectedStore, day } = get();
    if (!selectedStore) return;
    const isLatest = dayLoads.begin();
    set({ content: { kind: 'loading' }, selectedSlot: undefined });
    void withLoading(async () => {
      // A store fixed by the route skips findStores and selectStore, so its held shifts and
      // settings are loaded here, again for each day shown.
      if (fixedStore) await held.load();
      if (fixedStore && isLatest()) await (bookableUntil.current = applySettings(fixedStore));
      // applySettings may have shortened the range and called showSlots itself, in which case this
      // run stops.
      if (!isLatest()) return;
      const tasks = await loadDayTasks(selectedStore, day, session, isLatest);
      if (!isLatest()) return;
      if (!tasks) return set({ content: { kind: 'dayFailed' } });
      const slots = formatListOfTasksByTime(tasks, Date.now());
      // Compares the Date object, not its value: day is openedAt itself until something replaces
      // it. Tomorrow is a new object, so the move happens once and cannot loop.
      if (slots.length === 0 && day === openedAt && !get().hasChosenDay) {
        const tomorrow = addDays(openedAt, 1);
        const lastDay = await bookableUntil.current;
        if (!isLatest()) return;
        // Opened on 12 May with 0 visible days, the last day is 12 May, before 13 May, so the
        // empty today stays. It also stays if the settings failed and lastDay is undefined.
        if (lastDay && !isEarlierDay(lastDay, tomorrow)) {
          set({ day: tomorrow });
          return showSlots();
        }
      }
      set({ content: { kind: 'loaded', slots } });
      if (slots.length === 0) track('VIEW_UNAVAILABLE_SHIFT_STORE');
    });
  }

  const actions = useStable({
    /** Loads the stores or, once there is one, the day's slots. */
    load: () => (get().selectedStore ? showSlots() : void withLoading(findStores)),
    onPressStore() {
      navigation.navigate('ModalSelectStore', {
        stores: get().stores,
        onSelectOption(store: BookingStore) {
          selectStore(store);
          track('SELECT_STORE_RESERVE');
        },
      });
    },
    onSelectDay(day: Date) {
      set({ day, hasChosenDay: true, isCalendarOpen: false });
      track('SELECT_DATE_RESERVE');
      showSlots();
    },
    onPressDate() {
      set({ isCalendarOpen: true });
      track('SELECT_DATE_RESERVE');
    },
    onCloseCalendar: () => set({ isCalendarOpen: false }),
    onPressSlot(selectedSlot: SlotGroup) {
      if (refuseIfEnded(selectedSlot)) return;
      set({ selectedSlot });
      track('SELECT_RESERVE', selectedSlot);
    },
    onCloseConfirmation: () => set({ selectedSlot: undefined }),
    onConfirmBooking() {
      const slot = get().selectedSlot;
      if (!slot) return;
      // Clearing the slot first closes the confirmation, and a second press finds no slot and does
      // nothing.
      set({ selectedSlot: undefined });
      // Checked again because the slot may have ended while the confirmation was open.
      if (refuseIfEnded(slot)) return;
      const context = {
        userId: session.userId,
        held,
        track: (event: string) => track(event, slot),
      };
      // bookSlot adds a shift to the held list only after the backend answers. Two bookings side
      // by side could both pass the overlap check, so they go through runExclusive.
      void runExclusive(() => withLoading(() => bookSlot(slot, context)));
    },
  });

  useEffect(() => actions.load(), [actions]);

  return { ...state, ...actions, openedAt, heldShifts: held.shifts, isLoading };
}

export type BookingCalendar = ReturnType<typeof useBookingCalendar>;
