import dayjs from 'dayjs';
import { type Quest } from '@/model/Quest';
import { slotDate } from '@/services/format/formatters';

const startOf = ({ reservationInfo }: Quest) => slotDate(reservationInfo?.slotStartTime).getTime();
const endOf = ({ reservationInfo }: Quest) => slotDate(reservationInfo?.slotEndTime).getTime();

const byStart = (a: Quest, b: Quest) => startOf(a) - startOf(b);

export const hasEnded = (shift: Quest, now = Date.now()): boolean => endOf(shift) < now;

export const hasSlot = (shift: Quest | null): boolean =>
  !!shift?.reservationInfo?.slotStartTime && !!shift.reservationInfo.slotEndTime;

/** A shift is upcoming until it ends. Both lists start with the shift nearest to the present. */
export const splitShifts = (shifts: readonly Quest[], now: number) => ({
  upcoming: shifts.filter((shift) => endOf(shift) > now).sort(byStart),
  previous: shifts.filter((shift) => endOf(shift) <= now).sort((a, b) => byStart(b, a)),
});

/** The places of one slot: tasks with the same start and end, in the backend's order. */
export type SlotGroup = [Quest, ...Quest[]];

export const slotKey = ({ reservationInfo: slot }: Quest) =>
  `${slot?.slotStartTime}/${slot?.slotEndTime}`;

/** Groups a day's tasks into its slots, earliest first, without those that have ended. */
export function formatListOfTasksByTime(tasks: readonly Quest[], now: number): SlotGroup[] {
  const groups = new Map<string, SlotGroup>();
  for (const task of tasks) {
    if (!hasSlot(task) || hasEnded(task, now)) continue;
    const group = groups.get(slotKey(task));
    if (group) group.push(task);
    else groups.set(slotKey(task), [task]);
  }
  return [...groups.values()].sort(([a], [b]) => byStart(a, b));
}

export const isReservedByUser = ([slot]: SlotGroup, held: readonly Quest[]): boolean =>
  held.some((shift) => slotKey(shift) === slotKey(slot) && shift.store?.id === slot.store?.id);

/** Across all stores. Slots that only touch do not overlap. */
export const isSlotOverlapping = ([slot]: SlotGroup, held: readonly Quest[]): boolean =>
  held.some((shift) => startOf(slot) < endOf(shift) && startOf(shift) < endOf(slot));

const DEFAULT_DAYS_VISIBLE = 3;

export const addDays = (day: Date, count: number): Date => dayjs(day).add(count, 'day').toDate();

export const lastBookableDay = (openedAt: Date, daysVisible?: number | null): Date =>
  addDays(openedAt, daysVisible ?? DEFAULT_DAYS_VISIBLE);

/** Compares whole local dates, whatever the time of day. */
export const isEarlierDay = (day: Date, other: Date): boolean => dayjs(day).isBefore(other, 'day');

export const localDate = (day: Date): string => dayjs(day).format('YYYY-MM-DD');
