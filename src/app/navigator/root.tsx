import { type ComponentType } from 'react';
import { type NavigatorNode, routes } from '@/model/routes';
import { AuthScreen } from '../gate/AuthScreen';
import { build } from './build';
import { routeOnDemand } from './routeOnDemand';
import { createSwitchNavigator } from './Switch';

/** The gate needs nothing of what lies behind it, and starts sooner without. */
const behindTheGate = (name: string, node: NavigatorNode) =>
  routeOnDemand(() => import('./stacks').then((m) => m.buildNavigator(name, node)));

const MainApp = behindTheGate('App', routes.routes.App);

export const preloadMainApp = MainApp.preload;

export const Root = build('Root', routes, {
  toolkit: createSwitchNavigator(),
  // The first thing that a worker sees does not wait for a script of its own.
  screen: () => AuthScreen as ComponentType,
  below: (name, node) => (name === 'App' ? MainApp : behindTheGate(name, node)),
});
