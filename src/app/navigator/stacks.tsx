import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ComponentType, lazy } from 'react';
import { type NavigatorNode } from '@/model/routes';
import { build } from './build';
import { optionsOf } from './options';

/** The drawer brings a whole gesture toolkit, which only the steps of a task need. */
const loadDrawers = () => import('./drawers');

/** Any navigator below the root. */
export function buildNavigator(name: string, node: NavigatorNode): ComponentType {
  switch (node.kind) {
    case 'tabs':
      return lazy(() => import('./tabs').then((m) => ({ default: m.buildTabs(name, node) })));
    case 'pickingDrawer':
    case 'deliveryDrawer':
      return lazy(() => loadDrawers().then((m) => ({ default: m.buildDrawer(name, node) })));
    default:
      return build(name, node, {
        toolkit: createNativeStackNavigator(),
        below: buildNavigator,
        options: (screen) => optionsOf(name, screen),
      });
  }
}
