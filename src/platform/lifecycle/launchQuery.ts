/** An app on a phone is opened whole. */
export const launchQuery = (): string => '';
