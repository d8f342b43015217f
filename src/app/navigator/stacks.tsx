import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type NavigatorNode } from '@/model/routes';
import { TourProvider } from '../tour/TourProvider';
import { build } from './build';
import { optionsOf } from './headers/options';
import { type RouteComponent, routeOnDemand } from './routeOnDemand';

/** Wraps the main app in the provider for feature tours. */
function withTours(Stack: RouteComponent): RouteComponent {
  const MainApp = () => (
    <TourProvider>
      <Stack />
    </TourProvider>
  );
  return Object.assign(MainApp, { preload: Stack.preload });
}

/** Builds any navigator below the root. */
export function buildNavigator(name: string, node: NavigatorNode): RouteComponent {
  switch (node.kind) {
    case 'tabs':
      return routeOnDemand(() => import('./tabs').then((m) => m.buildTabs(name, node)));
    case 'pickingDrawer':
    case 'deliveryDrawer':
      // Lazy: the drawer pulls in Gesture Handler and Reanimated, which only task steps need.
      return routeOnDemand(() => import('./drawers').then((m) => m.buildDrawer(name, node)));
    case 'modals':
      return withTours(buildStack(name, node));
    default:
      return buildStack(name, node);
  }
}

const buildStack = (name: string, node: NavigatorNode) =>
  build(name, node, {
    components: createNativeStackNavigator(),
    buildChild: buildNavigator,
    options: (screen) => optionsOf(name, screen),
  });
