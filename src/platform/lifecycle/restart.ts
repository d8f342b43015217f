import { reloadAppAsync } from 'expo';
import { pause } from '@/lib/pause';
import { cancelReload, reloadWith } from './reload';

/** If the app still runs by then, it is not going to reload. */
const RELOAD_TIMEOUT_MS = 10_000;

/**
 * Reloads the JS bundle. If the app has been closed, there is nothing to reload. `onFailure` is
 * called if no reload came.
 */
export const restartApp = (onFailure = () => {}): void =>
  void reloadWith(reloadAppAsync)
    .then(() => pause(RELOAD_TIMEOUT_MS))
    .then(cancelReload)
    .then(onFailure, onFailure);
