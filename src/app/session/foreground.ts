import { isRecent } from '@/lib/isRecent';

/** AppState changes reopen a task at most once in this interval. */
const THROTTLE_MS = 60_000;

type ForegroundState = { previous: string; handledAt: number };

/** The effects of an AppState change, and the state to pass to the next call. */
export function reduceAppState(
  { previous, handledAt }: ForegroundState,
  next: string,
  now: number,
  isOnOrdersList: boolean,
) {
  const hasReturned = ['inactive', 'background'].includes(previous) && next === 'active';
  // Workers use this list alongside a call or another app, so do not navigate away from it.
  const isDue =
    !isRecent(handledAt, THROTTLE_MS, now) && !(previous === 'inactive' && isOnOrdersList);
  return {
    hasReturned,
    reopensTask: isDue && hasReturned,
    state: { previous: next, handledAt: isDue ? now : handledAt },
  };
}
