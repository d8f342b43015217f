export type Sounds = {
  beep: () => void;
  /** Loops the ringtone. Returns a function that stops it. */
  ring: () => () => void;
};
