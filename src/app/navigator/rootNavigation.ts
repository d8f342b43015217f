import { createNavigationContainerRef } from '@react-navigation/native';

/** For code outside screens that asks where the worker is. */
export const rootNavigation = createNavigationContainerRef();
