/*
 * Lets the worker pick a store and a day and reserve one of the shift slots offered there. State
 * and actions come from `useBookingCalendar`; the components here receive that one `calendar`
 * object and only draw it. Pressing a slot selects it, which mounts the confirmation, and
 * confirming hands control back to the hook. The outer component gives the calendar a new key when
 * the screen is opened again, so that no state survives from the previous opening.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { QoCalendar } from '@/app-components/calendar/QoCalendar';
import { Icon } from '@/app-components/Icon';
import { type CardSections } from '@/app-components/list/card.types';
import { QoCard } from '@/app-components/list/QoCard';
import { Loading } from '@/components/Loading';
import { LoadingArea } from '@/components/LoadingArea';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { storeTitle } from '@/services/format/formatters';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { dateFormat, getSlotTimeString } from '@/utils';
import { addDays, isEarlierDay, isReservedByUser, slotKey, type SlotGroup } from '../shiftRules';
import { bookedTag, CalendarNotice, LoadFailed, Page } from '../views';
import { BookingConfirmation } from './BookingConfirmation';
import { type BookingCalendar, useBookingCalendar } from './useBookingCalendar';

const ids = testids.bookReservationsScreen;

type Props = { calendar: BookingCalendar };

/** A store's shift slots, day by day. */
export function BookReservationsScreen(props: ScreenProps<'BookReservationsScreen'>) {
  // A store's task list can reopen the calendar while it is still on the stack: start afresh then,
  // also for the same store, as the worker may have chosen another one since.
  const { params } = props.route;
  const [opened, setOpened] = useState({ params, count: 0 });
  // Parameters are compared by identity, so a new object counts as a new opening even if it names
  // the same store. Setting state during rendering makes React render again at once, before the
  // old calendar is drawn with the new parameters. In that second pass the objects match, so it
  // does not loop; the count goes from 0 to 1 and the changed key remounts the calendar.
  if (opened.params !== params) setOpened({ params, count: opened.count + 1 });
  return <Calendar key={opened.count} {...props} />;
}

function Calendar(props: ScreenProps<'BookReservationsScreen'>) {
  const calendar = useBookingCalendar(props);
  const { selectedStore, selectedSlot } = calendar;
  // The confirmation exists only while a slot is selected. It takes its times from the first place
  // of the group, so a selected group must not be empty. A warning from the calendar replaces the
  // general text about cancelling. The loading view comes last, which puts it on top of its
  // siblings.
  return (
    <Page>
      <StoreRow calendar={calendar} />
      <DateRow calendar={calendar} />
      <View style={styles.content}>
        <Slots calendar={calendar} />
      </View>
      <QoCalendar
        type="picker"
        visible={calendar.isCalendarOpen}
        value={{ date: calendar.day }}
        minDate={new Date()}
        maxDate={calendar.lastDay}
        onConfirm={({ date }) => calendar.onSelectDay(date)}
        onPressClose={calendar.onCloseCalendar}
        testID={ids.datePicker}
      />
      {selectedSlot ? (
        <BookingConfirmation
          storeName={selectedStore?.store.name ?? ''}
          timeSpan={getSlotTimeString(selectedSlot[0].reservationInfo)}
          warning={calendar.warning ?? strings.cancelBookingWarning}
          onConfirm={calendar.onConfirmBooking}
          onClose={calendar.onCloseConfirmation}
        />
      ) : null}
      {calendar.isLoading ? <Loading /> : null}
    </Page>
  );
}

/**
 * The same text serves twice: as the heading while no store is chosen, and as a small caption
 * above the store's name afterwards. The row can be pressed in both cases.
 */
function StoreRow({ calendar: { selectedStore, onPressStore } }: Props) {
  return (
    <Pressable
      role="button"
      onPress={onPressStore}
      style={styles.store}
      testID={ids.selectStoreButton}
    >
      {selectedStore ? <QoText type="body3">{strings.selectStore}</QoText> : null}
      <View style={styles.storeName}>
        <QoText type="heading4" color={color.neutral.x700} style={styles.shrink}>
          {selectedStore ? storeTitle(selectedStore.store) : strings.selectStore}
        </QoText>
        <Icon name={icons.chevronDown} color={color.neutral.x700} />
      </View>
    </Pressable>
  );
}

