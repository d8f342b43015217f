/** How the screens of picking look at an order's products through the progress of its tasks. */
export * from './pickingLists';
export * from './pickingReports';
