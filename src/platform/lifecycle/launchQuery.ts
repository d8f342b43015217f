/** Only the browser has a query string. */
export const launchQuery = (): string => '';
