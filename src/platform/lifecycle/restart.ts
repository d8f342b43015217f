import { reloadAppAsync } from 'expo';
import { lastWrites } from './lastWrites';
import { restartMark } from './restartMark';

/** Reloads the JS bundle once pending writes have finished. */
export const restartApp = (): void =>
  void lastWrites().then(() => {
    restartMark.set();
    // Rejects if the app has been closed, in which case there is nothing to reload.
    return reloadAppAsync().catch(restartMark.remove);
  });
