import { AppState, type AppStateStatus } from 'react-native';

/** "active", "inactive" or "background". A hidden browser tab is "background". */
export const appState = {
  current: (): AppStateStatus => AppState.currentState,
  /** Returns an unsubscribe function. */
  watch: (listener: (state: AppStateStatus) => void): (() => void) => {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
