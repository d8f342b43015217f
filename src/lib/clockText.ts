export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A countdown as "mm:ss". Never negative. */
export function minutesAndSeconds(remainingMs: number): string {
  const seconds = Math.max(0, Math.trunc(remainingMs / 1000));
  return `${twoDigits(Math.trunc(seconds / 60))}:${twoDigits(seconds % 60)}`;
}
