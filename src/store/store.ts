import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { appState } from '@/platform/lifecycle/appState';
import { beforeRestart } from '@/platform/lifecycle/lastWrites';
import { settings } from '@/platform/settings';
import { asyncStore } from '@/platform/storage/asyncStore';
import { createPersistence, withRehydration } from './persistence';
import { reducers } from './reducers';

const persistence = createPersistence(asyncStore, () => appState.current() === 'background');

const reducer = withRehydration(combineReducers(reducers));

export const store = configureStore({
  reducer,
  // Redux Toolkit's dev checks traverse the whole state on every action.
  middleware: (defaults) =>
    defaults({ immutableCheck: false, serializableCheck: false }).concat(persistence.middleware),
  devTools: settings.devTools,
});

export type AppDispatch = typeof store.dispatch;

export const persistor = persistence.start(store);
export const storeReady = persistor.restored;

beforeRestart(persistor.flush);
appState.watch((state) => {
  if (state !== 'active') void persistor.flush();
});
