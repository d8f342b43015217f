/** Helpers that combine an order's products with its picking progress. */
export * from './pickingLists';
export * from './pickingReports';
