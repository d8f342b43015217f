/** Null while unknown. */
export type Reachable = boolean | null;

export type Network = {
  /**
   * Calls `listener` with the current state and on every change. Returns an unsubscribe function.
   */
  watch: (listener: (reachable: Reachable) => void) => () => void;
};
