import { type ComponentType, type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { type NavigatorNode } from '@/model/routes';
import { type RouteInView } from './headers/options.types';
import { type RoutePart } from './routeOnDemand';
import { routerOf, switchRouterOf } from './router';
import { screenFor } from './screens';

export type NavigatorProps = {
  children: ReactNode;
  screenOptions?: (screen: RouteInView) => object;
  UNSTABLE_router: ReturnType<typeof routerOf>;
};

/** What the toolkit makes a navigator of one kind from. */
type Toolkit = {
  Navigator: ComponentType<NavigatorProps>;
  Screen: ComponentType<{ name: string; component: ComponentType; getId?: Identify }>;
};

type Identify = (screen: { params?: object }) => string | undefined;

type Plan = {
  toolkit: unknown;
  screen?: (route: string) => RoutePart;
  /** The navigator that one of the routes holds. */
  below: (route: string, node: NavigatorNode) => RoutePart;
  options?: (screen: RouteInView) => object;
};

/**
 * Pages that stand once for each of something, and not once for all. The list of the store where
 * the worker is checked in listens for orders, also while that of another store lies over it.
 */
const identities: { readonly [route: string]: Identify | undefined } = {
  QuestsScreen: ({ params }) => {
    const { store } = (params ?? {}) as { store?: { id?: number } };
    return store?.id === undefined ? undefined : String(store.id);
  },
};

/** By then the view in front stands, and the phone has time for those behind it. */
const QUIET_MS = 1000;

/**
 * A navigator tells the one around it where it stands as soon as it is there. If both are new, the
 * outer one then speaks last and forgets it, and a way that leads into them ends on the first page.
 */
function afterItsParent(Part: RoutePart): RoutePart {
  function Nested() {
    const [hasParent, setParent] = useState(false);
    useLayoutEffect(() => setParent(true), []);
    return hasParent ? <Part /> : null;
  }
  return Object.assign(Nested, { preload: Part.preload });
}

/** Builds the navigator of one node of the route table. */
export function build(name: string, node: NavigatorNode, plan: Plan): RoutePart {
  const { screen = (route: string) => screenFor(name, route) } = plan;
  const { Navigator, Screen } = plan.toolkit as Toolkit;
  const router = node.kind === 'switch' ? switchRouterOf(node) : routerOf(node);
  const parts = Object.entries(node.routes).map(
    ([route, below]) =>
      [
        route,
        below === 'screen' ? screen(route) : afterItsParent(plan.below(route, below)),
      ] as const,
  );
  const screens = parts.map(([route, part]) => (
    <Screen key={route} name={route} component={part} getId={identities[route]} />
  ));
  // From here the worker can go to any of them next.
  const standSideBySide = node.kind === 'switch' || node.kind === 'tabs';

  function AppNavigator() {
    useEffect(() => {
      if (!standSideBySide) return;
      const timers = parts.map(([, { preload }], index) =>
        setTimeout(() => preload?.(), QUIET_MS * (index + 1)),
      );
      return () => timers.forEach(clearTimeout);
    }, []);
    return (
      <Navigator screenOptions={plan.options} UNSTABLE_router={router}>
        {screens}
      </Navigator>
    );
  }
  return Object.assign(AppNavigator, { preload: () => parts[0]?.[1].preload?.() });
}
