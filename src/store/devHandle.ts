import { settings } from '@/platform/settings';
import { persistor, store } from './store';
import { actions, selectors } from './storeIndex';

const handle = { store, persistor, actions, selectors };
export type DevHandle = typeof handle;

/** Developers and journeys reach the state from the browser's console. Releases have no handle. */
if (settings.devTools) Object.assign(globalThis, { dovra: handle });
