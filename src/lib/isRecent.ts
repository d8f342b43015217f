/**
 * Whether `time` was less than `ms` ago. A time far in the future is not recent either: the device
 * clock was set back since, and a cool-down must not last until it has caught up.
 */
export const isRecent = (time: number, ms: number, now = Date.now()): boolean =>
  Math.abs(now - time) < ms;
