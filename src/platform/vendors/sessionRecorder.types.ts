/**
 * Records what happens on the screen, for workers whose settings ask for it. What is typed is
 * hidden: codes, account numbers, messages.
 */
export type SessionRecorder = {
  /** Makes the recorder ready; nothing is recorded until `record`. */
  start: (key: string) => void;
  isRecording: () => boolean;
  record: () => void;
  /** The next worker on this phone may not want to be recorded. */
  stop: () => void;
  identify: (userId: string, properties: Record<string, string>) => void;
};
