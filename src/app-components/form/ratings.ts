/*
 * Defines the values a rating can take and, for each, the icon, text and bar fill that present it.
 */
import { componentTheme } from '../theme';

export const RATING_VALUE = {
  Bad: 'BAD',
  Fair: 'FAIR',
  Ok: 'OK',
  VeryGood: 'VERY_GOOD',
  Excellent: 'EXCELLENT',
} as const;
/**
 * Derived from the object's literal values, so a new entry there widens this type; `ratings` needs
 * its own row, which the compiler does not demand.
 */
export type Rating = (typeof RATING_VALUE)[keyof typeof RATING_VALUE];

const { icon } = componentTheme.image;

/** From left to right. `share` is the filled fraction of the bar. */
export const ratings = [
  { value: RATING_VALUE.Bad, icon: icon.Bad, text: 'bad', share: 0.05 },
  { value: RATING_VALUE.Fair, icon: icon.Fair, text: 'fair', share: 0.33 },
  { value: RATING_VALUE.Ok, icon: icon.Ok, text: 'okRating', share: 0.55 },
  { value: RATING_VALUE.VeryGood, icon: icon.VeryGood, text: 'veryGood', share: 0.77 },
  { value: RATING_VALUE.Excellent, icon: icon.Excellent, text: 'excellent', share: 1 },
] as const;
