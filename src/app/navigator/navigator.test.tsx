import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScreenStackItem } from 'react-native-screens';
import { strings } from '@/locales';
import { type RouteName } from '@/model/routes';
import { UserTypeId } from '@/model/User';
import * as errors from '@/services/errors';
import {
  getActiveRouteParams,
  getActiveRouteState,
  goBack,
  goToTop,
  navigateWithParams,
} from '@/services/navigation/navigation';
import {
  ContextManager,
  initialSession,
  noopSessionFunctions,
  type Session,
} from '@/services/session';
import { Root } from './root';

// Screen content is tested elsewhere.
jest.mock('./screens', () => {
  const Blank = ({ route }: { route: { params?: { isBroken?: boolean } } }) => {
    if (route.params?.isBroken) throw new Error('Malformed task');
    return null;
  };
  return { screenFor: () => Blank };
});
jest.mock('../gate/AuthScreen', () => ({ AuthScreen: () => null }));

// Babel transforms lazy modules on first import, which can exceed the test timeout.
beforeAll(() => Promise.all([import('./stacks'), import('./tabs'), import('./drawers')]));
beforeEach(() => {
  jest.useFakeTimers();
  // React Navigation warns that `FormScreen` names both a stack and its first route.
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.useRealTimers());

async function openApp(session?: Partial<Session>) {
  const container = createNavigationContainerRef();
  render(
    <ContextManager.Provider value={{ ...noopSessionFunctions, ...initialSession, ...session }}>
      <NavigationContainer ref={container}>
        <Root />
      </NavigationContainer>
    </ContextManager.Provider>,
  );
  const settle = (move = () => {}) =>
    act(async () => {
      move();
      await jest.advanceTimersByTimeAsync(600);
    });
  await settle();
  const state = () => container.getRootState();
  return {
    settle,
    go: (name: RouteName, params?: object) =>
      settle(() => navigateWithParams(container, name, params)),
    back: () => settle(() => goBack(container)),
    toTop: () => settle(() => goToTop(container)),
    at: () => getActiveRouteState(state()),
    params: () => getActiveRouteParams(state()),
  };
}

// The first run loads the lazy chunks; the second finds them cached.
test.each([1, 2])('navigating from outside opens a deeply nested screen, run %d', async () => {
  const app = await openApp();
  await app.go('AuthStack');
  await app.go('QuestsScreen', { store: 3 });
  expect(app.at()).toBe('QuestsScreen');
  expect(app.params()).toEqual({ store: 3 });
  await app.back();
  expect(app.at()).toBe('StoresScreen');
});

test('a name resolves to the nearest route that has it', async () => {
  const app = await openApp();
  expect(app.at()).toBe('AuthScreen');

  await app.go('AuthStack');
  await app.go('StoreSelectionScreen');
  await app.go('ModalSelectStore', { from: 'onboarding' });
  expect(app.at()).toBe('ModalSelectStore');

  await app.go('App');
  expect(app.at()).toBe('StoresScreen');
  await app.back();
  expect(app.at()).toBe('StoresScreen');

  await app.go('BalanceScreen');
  await app.go('WebScreen', { url: 'x' });
  expect(app.params()).toEqual({ url: 'x' });
  await app.go('ProfileScreen');
  expect(app.at()).toBe('ProfileScreen');
  await app.go('Balance');
  expect(app.at()).toBe('BalanceScreen');
});

test('a task opens with its parameters, and its steps keep them', async () => {
  const app = await openApp();
  await app.go('App');
  await app.go('FormScreen', { quest: 7 });
  expect(app.at()).toBe('FormScreen');
  expect(app.params()).toEqual({ quest: 7 });

  await app.go('FormPickingProductList', { quest: 7, title: 'Ana' });
  expect(app.at()).toBe('PickingList');
  // On iOS 26, a swipe on a map would close the task otherwise.
  const swipes = screen.UNSAFE_getAllByType(ScreenStackItem);
  expect(swipes.map(({ props }) => props.fullScreenSwipeEnabled)).not.toContain(undefined);
  expect(app.params()).toEqual({ quest: 7, title: 'Ana' });

  // Pops back to the existing route and merges the new params into the old ones.
  await app.go('FormBody', { page: 1 });
  await app.go('FormScreen', { batch: 2 });
  expect(app.params()).toEqual({ quest: 7, batch: 2 });

  await app.go('FormBody');
  await app.toTop();
  expect(app.at()).toBe('FormScreen');
  await app.toTop();
  expect(app.at()).toBe('StoresScreen');
});

test('a web form stays open under that of another task', async () => {
  const app = await openApp();
  await app.go('App');
  await app.go('TaskScreen', { task: { id: 'a' } });
  await app.go('NoticesScreen');
  await app.go('TaskScreen', { task: { id: 'b' } });
  expect(app.params()).toEqual({ task: { id: 'b' } });
  await app.back();
  expect(app.params()).toEqual({ task: { id: 'a' } });
});

test('navigating from a task to a tab screen keeps the stack of that tab', async () => {
  const app = await openApp();
  await app.go('App');
  await app.go('TransactionsScreen');
  await app.go('FormScreen', { quest: 7 });
  await app.go('WithdrawAmountScreen', { amount: 5 });
  expect(app.at()).toBe('WithdrawAmountScreen');
  expect(app.params()).toEqual({ amount: 5 });
  await app.back();
  expect(app.at()).toBe('TransactionsScreen');
});

test.each([
  ['a trainee', UserTypeId.TRAINEE, 'AuthScreen'],
  ['any other worker', UserTypeId.STANDARD, 'StoresScreen'],
])('closing the privacy policy takes %s back to work', async (_, userTypeId, home) => {
  const app = await openApp({ userTypeId });
  await app.go('PrivacyPolicyScreen');
  fireEvent.press(screen.getByText(strings.close));
  await app.settle();
  expect(app.at()).toBe(home);
});

test('an unknown name changes nothing', async () => {
  const app = await openApp();
  await app.go('App');
  await app.go('PickingList' as RouteName);
  expect(app.at()).toBe('StoresScreen');
  expect(screen.queryAllByText('PickingList')).toHaveLength(0);
});

test('a screen that fails to render is reported, and has a way back', async () => {
  const report = jest.spyOn(errors, 'reportError').mockImplementation();
  const app = await openApp();
  await app.go('StoresScreen');
  const before = app.at();
  await app.go('QuestsScreen', { isBroken: true });
  expect(report).toHaveBeenCalledWith(new Error('Malformed task'), expect.anything());

  await act(async () => fireEvent.press(screen.getByText(strings.goBack)));
  expect(app.at()).toEqual(before);
  expect(screen.queryByText(strings.errorTitle)).toBeNull();
});
