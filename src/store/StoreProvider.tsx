import { type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from './store';

/** Whoever draws something of the stored state waits for `storeReady` first. */
export const StoreProvider = ({ children }: PropsWithChildren) => (
  <Provider store={store}>{children}</Provider>
);
