/*
 * Types the navigation and route props of screens so that a route name and its params are checked
 * together at compile time. The library's loosely typed methods are omitted first, because
 * intersecting with them would keep their looser signatures callable.
 */
import { type ParamListBase } from '@react-navigation/native';
import { type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type ParamsArg, type RouteParams } from '@/model/routeParams';
import { type RouteName } from '@/model/routes';

export type Navigate = <Name extends RouteName>(route: Name, ...params: ParamsArg<Name>) => void;

/** React Navigation's prop, with route names and params checked against `RouteParams`. */
export type ScreenNavigation<Own extends RouteName = RouteName> = Omit<
  NativeStackNavigationProp<ParamListBase>,
  'navigate' | 'push' | 'replace' | 'setParams'
> & {
  navigate: Navigate;
  push: Navigate;
  replace: Navigate;
  /**
   * Accepts a subset of the screen's own params.
   */
  setParams(params: Partial<NonNullable<RouteParams[Own]>>): void;
};

export type ScreenProps<Name extends RouteName = RouteName> = {
  navigation: ScreenNavigation<Name>;
  route: { key: string; name: string; params: RouteParams[Name] };
};
