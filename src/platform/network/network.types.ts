/** Null while the device cannot tell. */
export type Reachable = boolean | null;

export type Network = {
  /** Tells the present state once, then every change. The answer ends the subscription. */
  watch: (listener: (reachable: Reachable) => void) => () => void;
};
