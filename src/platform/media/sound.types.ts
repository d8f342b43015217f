export type Sounds = {
  beep: () => void;
  /** Rings until the answer is called. */
  ring: () => () => void;
};
