import {
  type ComponentProps,
  type ComponentType,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { type NavigatorNode } from '@/model/routes';
import { ErrorBoundary } from '../ErrorBoundary';
import { type OptionsContext } from './headers/options.types';
import { type RouteComponent } from './routeOnDemand';
import { routerOf, switchRouterOf } from './router';
import { screenFor } from './screens';

export type NavigatorProps = {
  children: ReactNode;
  screenOptions?: (screen: OptionsContext) => object;
  UNSTABLE_router: ReturnType<typeof routerOf>;
};

/** The result of a React Navigation `create…Navigator()` call. */
type NavigatorPair = {
  Navigator: ComponentType<NavigatorProps>;
  Screen: ComponentType<{
    name: string;
    component: ComponentType;
    getId?: GetId;
    layout: typeof withErrorBoundary;
  }>;
};

type GetId = (screen: { params?: object }) => string | undefined;

type BuildConfig = {
  components: unknown;
  screen?: (route: string) => RouteComponent;
  /** Builds the navigator nested in one of the routes. */
  buildChild: (route: string, node: NavigatorNode) => RouteComponent;
  options?: (screen: OptionsContext) => object;
};

/**
 * `getId` for routes that can be on the stack more than once. The check-in store's list must keep
 * listening for orders while another store's list is pushed over it, and a web form its answers when a
 * notice opens another one.
 */
const routeIds: { readonly [route: string]: GetId | undefined } = {
  QuestsScreen: ({ params }) => {
    const { store } = (params ?? {}) as { store?: { id?: number } };
    return store?.id === undefined ? undefined : String(store.id);
  },
  TaskScreen: ({ params }) => (params as { task?: { id?: string } } | undefined)?.task?.id,
};

const withErrorBoundary = ({ children, navigation }: ComponentProps<typeof ErrorBoundary>) => (
  <ErrorBoundary navigation={navigation}>{children}</ErrorBoundary>
);

/** By then the focused screen has rendered, and there is idle time to preload its siblings. */
const PRELOAD_INTERVAL_MS = 1000;

/**
 * Mounts a route one commit after its navigator. If both mount together, the navigator's initial
 * state overwrites the route's: navigating to a nested screen lands on the first route, and params
 * that a screen sets on mount are lost.
 */
export function mountAfterParent(Component: RouteComponent): RouteComponent {
  function Nested(props: object) {
    const [hasParent, setParent] = useState(false);
    useLayoutEffect(() => setParent(true), []);
    return hasParent ? <Component {...props} /> : null;
  }
  return Object.assign(Nested, { preload: Component.preload });
}

/** Builds the navigator of one node of the route table. */
export function build(name: string, node: NavigatorNode, config: BuildConfig): RouteComponent {
  const { screen = (route: string) => screenFor(name, route) } = config;
  const { Navigator, Screen } = config.components as NavigatorPair;
  const router = node.kind === 'switch' ? switchRouterOf(node) : routerOf(node);
  const children = Object.entries(node.routes).map(
    ([route, child]) =>
      [
        route,
        child === 'screen' ? screen(route) : mountAfterParent(config.buildChild(route, child)),
      ] as const,
  );
  const screens = children.map(([route, component]) => (
    <Screen
      key={route}
      name={route}
      component={component}
      getId={routeIds[route]}
      layout={withErrorBoundary}
    />
  ));
  // Any sibling route can be opened next, so preload them all.
  const preloadsSiblings = node.kind === 'switch' || node.kind === 'tabs';

  function AppNavigator() {
    useEffect(() => {
      if (!preloadsSiblings) return;
      const timers = children.map(([, { preload }], index) =>
        setTimeout(() => preload?.(), PRELOAD_INTERVAL_MS * (index + 1)),
      );
      return () => timers.forEach(clearTimeout);
    }, []);
    return (
      <Navigator screenOptions={config.options} UNSTABLE_router={router}>
        {screens}
      </Navigator>
    );
  }
  return Object.assign(AppNavigator, { preload: () => children[0]?.[1].preload?.() });
}
