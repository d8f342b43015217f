import { type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from './store';

/** Does not wait for rehydration: await `storeReady` before rendering persisted state. */
export const StoreProvider = ({ children }: PropsWithChildren) => (
  <Provider store={store}>{children}</Provider>
);
