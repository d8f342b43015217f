import { lazy } from 'react';
import { routes } from '@/model/routes';
import { build } from './build';
import { createSwitchNavigator } from './Switch';

/** Everything behind the gate. The gate itself needs none of it, and starts sooner without. */
export const loadStacks = () => import('./stacks');

export const Root = build('Root', routes, {
  toolkit: createSwitchNavigator(),
  below: (name, node) =>
    lazy(() => loadStacks().then((m) => ({ default: m.buildNavigator(name, node) }))),
});
