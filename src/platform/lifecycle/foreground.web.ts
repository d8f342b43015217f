/** A page may be drawn before anybody looks at it. */
export const useHasBeenForegrounded = (): boolean => true;