function DateRow({ calendar: { day, openedAt, lastDay, onSelectDay, onPressDate } }: Props) {
  // `step` decides direction, label, icon and test id together, so the two arrows cannot drift
  // apart. The new day is counted from the day shown, not from today.
  const arrow = (step: 1 | -1, disabled: boolean) => (
    <Pressable
      role="button"
      aria-label={step > 0 ? strings.nextDay : strings.previousDay}
      disabled={disabled}
      onPress={() => onSelectDay(addDays(day, step))}
      style={styles.arrow}
      testID={step > 0 ? ids.increaseDateButton : ids.decreseDateButton}
    >
      <Icon
        name={step > 0 ? icons.chevronRight : icons.chevronLeft}
        size={32}
        color={disabled ? color.neutral.x300 : color.neutral.x500}
      />
    </Pressable>
  );
  // Back is possible only while the day lies after `openedAt`, forward only while it lies before
  // `lastDay`. Opened on Monday with Wednesday as the last day, Monday disables the left arrow,
  // Tuesday neither, and Wednesday the right one. When both days are the same, both arrows are
  // disabled.
  return (
    <View style={styles.dates}>
      {arrow(-1, !isEarlierDay(openedAt, day))}
      <Pressable
        role="button"
        onPress={onPressDate}
        style={styles.date}
        testID={ids.selectDateButton}
      >
        <QoText isCentred type="heading6" color={color.neutral.x700}>
          {dateFormat(day)}
        </QoText>
      </Pressable>
      {arrow(1, !isEarlierDay(day, lastDay))}
    </View>
  );
}

/**
 * The order of the checks matters: `slots` is read only once the content is known to be loaded. A
 * kind that is not named here is shown as a failed load with a retry, so a new kind needs its own
 * line before that one. An empty list is a normal result and gets a notice instead.
 */
function Slots({ calendar: { content, heldShifts, onPressSlot, load } }: Props) {
  if (content.kind === 'noStore') return null;
  if (content.kind === 'loading') return <LoadingArea />;
  if (content.kind !== 'loaded') return <LoadFailed onRetry={load} />;
  if (content.slots.length === 0) {
    return (
      <CalendarNotice
        picture={image.img.NoReservationCalendar}
        title={strings.noReservationsAvailable}
        text={strings.bookInAdvance}
      />
    );
  }

  // `position` serves only for the test id. It counts all cards of the day, including those
  // already reserved, so the first free slot is not necessarily `scheduled-0`.
  const bookable = (slot: SlotGroup, position: number): CardSections => ({
    helpText: {
      icon: icons.information,
      text: strings.slotInformativeMessage,
      variant: 'informative',
    },
    buttons: [
      {
        type: 'secondary',
        label: strings.reserve,
        // Passes on the whole group of places, not just the first, which is the only one the card
        // itself shows.
        onPress: () => onPressSlot(slot),
        testID: ids.bookReservationButton(`scheduled-${position}`),
      },
    ],
  });
  // Each card stands for a group, and the group's first place supplies its key and times. If the
  // worker already holds a place in it, the card gets a tag and no button, so the slot cannot be
  // chosen a second time from here.
  return (
    <ScrollView contentContainerStyle={styles.slots}>
      {content.slots.map((slot, position) => (
        <QoCard
          key={slotKey(slot[0])}
          title={{ iconStart: 'clock-outline', title: getSlotTimeString(slot[0].reservationInfo) }}
          {...(isReservedByUser(slot, heldShifts)
            ? { tags: [bookedTag()] }
            : bookable(slot, position))}
        />
      ))}
    </ScrollView>
  );
}

/**
 * `shrink` lets a long store name wrap within the row. React Native does not shrink items by
 * default, so without it the name could push the chevron off the screen.
 */
const styles = StyleSheet.create({
  store: { minHeight: 68, justifyContent: 'center', paddingHorizontal: 16, paddingVertical: 12 },
  storeName: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrink: { flexShrink: 1 },
  dates: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: color.neutral.x300 },
  arrow: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  date: { flex: 1, justifyContent: 'center' },
  content: { flex: 1, backgroundColor: color.neutral.x200 },
  slots: { paddingVertical: 8 },
});
