import { settings } from '@/platform/settings';
import { persistor, store } from './store';
import { actions, selectors } from './storeIndex';

const handle = { store, persistor, actions, selectors };
export type DevHandle = typeof handle;

/** Exposes the store to the browser console and e2e tests, in development builds only. */
if (settings.devTools) Object.assign(globalThis, { dovra: handle });
