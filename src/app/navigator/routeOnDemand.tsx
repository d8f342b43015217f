import { type ComponentType } from 'react';
import { onDemand, type Preloadable } from '@/lib/onDemand';
import { ScreenFallback } from './ScreenFallback';

/** A screen or a nested navigator. Preloading a navigator also preloads its first route. */
export type RouteComponent = ComponentType & Preloadable;

/** A route whose chunk is loaded on first render, with a loading and retry fallback. */
export const routeOnDemand = (load: () => Promise<RouteComponent>) =>
  onDemand(load, (props) => <ScreenFallback {...props} />);
