/*
 * Types for the functions that turn a screen's route and navigation into header options, with
 * `Name` narrowing the params to those of one route.
 */
import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type RouteParams } from '@/model/routeParams';
import { type RouteName } from '@/model/routes';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

export type OptionsContext<Name extends RouteName = RouteName> = {
  /**
   * `params` may be undefined, so readers need a fallback.
   */
  route: { key: string; name: string; params?: RouteParams[Name] };
  navigation: ScreenNavigation;
};

/** A route's header options, recomputed whenever its params change. */
export type OptionsOf<Name extends RouteName = RouteName> = (
  context: OptionsContext<Name>,
) => NativeStackNavigationOptions;
