import { StackActions } from '@react-navigation/native';
import { type RouteParams } from '@/model/routeParams';
import { navigation as root } from '@/services/navigation/navigation';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

type Routes = readonly { name: string }[];

const DETAIL = 'FormPickingProductDetails';

/** The stack's first screen never counts: popping it would close the task. */
function countTopDetails(routes: Routes): number {
  let count = 0;
  while (count < routes.length - 1 && routes[routes.length - 1 - count]?.name === DETAIL) count++;
  return count;
}

/** Closes a product detail and the details under it. Does nothing once the worker has left it. */
export function closeDetails(navigation: ScreenNavigation, routeKey: string): void {
  const { routes } = navigation.getState();
  const ownIndex = routes.findIndex(({ key }) => key === routeKey);
  const count = countTopDetails(routes.slice(0, ownIndex + 1));
  if (count > 0) navigation.pop(count);
}

/** Closes the scanner and the product details under it. */
export function closeScannerAndDetails(scanner: ScreenNavigation): void {
  const { routes, index } = scanner.getState();
  const below = routes.slice(0, index);
  const count = countTopDetails(below.at(-1)?.state?.routes ?? below);
  scanner.goBack();
  if (count > 0) root?.dispatch(StackActions.pop(count));
}

/**
 * Closes the scanner and pushes a screen on the task's stack under it. `navigate` would return to
 * a detail that is already open, and merge the two products' params.
 */
export function leaveScannerFor<Name extends typeof DETAIL | 'FormProductSearch' | 'ProductSearch'>(
  scanner: ScreenNavigation,
  route: Name,
  params: RouteParams[Name],
): void {
  scanner.goBack();
  root?.dispatch(StackActions.push(route, params));
}
