import * as Updates from 'expo-updates';
import { type AppUpdates, type UpdateListeners } from './appUpdates.types';
import { reloadWith } from './reload';

const LABEL_LENGTH = 8;

let isSyncing = false;

async function download(onProgress: UpdateListeners['onProgress']) {
  const subscription = Updates.addUpdatesStateChangeListener(({ context }) => {
    if (context.isDownloading) onProgress(context.downloadProgress);
  });
  try {
    return await Updates.fetchUpdateAsync();
  } finally {
    subscription.remove();
  }
}

async function install({ onStatus, onProgress, mayRestart }: UpdateListeners) {
  onStatus('checking');
  const check = await Updates.checkForUpdateAsync();
  if (!check.isAvailable && !check.isRollBackToEmbedded) return onStatus('upToDate');

  onStatus('downloading');
  const update = await download(onProgress);
  if (!update.isNew && !update.isRollBackToEmbedded) return onStatus('upToDate');

  // The app starts with it next time.
  if (!mayRestart()) return onStatus('upToDate');

  onStatus('installing');
  await reloadWith(Updates.reloadAsync);
  onStatus('installed');
}

/** The channel and the code signing are build settings; see `app.config.ts`. */
export const appUpdates: AppUpdates = {
  async sync(listeners) {
    if (!Updates.isEnabled) return listeners.onStatus('upToDate');
    if (isSyncing) return listeners.onStatus('alreadySyncing');
    isSyncing = true;
    try {
      await install(listeners);
    } catch {
      listeners.onStatus('failed');
    } finally {
      isSyncing = false;
    }
  },
  runningLabel: () =>
    Updates.isEnabled && !Updates.isEmbeddedLaunch
      ? (Updates.updateId ?? '').slice(0, LABEL_LENGTH)
      : '',
};
