import { type RouteInView } from './build';

export function optionsOf(_navigator: string, _screen: RouteInView): object {
  return { headerShown: false };
}
