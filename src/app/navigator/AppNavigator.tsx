import { NavigationContainer } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { onAppEvent } from '@/services/events';
import { setTopLevelNavigator } from '@/services/navigation';
import { Root } from './root';
import { rootNavigation } from './rootNavigation';

const goToGate = () => rootNavigation.navigate('AuthScreen' as never);

export function AppNavigator() {
  useEffect(() => onAppEvent('logoutUser', goToGate), []);
  return (
    <>
      <StatusBar style="light" />
      <NavigationContainer
        ref={rootNavigation}
        onReady={() => setTopLevelNavigator(rootNavigation)}
      >
        <Root />
      </NavigationContainer>
    </>
  );
}
