import { useEffect, useState, type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { persistor, store } from './store';

/** Gives the store to everything inside, and shows it once the stored state is restored. */
export function StoreProvider({ children }: PropsWithChildren) {
  const [isRestored, setRestored] = useState(persistor.isRestored);
  useEffect(() => {
    void persistor.restored.then(() => setRestored(true));
  }, []);
  return <Provider store={store}>{isRestored ? children : null}</Provider>;
}
