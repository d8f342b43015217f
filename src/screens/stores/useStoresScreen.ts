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

/** Long enough for a trip to another district. */
const LONG_ABSENCE_MS = 60_000;

export type StoresScreenProps = ScreenProps<'StoresScreen'>;

/**
 * Reloads the stores on mount, focus, foreground and filter changes, and redirects checked-in
 * workers.
 */
export function useStoresScreen({ navigation, route }: StoresScreenProps) {
  const { userId, updateStoresVisibility } = useSession();
  const stores = useStores();
  const { retrieveStores } = stores;
  const position = usePosition(stores);
  const selection = useStoreSelection(navigation, stores.get);
  const isFocused = useIsFocused();
  /** False until the check-in is read, so that a checked-in worker never sees the map flash. */
  const [isReady, setReady] = useState(false);
  const wasBlurred = useRef(false);
  /** When the worker left the app or this screen. */
  const leftAt = useRef(0);

  const actions = useStable({
    async start() {
      // `userId` is cleared during logout, before the screen unmounts.
      if (!userId) return;
      preloadMap();
      if (await selection.checkUserStatus()) return;
      setReady(true);
      // Search the last known region first: a GPS fix is slow and usually close to it.
      void stores.retrieveStores();
      await selection.mayBeShowCheckoutWarning();
      await position.checkPermissions();
    },
    async onFocus() {
      if (route.params?.userCheckedIn && (await selection.checkUserStatus())) return;
      await position.recheckAccess(Date.now() - leftAt.current > LONG_ABSENCE_MS);
      await stores.retrieveStores();
    },
    onLeaveApp() {
      if (isFocused) leftAt.current = Date.now();
    },
    async onForeground() {
      updateStoresVisibility('MAP');
      // If the screen is not focused, the next focus reloads.
      if (isFocused) await actions.onFocus();
    },
  });

  useEffect(() => void actions.start(), [userId, actions]);

  useEffect(() => {
    if (isFocused && wasBlurred.current) void actions.onFocus();
    if (!isFocused) leftAt.current = Date.now();
    wasBlurred.current = !isFocused;
  }, [isFocused, actions]);

  useEffect(() => {
    let last = appState.current();
    const unsubscribeAppState = appState.watch((next) => {
      if (next !== 'active') actions.onLeaveApp();
      else if (last !== 'active') void actions.onForeground();
      last = next;
    });
    const unsubscribeFilters = onAppEvent('filtersChanged', () => void retrieveStores());
    return () => {
      unsubscribeAppState();
      unsubscribeFilters();
    };
  }, [actions, retrieveStores]);

  return { stores, position, selection, isFocused, isReady };
}
