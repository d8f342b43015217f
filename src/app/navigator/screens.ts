import { lazy, type ComponentType } from 'react';

type Load = () => Promise<ComponentType>;

/**
 * The screens that exist, by the navigator that holds the route and the route's name. Each is
 * loaded when it is first shown. A route that is not here shows the plain view.
 */
const loaders: Record<string, Load> = {};

const plain = lazy(() => import('./PlainScreen').then((m) => ({ default: m.PlainScreen })));

const screens = new Map(
  Object.entries(loaders).map(([place, load]) => [
    place,
    lazy(() => load().then((component) => ({ default: component }))),
  ]),
);

export function screenFor(navigator: string, route: string): ComponentType {
  return screens.get(`${navigator}/${route}`) ?? plain;
}
