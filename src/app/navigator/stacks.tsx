import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type NavigatorNode } from '@/model/routes';
import { onDemand } from '@/platform/onDemand';
import { TourProvider } from '../tour/TourProvider';
import { build } from './build';
import { optionsOf } from './headers/options';
import { ScreenAbsence } from './ScreenAbsence';
import { type RoutePart } from './screens';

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
      return onDemand(() => import('./tabs').then((m) => m.buildTabs(name, node)), ScreenAbsence);
    case 'pickingDrawer':
    case 'deliveryDrawer':
      // It brings a whole gesture toolkit, which only the steps of a task need.
      return onDemand(
        () => import('./drawers').then((m) => m.buildDrawer(name, node)),
        ScreenAbsence,
      );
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
