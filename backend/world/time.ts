export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The API formats UTC times without a zone suffix. */
export const utc = (time: number) => new Date(time).toISOString().slice(0, 19);

/** Shift slots are in local time, with a space between date and time. */
export function localSlot(midnight: Date, hours: number): string {
  const pad = (value: number) => String(value).padStart(2, '0');
  const date = [midnight.getFullYear(), pad(midnight.getMonth() + 1), pad(midnight.getDate())];
  return `${date.join('-')} ${pad(hours)}:00:00`;
}
