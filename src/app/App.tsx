import { type PropsWithChildren, useState } from 'react';
import { LogBox } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { QuorviToast } from '@/app-components/toast/QuorviToast';
import { onDemand } from '@/lib/onDemand';
import { GestureRoot } from '@/platform/display/gestureRoot';
import { KeyboardInset } from '@/platform/keyboard/keyboardInset';
import { useHasBeenForegrounded } from '@/platform/lifecycle/foreground';
import { launchQuery } from '@/platform/lifecycle/launchQuery';
import { settings } from '@/platform/settings';
import { Comms } from '@/screens/chat/dispatcher/Comms';
import { getAccessToken } from '@/services/storage/storage';
import { StoreProvider } from '@/store';
import { NetworkStatus } from './banners/NetworkStatus';
import { ErrorBoundary } from './ErrorBoundary';
import './devConsole';
import { applyStoredLocale } from './language';
import { AppNavigator } from './navigator/AppNavigator';
import { preloadMainApp } from './navigator/root';
import { ContextManagerProvider } from './session/ContextManagerProvider';
import { startServices } from './startServices';

const Gallery = onDemand(() => import('./gallery/Gallery').then((m) => m.Gallery));

export function App() {
  return useHasBeenForegrounded() ? (
    <ErrorBoundary>
      <StartedApp />
    </ErrorBoundary>
  ) : null;
}

function StartedApp() {
  useState(() => {
    startServices();
    applyStoredLocale();
    if (settings.devTools) LogBox.ignoreAllLogs();
  });
  // The component gallery opens in the browser at "/?gallery".
  if (settings.devTools && launchQuery() === 'gallery') return <Gallery />;
  return (
    <RootProviders>
      <Content />
    </RootProviders>
  );
}

/**
 * Style sheets read the insets when their module loads, which must not happen before they are known.
 * SafeAreaProvider waits for them. So load screens here, not in the components above it.
 */
function Content() {
  useState(() => {
    // A logged-in worker sees the tabs next: load their chunk in parallel with the profile.
    if (getAccessToken()) preloadMainApp();
  });
  return (
    <StoreProvider>
      <ContextManagerProvider>
        <AppNavigator />
        <NetworkStatus />
        <QuorviToast />
        <Comms />
      </ContextManagerProvider>
    </StoreProvider>
  );
}

const RootProviders = ({ children }: PropsWithChildren) => (
  <GestureRoot>
    {/* Inside, so that the bottom inset is 0 while the keyboard covers the navigation bar. */}
    <KeyboardInset>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
    </KeyboardInset>
  </GestureRoot>
);
