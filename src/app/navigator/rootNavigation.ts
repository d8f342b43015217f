import { createNavigationContainerRef } from '@react-navigation/native';
import { type RouteParams } from '@/model/routeParams';
import { getActiveRouteState } from '@/services/navigation/navigation';

/** For code outside screens that asks where the worker is. */
export const rootNavigation = createNavigationContainerRef<RouteParams>();

/** Asking before the navigator is drawn is an error to it. */
const state = () => (rootNavigation.isReady() ? rootNavigation.getRootState() : undefined);

export const activeRoute = (): string | undefined => getActiveRouteState(state());

/** Past the gate, the login and the sign-up. */
export const isInMainApp = (): boolean => state()?.routes.at(-1)?.name === 'App';
