/** What follows "?" in the page's address. */
export const openedPart = (): string => window.location.search.slice(1);
