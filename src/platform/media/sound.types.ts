export type Sounds = {
  beep: () => void;
  /**
   * Loops the ringtone; on phones it plays only once in the background. Returns a function that stops
   * it.
   */
  ring: () => () => void;
};
