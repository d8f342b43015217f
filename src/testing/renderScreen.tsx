import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { type ComponentType, type PropsWithChildren, useMemo, useSyncExternalStore } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { routerOf } from '@/app/navigator/router';
import { sessionFieldsOf, userTypeDataOf } from '@/app/session/profileRules';
import { sessionSetters } from '@/app/session/sessionSetters';
import { createSessionStore } from '@/app/session/sessionStore';
import { QuorviToast } from '@/app-components/toast/QuorviToast';
import { deepMerge } from '@/lib/deepMerge';
import { type ParamsArg, type RouteParams } from '@/model/routeParams';
import { type RouteName, type RouteNode, routes } from '@/model/routes';
import { type SubmissionRecord } from '@/model/Submission';
import { freeNavigation, navigate, setTopLevelNavigator } from '@/services/navigation/navigation';
import { type ScreenProps } from '@/services/navigation/screen.types';
import {
  ContextManager,
  noopSessionFunctions,
  type SavedProfile,
  type Session,
  type SessionState,
} from '@/services/session';
import { actions, store, StoreProvider } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import './alerts';
import { logInAs } from './backend';

export type RenderScreenOptions = {
  /** The phone number of the logged-in worker; Ana by default. */
  worker?: string;
  /** Overrides of the session: values, or functions such as `updateUserData: jest.fn()`. */
  session?: Partial<Session>;
  /** Progress on tasks by task id, each merged over a new record. */
  records?: Record<string, Partial<SubmissionRecord>>;
  /** The route under the screen, where going back leads. */
  from?: RouteName;
  /** More real screens. Every other route renders nothing. */
  screens?: { [Name in RouteName]?: ComponentType<ScreenProps<Name>> };
};

const namesIn = (node: RouteNode): string[] =>
  node === 'screen'
    ? []
    : Object.entries(node.routes).flatMap(([name, child]) => [name, ...namesIn(child)]);

const routeNames = [...new Set(namesIn(routes))];

const Stack = createNativeStackNavigator();
const Empty = () => null;
const router = routerOf({
  kind: 'stack',
  routes: Object.fromEntries(routeNames.map((name) => [name, 'screen'])),
});

const PHONE = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * Renders a screen for a logged-in worker, with the real store and the stand-in backend. All routes
 * share one stack, so a test can see where the screen navigates to.
 */
export async function renderScreen<Name extends RouteName>(
  Screen: ComponentType<ScreenProps<NoInfer<Name>>>,
  name: Name,
  params: RouteParams[NoInfer<Name>],
  { worker, session: overrides, records = {}, from, screens }: RenderScreenOptions = {},
) {
  const session = await createTestSession(worker, overrides);
  for (const [id, record] of Object.entries(records)) {
    const whole = { ...createSubmissionRecord(id), ...record };
    store.dispatch(actions.SubmissionActions.setNewSubmission(whole));
  }
  const components = { ...screens, [name]: Screen } as Record<string, ComponentType | undefined>;
  const navigator = createNavigationContainerRef<ParamListBase>();
  setTopLevelNavigator(navigator);

  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <StoreProvider>
        <session.Provider>
          <NavigationContainer
            ref={navigator}
            initialState={{ routes: [...(from ? [{ name: from }] : []), { name, params }] }}
          >
            <Stack.Navigator UNSTABLE_router={router}>
              {routeNames.map((route) => (
                <Stack.Screen key={route} name={route} component={components[route] ?? Empty} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
          <QuorviToast />
        </session.Provider>
      </StoreProvider>
    </SafeAreaProvider>,
  );
  // Lets the effects of the first render settle.
  await act(async () => {});
  // Starts the navigation lock, as if the screen had just opened: it must not drop a press.
  freeNavigation();
  navigate({ dispatch: () => {} }, 'StoresScreen');

  return {
    /** The name and params of the route in view. */
    currentRoute: () => navigator.getCurrentRoute(),
    /** The names of the routes on the stack, bottom first. */
    stack: () => navigator.getRootState()?.routes.map((route) => route.name),
    navigate: <To extends RouteName>(route: To, ...[routeParams]: ParamsArg<To>) =>
      act(async () => navigator.dispatch(CommonActions.navigate(route, routeParams))),
    getSession: session.get,
    setSession: (changes: Partial<SessionState>) => act(async () => session.set(changes)),
  };
}

/** The real session state, without tracking, sockets or links: their functions do nothing. */
async function createTestSession(worker: string | undefined, overrides?: Partial<Session>) {
  const profile = await logInAs(worker);
  const session = createSessionStore();
  session.set({
    ...sessionFieldsOf(profile),
    userTypeData: userTypeDataOf(profile, []),
    isAppReady: true,
    hasInternet: true,
    ...overrides,
  });
  const functions = {
    ...noopSessionFunctions,
    ...sessionSetters(session),
    applySavedProfile: (changes: SavedProfile) => session.set(deepMerge(session.get(), changes)),
  };

  function Provider({ children }: PropsWithChildren) {
    const state = useSyncExternalStore(session.subscribe, session.get);
    const value = useMemo(() => ({ ...functions, ...state }), [state]);
    return <ContextManager.Provider value={value}>{children}</ContextManager.Provider>;
  }

  return { ...session, Provider };
}
