import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';
import { type ParamsArg, type RouteParams } from '@/model/routeParams';
import { type RouteName } from '@/model/routes';

/** Anything that can dispatch a navigation action: the root navigator or a screen's own. */
export type Navigator = { dispatch(action: NavigationAction): void };

type RootNavigator = Navigator & {
  getCurrentRoute?(): NavigationNode | undefined;
  getRootState?(): NavigationState | undefined;
};

/** A node of the navigator's state, with the state of the navigator that it holds. */
export type NavigationState = {
  key?: string;
  index?: number;
  routes: readonly NavigationNode[];
};
export type NavigationNode = {
  name: string;
  params?: object;
  state?: NavigationState;
};

const LOCK_MS = 500;

/** The root navigator; code outside screens hands it to the functions below. */
export let navigation: RootNavigator | undefined;

let lock: ReturnType<typeof setTimeout> | undefined;

export function setTopLevelNavigator(navigator: RootNavigator | null | undefined): void {
  navigation = navigator ?? undefined;
}

type RouteWithoutParams = {
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

export function navigate(navigator: Navigator | undefined, routeName: RouteWithoutParams): void {
  navigateWithParams(navigator, routeName);
}

/**
 * For pushes and deep links. A navigation within half a second of an accepted one is dropped, so
 * that a push arriving during a press opens one screen and not two. A press uses `openFromPage`.
 */
export function navigateWithParams<Name extends RouteName>(
  navigator: Navigator | undefined,
  routeName: Name,
  ...[params]: ParamsArg<Name>
): void {
  if (!navigator || !routeName || lock) return;
  lock = setTimeout(freeNavigation, LOCK_MS);
  navigator.dispatch(CommonActions.navigate(routeName, params));
}

/**
 * Navigates past the lock, for a press or its result such as a receipt. Neither must be dropped
 * because another screen has just opened or closed. A double press still opens one screen, as the
 * second finds the route already in view.
 */
export function openFromPage<Name extends RouteName>(
  routeName: Name,
  ...params: ParamsArg<Name>
): void {
  freeNavigation();
  navigateWithParams(navigation, routeName, ...params);
}

export function goBack(navigator?: Navigator): void {
  freeNavigation();
  navigator?.dispatch(CommonActions.goBack());
}

export function goToTop(navigator: Navigator | undefined): void {
  freeNavigation();
  navigator?.dispatch(StackActions.popToTop());
}

/** The focused screen's route, once the navigator is ready. */
export const getCurrentRoute = () => navigation?.getCurrentRoute?.();

export function getActiveRouteState(state?: NavigationState): string | undefined {
  return activeRoute(state)?.name;
}

export function getActiveRouteParams(state?: NavigationState): object | undefined {
  const route = activeRoute(state);
  return route && (route.params ?? {});
}

function activeRoute(state?: NavigationState): NavigationNode | undefined {
  // A navigator that has not rendered yet knows its routes but no index; it shows the last one.
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route?.state?.routes.length ? activeRoute(route.state) : route;
}

/** Releases the navigation lock. */
export function freeNavigation(): void {
  clearTimeout(lock);
  lock = undefined;
}
