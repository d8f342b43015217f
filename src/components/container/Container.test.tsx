import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type AppStateStatus } from 'react-native';
import { setLocale } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';
import { ContextManager, type Session, useSession } from '@/services/session';
import { Container } from './Container';

const mockListeners = new Set<(state: AppStateStatus) => void>();
const setAppState = (state: AppStateStatus) => mockListeners.forEach((listener) => listener(state));

jest.mock('@/platform/lifecycle/appState', () => ({
  appState: {
    current: () => 'active',
    watch: (listener: (state: AppStateStatus) => void) => {
      mockListeners.add(listener);
      return () => void mockListeners.delete(listener);
    },
  },
}));
jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/api/clients', () => ({ getResponse: jest.fn() }));

beforeAll(() => setLocale('en'));
beforeEach(() => jest.clearAllMocks());

/** Calls, in order. */
let events: string[];

function show(session: Partial<Session>, screens = 1) {
  events = [];
  const log = (event: string) => async () => void events.push(event);
  jest.spyOn(links, 'open').mockImplementation(log('store page'));
  const navigation = { dispatch: () => void events.push('gate') };
  function WithSession() {
    const value: Session = {
      ...useSession(),
      hasInternet: true,
      isAppReady: true,
      updateUserData: log('profile'),
      clearData: async () => events.push('logout'),
      updateError: (error) => void events.push(error ? 'error' : 'no error'),
      ...session,
    };
    return (
      <ContextManager.Provider value={value}>
        {Array.from({ length: screens }, (_, index) => (
          <Container key={index} navigation={navigation} />
        ))}
      </ContextManager.Provider>
    );
  }
  render(<WithSession />);
}

const mockResponse = (result: object) =>
  jest.mocked(getResponse).mockResolvedValue(result as never);
const status = (name: string) =>
  mockResponse({ data: { status: name }, error: null, traceId: 't1' });
const returnToForeground = () =>
  act(async () => {
    setAppState('background');
    setAppState('active');
  });
const alerts = () => jest.mocked(showAlert).mock.calls;
const pressButton = (index: number) => act(async () => alerts().at(-1)?.[2]?.[index]?.onPress?.());

test.each([
  ['reloads the profile', true, ['profile']],
  ['asks nothing without a network', false, []],
])('returning to the foreground %s', async (_name, hasInternet, expected) => {
  status('UP_TO_DATE');
  show({ hasInternet });
  await returnToForeground();
  expect(events).toEqual(expected);
  expect(showAlert).not.toHaveBeenCalled();
});

test('only one of several stacked screens runs the check', async () => {
  status('UPGRADE_RECOMMENDED');
  show({}, 2);
  await returnToForeground();
  await returnToForeground();
  expect(alerts()).toHaveLength(2);
  expect(events).toEqual(['profile', 'profile']);
});

test('a return to the foreground counts even if the app was backgrounded during the last check', async () => {
  let finish: (response: never) => void = () => {};
  jest.mocked(getResponse).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  show({});
  await returnToForeground();
  await act(async () => {
    setAppState('background');
    finish({ data: null, error: null } as never);
  });
  status('UP_TO_DATE');
  await act(async () => setAppState('active'));
  expect(events).toEqual(['profile', 'profile']);
});

test('an outdated app opens its store listing before logging out, and keeps prompting', async () => {
  status('UPGRADE_REQUIRED');
  show({});
  await returnToForeground();
  events = [];
  await pressButton(0);
  expect(events).toEqual(['store page', 'logout', 'gate']);
  expect(alerts()).toHaveLength(2);
});

test.each([
  ['ios', k.stores.appStoreUrl],
  ['android', k.stores.url],
])('on %s, an upgrade opens %s', async (platform, page) => {
  const device = jest.replaceProperty(k.device, 'PLATFORM', platform);
  status('UPGRADE_RECOMMENDED');
  show({});
  await returnToForeground();
  await pressButton(0);
  expect(links.open).toHaveBeenCalledWith(page);
  device.restore();
});

test('a recommended upgrade can be postponed', async () => {
  status('UPGRADE_RECOMMENDED');
  show({});
  await returnToForeground();
  events = [];
  expect(alerts()[0]?.[2]).toHaveLength(2);
  await pressButton(0);
  expect(events).toEqual(['store page']);
  expect(alerts()).toHaveLength(1);
});

test.each([
  ['silently', '1001', true],
  ['with its errors if there is none yet', '', false],
])('after a failed check the profile reloads %s', async (_name, userId, isSilent) => {
  mockResponse({ data: null, error: { statusCode: 500 }, traceId: 't1' });
  const updateUserData = jest.fn();
  show({ userId, updateUserData });
  await returnToForeground();
  expect(alerts()).toEqual([]);
  expect(updateUserData.mock.calls).toEqual([[undefined, { isSilent }]]);
});

const leaving = ['no error', 'logout', 'gate'];

test.each([
  ['a failed first load runs again', 500, false, '', 'OK', ['no error', 'profile']],
  ['a later failure is only put away', 500, false, '1001', 'OK', ['no error']],
  ['a second login ends the first', 409, false, '1001', 'Understood', leaving],
  ['who has to log in again is led there', 400, true, '1001', 'Understood', leaving],
])('%s', async (_name, statusCode, isLoginOver, userId, button, expected) => {
  show({ error: { statusCode, statusText: 'Down', traceId: 't9', isLoginOver }, userId }, 2);
  screen.getByText(/Down TraceId: t9/);
  await act(async () => fireEvent.press(screen.getByText(button)));
  expect(events).toEqual(expected);
});
