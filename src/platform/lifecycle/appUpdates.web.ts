import { type AppUpdates } from './appUpdates.types';

/** A page load always fetches the latest bundle. */
export const appUpdates: AppUpdates = {
  sync: async ({ onStatus }) => onStatus('upToDate'),
  runningLabel: () => '',
};
