import { reloadAppAsync } from 'expo';
import { lastWrites } from './lastWrites';
import { restartMark } from './restartMark';

/** The whole script starts anew, once what waits to be stored is stored. */
export const restartApp = (): void =>
  void lastWrites().then(() => {
    restartMark.set();
    // The system refuses when the app was closed: then there is nothing to start anew.
    return reloadAppAsync().catch(restartMark.remove);
  });
