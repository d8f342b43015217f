/*
 * Checks the navigation lock against a fake navigator and clock, and the search for the active
 * route in nested state. The lock belongs to the module, so it carries over from one call to the
 * next.
 */
import {
  getActiveRouteParams,
  getActiveRouteState,
  goBack,
  navigateWithParams,
  openFromPage,
  setTopLevelNavigator,
} from './navigation';

test('a second navigation within half a second is dropped, unless the worker went back', () => {
  jest.useFakeTimers();
  const opened: unknown[] = [];
  const navigator = {
    dispatch: ({ payload }: { payload?: object }) => void opened.push(payload),
  };
  // Going back has no payload, so it appears as undefined in the list.
  const names = () => opened.map((payload) => (payload as { name?: string } | undefined)?.name);

  navigateWithParams(navigator, 'StoresScreen');
  jest.advanceTimersByTime(100);
  navigateWithParams(navigator, 'NoticesScreen');
  jest.advanceTimersByTime(500);
  navigateWithParams(navigator, 'BalanceScreen');
  jest.advanceTimersByTime(400);
  goBack(navigator);
  navigateWithParams(navigator, 'ProfileScreen');
  jest.advanceTimersByTime(400);
  // Timeline: Stores opens at 0 ms, Notices is dropped at 100, Balance opens at 600. Going back at
  // 1000 frees the lock for Profile, which then blocks Notices at 1400.
  navigateWithParams(navigator, 'NoticesScreen');
  expect(names()).toEqual(['StoresScreen', 'BalanceScreen', undefined, 'ProfileScreen']);

  // `openFromPage` bypasses the lock, for a quick press on a screen that has just opened.
  setTopLevelNavigator(navigator);
  openFromPage('FilterScreen');
  expect(names().at(-1)).toBe('FilterScreen');
  jest.useRealTimers();
});

test('the active route is the deepest one', () => {
  const task = { name: 'Task', params: { id: 1 } };
  const stack = { index: 2, routes: [{ name: 'Stores' }, { name: 'Store' }, task] };
  const root = { index: 0, routes: [{ name: 'App', state: stack }] };
  expect([getActiveRouteState(root), getActiveRouteParams(root)]).toEqual(['Task', { id: 1 }]);
  // Without an index the last route counts as active, and a route without params gives an empty
  // object.
  expect(getActiveRouteParams({ routes: [{ name: 'Login' }] })).toEqual({});
  expect(getActiveRouteState(undefined)).toBeUndefined();
});
