/** An answer to changes of the app's state is given at most once in this time. */
const PAUSE_MS = 60_000;

export type ForegroundMemory = { previous: string; answeredAt: number };

/** What a change of the app's state leads to, and what to remember for the next one. */
export function onAppState(
  { previous, answeredAt }: ForegroundMemory,
  next: string,
  now: number,
  isOnOrdersList: boolean,
) {
  const hasReturned = ['inactive', 'background'].includes(previous) && next === 'active';
  // The client's orders are worked on beside a call or another app: nobody is sent elsewhere.
  const isDue = now - answeredAt >= PAUSE_MS && !(previous === 'inactive' && isOnOrdersList);
  return {
    hasReturned,
    reopensTask: isDue && hasReturned,
    memory: { previous: next, answeredAt: isDue ? now : answeredAt },
  };
}
