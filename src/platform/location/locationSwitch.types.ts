/**
 * Prompts the worker to turn location services on, and resolves to whether they did. Rejects on
 * platforms without such a prompt.
 */
export type SwitchLocationOn = () => Promise<boolean>;
