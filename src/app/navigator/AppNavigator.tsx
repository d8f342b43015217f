import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { emitAppEvent, onAppEvent } from '@/services/events';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { Root } from './root';
import { rootNavigation } from './rootNavigation';

const goToGate = () => rootNavigation.navigate('AuthScreen');

function goBack(): boolean {
  const canGoBack = rootNavigation.canGoBack();
  if (canGoBack) rootNavigation.goBack();
  return canGoBack;
}

export function AppNavigator() {
  useEffect(() => onAppEvent('logoutUser', goToGate), []);
  // React Navigation handles Android's back button, but not the browser's.
  useEffect(() => onBackPress(goBack), []);
  return (
    <>
      <StatusBar style="light" />
      <NavigationContainer
        ref={rootNavigation}
        // A browser tab would otherwise be named after the route, or have no title at all.
        documentTitle={{ enabled: false }}
        onReady={() => setTopLevelNavigator(rootNavigation)}
        onStateChange={() => emitAppEvent('navigated')}
      >
        <Root />
      </NavigationContainer>
    </>
  );
}
