import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type NavigatorNode } from '@/model/routes';
import { TourProvider } from '../tour/TourProvider';
import { build } from './build';
import { optionsOf } from './headers/options';
import { type RoutePart, routeOnDemand } from './routeOnDemand';

/** The worker's main app, whose screens can lead through what is new in them. */
function withTours(Stack: RoutePart): RoutePart {
  const MainApp = () => (
    <TourProvider>
      <Stack />
    </TourProvider>
  );
  return Object.assign(MainApp, { preload: Stack.preload });
}

/** Any navigator below the root. */
export function buildNavigator(name: string, node: NavigatorNode): RoutePart {
  switch (node.kind) {
    case 'tabs':
      return routeOnDemand(() => import('./tabs').then((m) => m.buildTabs(name, node)));
    case 'pickingDrawer':
    case 'deliveryDrawer':
      // It brings a whole gesture toolkit, which only the steps of a task need.
      return routeOnDemand(() => import('./drawers').then((m) => m.buildDrawer(name, node)));
    case 'modals':
      return withTours(buildStack(name, node));
    default:
      return buildStack(name, node);
  }
}

const buildStack = (name: string, node: NavigatorNode) =>
  build(name, node, {
    toolkit: createNativeStackNavigator(),
    below: buildNavigator,
    options: (screen) => optionsOf(name, screen),
  });
