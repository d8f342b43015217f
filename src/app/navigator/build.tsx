import { type ComponentType, type ReactElement, type ReactNode, Suspense } from 'react';
import { type NavigatorNode } from '@/model/routes';
import { type RouteInView } from './headers/options.types';
import { routerOf, switchRouterOf } from './router';
import { screenFor } from './screens';

export type NavigatorProps = {
  children: ReactNode;
  screenLayout: (layout: { children: ReactElement }) => ReactElement;
  screenOptions?: (screen: RouteInView) => object;
  UNSTABLE_router: ReturnType<typeof routerOf>;
};

/** What the toolkit makes a navigator of one kind from. */
type Toolkit = {
  Navigator: ComponentType<NavigatorProps>;
  Screen: ComponentType<{ name: string; component: ComponentType }>;
};

type Plan = {
  toolkit: unknown;
  screen?: (route: string) => ComponentType;
  /** The navigator that one of the routes holds. */
  below: (route: string, node: NavigatorNode) => ComponentType;
  options?: (screen: RouteInView) => object;
};

/** A screen's code arrives when it is first shown. */
function whileLoading({ children }: { children: ReactElement }) {
  return <Suspense fallback={null}>{children}</Suspense>;
}

/** Builds the navigator of one node of the route table. */
export function build(name: string, node: NavigatorNode, plan: Plan): ComponentType {
  const { screen = (route: string) => screenFor(name, route) } = plan;
  const { Navigator, Screen } = plan.toolkit as Toolkit;
  const router = node.kind === 'switch' ? switchRouterOf(node) : routerOf(node);
  const screens = Object.entries(node.routes).map(([route, below]) => (
    <Screen
      key={route}
      name={route}
      component={below === 'screen' ? screen(route) : plan.below(route, below)}
    />
  ));
  return function AppNavigator() {
    return (
      <Navigator screenLayout={whileLoading} screenOptions={plan.options} UNSTABLE_router={router}>
        {screens}
      </Navigator>
    );
  };
}
