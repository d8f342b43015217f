import { CommonActions, type NavigationAction, StackActions } from '@react-navigation/native';
import { type Quest } from '@/model/Quest';
import { type RouteParams } from '@/model/routeParams';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type TaskPageParams } from '@/model/routeParams/task';
import { type RouteName } from '@/model/routes';
import { workLeft } from '@/services/batch/workLeft';
import { readRecord } from '@/store/readRecord';
import { getCurrentRoute, navigation as root, type NavigationState } from './navigation';
import { type ScreenNavigation } from './screen.types';

/** The stack that holds the task's steps. A step inside a drawer is one navigator further down. */
export function getTaskStack(navigation: ScreenNavigation): ScreenNavigation {
  let stack: ScreenNavigation | undefined = navigation;
  while (stack && !stack.getState()?.routeNames.includes('FormPickingProductList')) {
    stack = stack.getParent();
  }
  return stack ?? navigation;
}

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

const ordersOf = ({ params }: { params?: object }) => {
  const { quest, batchedQuests = [] } = (params ?? {}) as Partial<TaskPageParams>;
  return [...batchedQuests, quest];
};

/** The state of the navigator that holds the named route. */
function stateWith(name: RouteName, state?: NavigationState): NavigationState | undefined {
  if (!state || state.routes.some((route) => route.name === name)) return state;
  return state.routes.map((route) => stateWith(name, route.state)).find(Boolean);
}

/** The ids of the stores whose lists are open, whatever covers them. The topmost list comes last. */
export const openStoreLists = (): number[] =>
  (stateWith('QuestsScreen', root?.getRootState?.())?.routes ?? []).flatMap(({ name, params }) =>
    name === 'QuestsScreen' ? ((params as QuestsScreenParams | undefined)?.store.id ?? []) : [],
  );

export const isStoreListOpen = (storeId: number): boolean => openStoreLists().includes(storeId);

/** The task of the focused web form. */
export function webFormInView(): Quest | undefined {
  const { name, params } = getCurrentRoute() ?? {};
  const isWebForm = name === 'TaskScreen' || name === 'QuestScreen';
  return isWebForm ? (params as RouteParams['TaskScreen'])?.task : undefined;
}

/**
 * Whether the worker is filling in a web form. One in the Reservations tab outlasts a change of tab,
 * so it counts only while it is in view.
 */
export const isWebFormOpen = (): boolean =>
  getCurrentRoute()?.name === 'QuestScreen' || !!stateWith('TaskScreen', root?.getRootState?.());

/** Whether a web form is open, or a task that is yet to be submitted, whatever covers it. */
export function isTaskOpen(): boolean {
  const state = root?.getRootState?.();
  if (isWebFormOpen() || stateWith('CancelBellvoScreen', state)) return true;
  const task = stateWith('FormScreen', state)?.routes.find(({ name }) => name === 'FormScreen');
  const orders = task ? [task, ...(task.state?.routes ?? [])].flatMap(ordersOf) : [];
  return orders.some((order) => {
    const record = order && readRecord(order.id);
    // Opening a task clears the time of its last submission.
    return !!order && !record?.submissionTimestamp && workLeft(order, record) !== 'nothing';
  });
}

/** Pages in the tabs with something to lose: a web form, a payment or the worker's details. */
const WORK_ROUTES: readonly RouteName[] = [
  'TaskScreen',
  'QuestScreen',
  'RedeemRewardScreen',
  'WithdrawAmountScreen',
  'WithdrawBankAccountInfoScreen',
  'UpdateProfileScreen',
];

/**
 * Whether a reload would interrupt the worker, also in a tab that is not in view. Every page above
 * the tabs counts, as most are forms.
 */
export function isWorkOpen(): boolean {
  const state = root?.getRootState?.();
  const pages = stateWith('TabNavigator', state)?.routes ?? [];
  return pages.length > 1 || WORK_ROUTES.some((name) => stateWith(name, state));
}

/**
 * The open task's stack, if the order is one of its orders. A request or an alert can outlive its
 * screen: by the time that it ends, the task may have been closed, or a push may have opened another.
 */
export function findOpenTask(questId: string) {
  const state = root?.getRootState?.();
  const screens = stateWith('FormScreen', state);
  const depth = screens?.routes.findIndex(({ name }) => name === 'FormScreen') ?? -1;
  const stack = screens?.routes[depth]?.state ?? state;
  const order = stack?.routes.flatMap(ordersOf).find((each) => each?.id === questId);
  if (!stack || !order) return undefined;
  const dispatchTo = (target: NavigationState | undefined) => (action: NavigationAction) =>
    root?.dispatch({ ...action, target: target?.key });
  const covers = depth < 0 ? [] : (screens?.routes.slice(depth + 1) ?? []);
  return {
    order,
    routes: stack.routes,
    dispatch: dispatchTo(stack),
    /** Screens over the task, such as the submission. */
    covers,
    closeCovers: () => dispatchTo(screens)(StackActions.pop(covers.length)),
    leave: () => dispatchTo(stateWith('TabNavigator', state))(StackActions.popToTop()),
  };
}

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

/** For the button of an alert. */
export const leaveTaskOf = (questId: string): void => findOpenTask(questId)?.leave();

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
