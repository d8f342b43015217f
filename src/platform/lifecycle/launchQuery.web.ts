/** What follows "?" in the page's address. */
export const launchQuery = (): string => window.location.search.slice(1);
