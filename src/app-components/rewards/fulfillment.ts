import { type ComponentStringKey, componentStrings } from '@/locales';
import { type Wire } from '@/model/wire';

export type WeekDayFulfillment = Wire<{
  /** "mon" to "sun". */
  weekday: string;
  date: string;
  completedTasks: number;
  unfulfilledTasks: number;
  totalTasks: number;
}>;

export type RankLevel = Wire<{
  rewardLevel: string;
  reservationsAvailable: number;
  requirements: string;
  /** A footnote to the requirements. */
  compliance: string;
}>;

/** The full height of a bar, in rem. */
export const barHeight = 160;

export const getRate = (fulfilled: number, total: number) => (fulfilled * 100) / total;

export const getHeight = (fullHeight: number, rate: number) => (fullHeight * rate) / 100;

/** Red covers all that is not fulfilled, pending tasks included. Null for a day without tasks. */
export function segmentHeights({ completedTasks, totalTasks }: WeekDayFulfillment) {
  if (!totalTasks) return null;
  const green = getHeight(barHeight, getRate(completedTasks ?? 0, totalTasks));
  return { green, red: barHeight - green };
}

const dayNames = new Map<unknown, ComponentStringKey>([
  ['mon', 'monday'],
  ['tue', 'tuesday'],
  ['wed', 'wednesday'],
  ['thu', 'thursday'],
  ['fri', 'friday'],
  ['sat', 'saturday'],
  ['sun', 'sunday'],
]);

export const getInitial = (text: string) => text.charAt(0);

export function getDay(weekday: string | null | undefined): string {
  const key = dayNames.get(weekday);
  return key ? getInitial(componentStrings[key]) : '';
}
