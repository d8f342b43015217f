import { AppState, type AppStateStatus } from 'react-native';

/** "active", "inactive" or "background"; a hidden page of the browser is in the background. */
export const appState = {
  current: (): AppStateStatus => AppState.currentState,
  /** The answer ends the subscription. */
  watch: (listener: (state: AppStateStatus) => void): (() => void) => {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
