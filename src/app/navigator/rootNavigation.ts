import { createNavigationContainerRef } from '@react-navigation/native';
import { type RouteParams } from '@/model/routeParams';

/** Navigation ref for code outside screens. */
export const rootNavigation = createNavigationContainerRef<RouteParams>();

/** React Navigation logs an error if the state is read before the container is ready. */
const state = () => (rootNavigation.isReady() ? rootNavigation.getRootState() : undefined);

/** Past the gate, the login and the sign-up. */
export const isInMainApp = (): boolean => state()?.routes.at(-1)?.name === 'App';
