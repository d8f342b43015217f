/** A tiny observable store outside React, so that sockets and timers read the current state. */
export function createLiveState<State extends object>(initial: State) {
  const listeners = new Set<() => void>();
  let state = initial;

  const replace = (next: State): void => {
    state = next;
    listeners.forEach((listener) => listener());
  };
  return {
    get: () => state,
    /** A shallow merge. */
    set: (changes: Partial<State>) => replace({ ...state, ...changes }),
    replace,
    /** Returns an unsubscribe function. */
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
