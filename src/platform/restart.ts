import { reloadAppAsync } from 'expo';
import { lastWrites } from '@/platform/lastWrites';
import { restartMark } from '@/platform/restartMark';

/** The whole script starts anew, once what waits to be stored is stored. */
export const restartApp = (): void =>
  void lastWrites().then(() => {
    restartMark.set();
    // The system refuses when the app was closed: then there is nothing to start anew.
    return reloadAppAsync().catch(restartMark.remove);
  });
