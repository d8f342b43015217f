/** What follows "#" in the page's address. */
export const openedPart = (): string => window.location.hash.slice(1);
