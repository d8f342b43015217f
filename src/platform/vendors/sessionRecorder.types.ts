/**
 * Session recording, through UXCam, for workers whose settings enable it. Text inputs are masked,
 * since they hold codes, account numbers and messages.
 */
export type SessionRecorder = {
  /** Initialises the SDK. Nothing is recorded until `record`. */
  start: (key: string) => void;
  isRecording: () => boolean;
  record: () => void;
  /** Call on logout: recording may be off for the next worker. */
  stop: () => void;
  identify: (userId: string, properties: Record<string, string>) => void;
};
