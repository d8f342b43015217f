import { isRecent } from '@/lib/isRecent';

/** AppState changes reopen a task at most once in this interval. */
const THROTTLE_MS = 60_000;

type ForegroundState = { previous: string; handledAt: number };

/** The effects of an AppState change, and the state to pass to the next call. */
export function reduceAppState(
  { previous, handledAt }: ForegroundState,
  next: string,
  now: number,
) {
  const hasReturned = ['inactive', 'background'].includes(previous) && next === 'active';
  const isDue = !isRecent(handledAt, THROTTLE_MS, now);
  return {
    hasReturned,
    reopensTask: isDue && hasReturned,
    state: { previous: next, handledAt: isDue ? now : handledAt },
  };
}
