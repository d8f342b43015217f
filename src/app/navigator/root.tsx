import { type ComponentType } from 'react';
import { type NavigatorNode, routes } from '@/model/routes';
import { AuthScreen } from '../gate/AuthScreen';
import { build } from './build';
import { routeOnDemand } from './routeOnDemand';
import { createSwitchNavigator } from './Switch';

/** Everything past the gate is lazy-loaded, so that the gate starts sooner. */
const lazyNavigator = (name: string, node: NavigatorNode) =>
  routeOnDemand(() => import('./stacks').then((m) => m.buildNavigator(name, node)));

const MainApp = lazyNavigator('App', routes.routes.App);

export const preloadMainApp = MainApp.preload;

export const Root = build('Root', routes, {
  components: createSwitchNavigator(),
  // The first screen is in the main bundle, not in a lazy chunk.
  screen: () => AuthScreen as ComponentType,
  buildChild: (name, node) => (name === 'App' ? MainApp : lazyNavigator(name, node)),
});
