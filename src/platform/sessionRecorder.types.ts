/** Records what happens on the screen, for workers whose settings ask for it. */
export type SessionRecorder = {
  /** Makes the recorder ready; nothing is recorded until `record`. */
  start: (key: string) => void;
  isRecording: () => boolean;
  record: () => void;
  identify: (userId: string, properties: Record<string, string>) => void;
};
