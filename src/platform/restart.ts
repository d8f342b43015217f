import { reloadAppAsync } from 'expo';
import { lastWrites } from '@/platform/lastWrites';

/** The whole script starts anew, once what waits to be stored is stored. */
export const restartApp = (): void => void lastWrites().then(() => reloadAppAsync());
