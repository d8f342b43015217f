import { reloadAppAsync } from 'expo';
import { reloadWith } from './reload';

/** Reloads the JS bundle. If the app has been closed, there is nothing to reload. */
export const restartApp = (): void => void reloadWith(reloadAppAsync).catch(() => {});
