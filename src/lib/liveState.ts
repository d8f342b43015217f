/**
 * State outside the screens, so that sockets, timers and late answers always read the latest. It
 * tells those who watch it whenever it has changed.
 */
export function createLiveState<State extends object>(initial: State) {
  const listeners = new Set<() => void>();
  let state = initial;

  const replace = (next: State): void => {
    state = next;
    listeners.forEach((listener) => listener());
  };
  return {
    get: () => state,
    /** Members that are not named keep their values. */
    set: (changes: Partial<State>) => replace({ ...state, ...changes }),
    replace,
    /** The answer ends the subscription. */
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
