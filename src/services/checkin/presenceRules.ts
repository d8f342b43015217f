export type Presence = 'busy' | 'ready' | 'backToStore';

/** What the control tower was last told about the worker. */
export type LastReport = {
  state: Presence;
  /** Whether the control tower has answered that report. A refusal counts as an answer. */
  isAnswered: boolean;
  /** A task has ended since. Until that is reported, the worker counts as busy. */
  isTaskOver: boolean;
};

type Worker = {
  hasTaskOpen: boolean;
  /** By the platform's list, where a visit to a store looks like one that has not begun. */
  hasTaskInProgress: boolean;
  /** False as well for a worker who was never seen inside, or whose store has no geofence. */
  hasLeftStore: boolean;
};

/** What the control tower has to be told now. Undefined if it knows already. */
export function dueReport(
  { state, isAnswered, isTaskOver }: LastReport,
  { hasTaskOpen, hasTaskInProgress, hasLeftStore }: Worker,
): Presence | undefined {
  const unlessKnown = (next: Presence) => (isAnswered && next === state ? undefined : next);
  if (hasTaskOpen) return unlessKnown('busy');
  // A lost "ready" is not repeated then: it would bring the worker another order.
  if (hasTaskInProgress) return state === 'busy' ? unlessKnown('busy') : undefined;
  const wasReady = state === 'ready' && !isTaskOver;
  const next = wasReady || !hasLeftStore ? 'ready' : 'backToStore';
  return isTaskOver ? next : unlessKnown(next);
}
