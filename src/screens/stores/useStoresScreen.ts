import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { appState } from '@/platform/lifecycle/appState';
import { preloadMap } from '@/platform/map/map';
import { onAppEvent } from '@/services/events';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { usePosition } from './usePosition';
import { useStores } from './useStores';
import { useStoreSelection } from './useStoreSelection';

export type StoresScreenProps = ScreenProps<'StoresScreen'>;

/** When the stores are looked for, and who is sent on to a store at once. */
export function useStoresScreen({ navigation, route }: StoresScreenProps) {
  const { userId, updateStoresVisibility } = useSession();
  const stores = useStores();
  const { retrieveStores } = stores;
  const position = usePosition(stores);
  const selection = useStoreSelection(navigation, stores.get);
  const isFocused = useIsFocused();
  /** Until it is known, nothing is drawn: a worker who is checked in never sees the map. */
  const [isReady, setReady] = useState(false);
  const wasLeft = useRef(false);

  const actions = useStable({
    async start() {
      // The last moment of a session that ends is no start.
      if (!userId) return;
      preloadMap();
      if (await selection.checkUserStatus()) return;
      setReady(true);
      // Where the worker was last is mostly where the worker is, and a position takes its time.
      void stores.retrieveStores();
      await selection.mayBeShowCheckoutWarning();
      await position.checkPermissions();
    },
    async onFocus() {
      if (route.params?.userCheckedIn && (await selection.checkUserStatus())) return;
      await position.recheckAccess();
      await stores.retrieveStores();
    },
    async onForeground() {
      updateStoresVisibility('MAP');
      // The next focus does the rest.
      if (isFocused) await actions.onFocus();
    },
  });

  useEffect(() => void actions.start(), [userId, actions]);

  useEffect(() => {
    if (isFocused && wasLeft.current) void actions.onFocus();
    wasLeft.current = !isFocused;
  }, [isFocused, actions]);

  useEffect(() => {
    let last = appState.current();
    const endWatch = appState.watch((next) => {
      if (next === 'active' && last !== 'active') void actions.onForeground();
      last = next;
    });
    const endFilters = onAppEvent('filtersChanged', () => void retrieveStores());
    return () => {
      endWatch();
      endFilters();
    };
  }, [actions, retrieveStores]);

  return { stores, position, selection, isFocused, isReady };
}
