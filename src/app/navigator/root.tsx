import { type ComponentType } from 'react';
import { routes } from '@/model/routes';
import { onDemand } from '@/platform/onDemand';
import { AuthScreen } from '../gate/AuthScreen';
import { build } from './build';
import { ScreenAbsence } from './ScreenAbsence';
import { createSwitchNavigator } from './Switch';

export const Root = build('Root', routes, {
  toolkit: createSwitchNavigator(),
  // The first thing that a worker sees does not wait for a script of its own.
  screen: () => AuthScreen as ComponentType,
  // The gate needs nothing of what lies behind it, and starts sooner without.
  below: (name, node) =>
    onDemand(() => import('./stacks').then((m) => m.buildNavigator(name, node)), ScreenAbsence),
});
