import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useLiveState } from '@/lib/useLiveState';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';
import {
  formatListOfTasksByTime,
  isEarlierDay,
  lastBookableDay,
  type SlotGroup,
} from '../shiftRules';
import { useLoadingView } from '../useLoadingView';
import { type BookingStore, loadDayTasks, loadSettings, loadStores } from './bookingApi';
import { bookSlot } from './bookSlot';
import { useHeldShifts } from './useHeldShifts';

type Content =
  | { kind: 'noStore' | 'storesFailed' | 'loading' | 'dayFailed' }
  | { kind: 'loaded'; slots: readonly SlotGroup[] };

type State = {
  /** The nearby stores that offer shifts. */
  stores: readonly BookingStore[];
  selectedStore?: BookingStore;
  day: Date;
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
    lastDay: openedAt,
    content: { kind: 'noStore' },
    isCalendarOpen: false,
  });
  const held = useHeldShifts(openedAt);
  const { isLoading, withLoading } = useLoadingView();
  const { runExclusive } = useExclusive();
  const storeLoads = useLatestRequest();
  const settingsLoads = useLatestRequest();
  const dayLoads = useLatestRequest();

  function track(event: string, slot?: SlotGroup) {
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
    if (stores) await held.load();
    if (!isLatest()) return;
    if (!stores) return set({ content: { kind: 'storesFailed' } });
    set({ stores });
    const preselected = stores.find(({ store }) => store.id === storeId);
    if (preselected) selectStore(preselected);
    else if (navigation.isFocused()) actions.onPressStore();
  }

  function selectStore(selectedStore: BookingStore) {
    set({ selectedStore });
    void applySettings(selectedStore);
    showSlots();
  }

  async function applySettings(store: BookingStore) {
    const settings = await loadSettings(store, session, settingsLoads.begin());
    if (!settings) return;
    const lastDay = lastBookableDay(openedAt, settings.calendar_days_visible);
    set({ lastDay, warning: settings.messages?.[strings.language] });
    if (!isEarlierDay(lastDay, get().day)) return;
    set({ day: lastDay });
    showSlots();
  }

  /** Empties the list first: slots of another day or store must never be bookable. */
  function showSlots() {
    const { selectedStore, day } = get();
    if (!selectedStore) return;
    const isLatest = dayLoads.begin();
    set({ content: { kind: 'loading' }, selectedSlot: undefined });
    void withLoading(async () => {
      if (fixedStore) await held.load();
      if (fixedStore && isLatest()) await applySettings(fixedStore);
      if (!isLatest()) return;
      const tasks = await loadDayTasks(selectedStore, day, session, isLatest);
      if (!isLatest()) return;
      if (!tasks) return set({ content: { kind: 'dayFailed' } });
      const slots = formatListOfTasksByTime(tasks, openedAt.getTime());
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
      set({ day, isCalendarOpen: false });
      track('SELECT_DATE_RESERVE');
      showSlots();
    },
    onPressDate() {
      set({ isCalendarOpen: true });
      track('SELECT_DATE_RESERVE');
    },
    onCloseCalendar: () => set({ isCalendarOpen: false }),
    onPressSlot(selectedSlot: SlotGroup) {
      set({ selectedSlot });
      track('SELECT_RESERVE', selectedSlot);
    },
    onCloseConfirmation: () => set({ selectedSlot: undefined }),
    onConfirmBooking() {
      const slot = get().selectedSlot;
      if (!slot) return;
      set({ selectedSlot: undefined });
      const context = {
        userId: session.userId,
        held,
        track: (event: string) => track(event, slot),
      };
      void runExclusive(() => withLoading(() => bookSlot(slot, context)));
    },
  });

  useEffect(() => actions.load(), [actions]);

  return { ...state, ...actions, openedAt, heldShifts: held.shifts, isLoading };
}

export type BookingCalendar = ReturnType<typeof useBookingCalendar>;
