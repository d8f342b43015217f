/** An answer to changes of the app's state is given at most once in this time. */
const THROTTLE_MS = 60_000;

export type ForegroundState = { previous: string; handledAt: number };

/** What a change of the app's state leads to, and what to remember for the next one. */
export function reduceAppState(
  { previous, handledAt }: ForegroundState,
  next: string,
  now: number,
  isOnOrdersList: boolean,
) {
  const hasReturned = ['inactive', 'background'].includes(previous) && next === 'active';
  // The client's orders are worked on beside a call or another app: nobody is sent elsewhere.
  const isDue = now - handledAt >= THROTTLE_MS && !(previous === 'inactive' && isOnOrdersList);
  return {
    hasReturned,
    reopensTask: isDue && hasReturned,
    state: { previous: next, handledAt: isDue ? now : handledAt },
  };
}
