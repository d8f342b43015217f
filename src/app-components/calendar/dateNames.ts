import { type ComponentStringKey } from '@/locales';
import { componentTheme } from '../theme';

const months = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const satisfies readonly ComponentStringKey[];

const weekdays = [
  'sunday',
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
] as const satisfies readonly ComponentStringKey[];

// Read on every render, so that they follow the language.
export const monthNames = () => months.map((key) => componentTheme.string[key]);
export const weekdayNames = () => weekdays.map((key) => componentTheme.string[key]);
