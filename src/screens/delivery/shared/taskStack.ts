import { CommonActions, StackActions } from '@react-navigation/native';
import { type RouteName } from '@/model/routes';
import { getTaskStack } from '@/screens/picking/shared/checkOrderStatus';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

/** How many routes are above the named one in the task's stack; -1 if it is not on the stack. */
export const depthOf = (navigation: ScreenNavigation, name: RouteName): number =>
  getTaskStack(navigation)
    .getState()
    .routes.map((route) => route.name)
    .reverse()
    .indexOf(name);

export function closeRoutesOver(navigation: ScreenNavigation, name: RouteName): void {
  const depth = depthOf(navigation, name);
  if (depth > 0) getTaskStack(navigation).dispatch(StackActions.pop(depth));
}

/** Takes a route out from under the ones that cover it. Does nothing while it is on top. */
export function removeCoveredRoute(navigation: ScreenNavigation, name: RouteName): void {
  const depth = depthOf(navigation, name);
  if (depth <= 0) return;
  const stack = getTaskStack(navigation);
  const state = stack.getState();
  const routes = state.routes.filter((_, index) => index !== state.index - depth);
  stack.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
}
