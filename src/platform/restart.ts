import { reloadAppAsync } from 'expo';

/** The whole script starts anew; what is not stored is gone. */
export const restartApp = (): void => void reloadAppAsync();
