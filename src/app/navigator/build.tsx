import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createDrawerNavigator } from '@react-navigation/drawer';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Suspense, type ComponentType, type ReactElement } from 'react';
import { type NavigatorNode } from '@/model/routes';
import { routerOf, switchRouterOf } from './router';
import { screenFor } from './screens';

/** A screen's code arrives when it is first shown. */
function whileLoading({ children }: { children: ReactElement }) {
  return <Suspense fallback={null}>{children}</Suspense>;
}

function toolkitFor(node: NavigatorNode) {
  switch (node.kind) {
    case 'tabs':
      return createBottomTabNavigator();
    case 'pickingDrawer':
    case 'deliveryDrawer':
      return createDrawerNavigator();
    default:
      return createNativeStackNavigator();
  }
}

/** Builds the navigator of one node of the route table, and all that it holds. */
export function buildNavigator(name: string, node: NavigatorNode): ComponentType {
  const { Navigator, Screen } = toolkitFor(node) as ReturnType<typeof createNativeStackNavigator>;
  const router = node.kind === 'switch' ? switchRouterOf(node) : routerOf(node);
  const screens = Object.entries(node.routes).map(([route, below]) => (
    <Screen
      key={route}
      name={route}
      component={below === 'screen' ? screenFor(name, route) : buildNavigator(route, below)}
    />
  ));
  return function AppNavigator() {
    return (
      <Navigator
        screenLayout={whileLoading}
        screenOptions={{ headerShown: false }}
        UNSTABLE_router={router}
      >
        {screens}
      </Navigator>
    );
  };
}
