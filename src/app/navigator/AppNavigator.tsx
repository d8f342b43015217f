import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { routes } from '@/model/routes';
import { setTopLevelNavigator } from '@/services/navigation';
import { buildNavigator } from './build';

const Root = buildNavigator('Root', routes);

/** For code outside screens that asks where the worker is. */
export const rootNavigation = createNavigationContainerRef();

export function AppNavigator() {
  return (
    <NavigationContainer ref={rootNavigation} onReady={() => setTopLevelNavigator(rootNavigation)}>
      <Root />
    </NavigationContainer>
  );
}
