import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { AppState } from 'react-native';
import { asyncStore } from '@/platform/asyncStore';
import { settings } from '@/platform/settings';
import { createPersistence, restorable } from './persistence';
import { reducers } from './reducers';

const persistence = createPersistence(asyncStore, () => AppState.currentState === 'background');

export const store = configureStore({
  reducer: restorable(combineReducers(reducers)),
  // The toolkit's checks walk through the whole state at every action.
  middleware: (defaults) =>
    defaults({ immutableCheck: false, serializableCheck: false }).concat(persistence.middleware),
  devTools: settings.devTools,
});

export type AppDispatch = typeof store.dispatch;

export const persistor = persistence.start(store);
export const storeReady = persistor.restored;

AppState.addEventListener('change', (state) => {
  if (state !== 'active') void persistor.flush();
});
