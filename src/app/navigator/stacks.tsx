import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, lazy } from 'react';
import { type NavigatorNode } from '@/model/routes';
import { build } from './build';
import { optionsOf } from './headers/options';

/** The drawer brings a whole gesture toolkit, which only the steps of a task need. */
const loadDrawers = () => import('./drawers');

const TourProvider = lazy(() =>
  import('../tour/TourProvider').then((m) => ({ default: m.TourProvider })),
);

/** The worker's main app, whose screens can lead through what is new in them. */
function withTours(Stack: ComponentType): ComponentType {
  return function MainApp() {
    return (
      <TourProvider>
        <Stack />
      </TourProvider>
    );
  };
}

/** Any navigator below the root. */
export function buildNavigator(name: string, node: NavigatorNode): ComponentType {
  switch (node.kind) {
    case 'tabs':
      return lazy(() => import('./tabs').then((m) => ({ default: m.buildTabs(name, node) })));
    case 'pickingDrawer':
    case 'deliveryDrawer':
      return lazy(() => loadDrawers().then((m) => ({ default: m.buildDrawer(name, node) })));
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
