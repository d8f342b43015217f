import { type ComponentType } from 'react';
import { onDemand, type Preloadable } from '@/lib/onDemand';
import { ScreenAbsence } from './ScreenAbsence';

/** What a route shows: a screen, or a navigator, which loads its first route ahead with itself. */
export type RoutePart = ComponentType & Preloadable;

/** A route whose code arrives when it is first shown. The gate starts sooner without the view. */
export const routeOnDemand = (load: () => Promise<RoutePart>) =>
  onDemand(load, (absence) => <ScreenAbsence {...absence} />);
