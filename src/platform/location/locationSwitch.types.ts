/**
 * Asks the worker to switch the phone's location services on, and says whether that was done. It
 * fails where the system has no such question.
 */
export type SwitchLocationOn = () => Promise<boolean>;
