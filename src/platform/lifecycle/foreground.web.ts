/** A hidden tab can render normally. */
export const useHasBeenForegrounded = (): boolean => true;
