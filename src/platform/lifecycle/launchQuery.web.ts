/** The page's query string, without the "?". */
export const launchQuery = (): string => window.location.search.slice(1);
