import { CommonActions, StackActions } from '@react-navigation/native';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

/** Pops every screen above the tabs, including the task and its submission screen. */
export function leaveTask(navigation: ScreenNavigation): void {
  let stack: ScreenNavigation | undefined = navigation;
  while (stack && !stack.getState().routeNames.includes('TabNavigator')) stack = stack.getParent();
  (stack ?? navigation).dispatch(StackActions.popToTop());
}

/** Pops to the first screen of the task's stack, or leaves the task if already there. */
export function backToTop(navigation: ScreenNavigation): void {
  if (navigation.getState().index > 0) navigation.popToTop();
  else leaveTask(navigation);
}

/**
 * Removes another task's screens from the stack. Navigating back to one of them would reuse its
 * stale params. That task's answers stay in the store.
 */
export function closeOtherTasks(navigation: ScreenNavigation, ownKey: string): void {
  const state = navigation.getState();
  const routes = state.routes.filter(({ key }) => key === ownKey);
  if (routes.length === state.routes.length) return;
  navigation.dispatch(CommonActions.reset({ ...state, index: 0, routes }));
}
