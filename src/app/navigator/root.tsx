import { type ComponentType, lazy } from 'react';
import { routes } from '@/model/routes';
import { AuthScreen } from '../gate/AuthScreen';
import { build } from './build';
import { createSwitchNavigator } from './Switch';

/** Everything behind the gate. The gate itself needs none of it, and starts sooner without. */
export const loadStacks = () => import('./stacks');

export const Root = build('Root', routes, {
  toolkit: createSwitchNavigator(),
  // The first thing that a worker sees does not wait for a script of its own.
  screen: () => AuthScreen as ComponentType,
  below: (name, node) =>
    lazy(() => loadStacks().then((m) => ({ default: m.buildNavigator(name, node) }))),
});
