export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The services write UTC times without a zone. */
export const utc = (time: number) => new Date(time).toISOString().slice(0, 19);

/** Shift slots are local times with a blank between day and time. */
export function localSlot(midnight: Date, hours: number): string {
  const pad = (value: number) => String(value).padStart(2, '0');
  const date = [midnight.getFullYear(), pad(midnight.getMonth() + 1), pad(midnight.getDate())];
  return `${date.join('-')} ${pad(hours)}:00:00`;
}
