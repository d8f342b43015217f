import { CommonActions, StackActions } from '@react-navigation/native';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

/** Closes everything that lies over the tabs: the task's own pages and its submission. */
export function leaveTask(navigation: ScreenNavigation): void {
  let stack: ScreenNavigation | undefined = navigation;
  while (stack && !stack.getState().routeNames.includes('TabNavigator')) stack = stack.getParent();
  (stack ?? navigation).dispatch(StackActions.popToTop());
}

/** To the first page of the task's stack; from that page, out of the task. */
export function backToTop(navigation: ScreenNavigation): void {
  if (navigation.getState().index > 0) navigation.popToTop();
  else leaveTask(navigation);
}

/**
 * Closes the pages that another task has left below this one. Their answers are kept, and a page
 * found there again would go on with what it was opened with.
 */
export function closeOtherTasks(navigation: ScreenNavigation, ownKey: string): void {
  const state = navigation.getState();
  const routes = state.routes.filter(({ key }) => key === ownKey);
  if (routes.length === state.routes.length) return;
  navigation.dispatch(CommonActions.reset({ ...state, index: 0, routes }));
}
