/** @jest-environment node */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Backend, startBackend } from '../../../backend/server';
import { logIn } from '../../../backend/testing';
import { setLocale } from '@/locales';
import { showAlert } from '@/platform/alert';
import type * as SessionModule from '@/services/session';
import type * as ScreenModule from './QuestsScreen';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
const alerts = jest.mocked(showAlert);

let backend: Backend;
let session: typeof SessionModule;
let QuestsScreen: typeof ScreenModule.QuestsScreen;
let userId: string;

beforeAll(async () => {
  backend = await startBackend({ quiet: true });
  Object.assign(globalThis, { location: { origin: backend.url } });
  setLocale('en');
  const { setOAuthToken, storage } = await import('@/services/storage');
  const login = await logIn(backend, '+525510000001');
  userId = login.userId;
  setOAuthToken({ access_token: login.auth.replace('Bearer ', '') });
  await storage.set('USER_ID', userId);
  session = await import('@/services/session');
  ({ QuestsScreen } = await import('./QuestsScreen'));
});
afterAll(() => backend.close());
beforeEach(() => {
  backend.world.outages.length = 0;
  alerts.mockClear();
});

const Stack = createNativeStackNavigator();

function Store({ hasInternet }: { hasInternet: boolean }) {
  const { ContextManager, idleFunctions, initialSession } = session;
  const worker = { userId, userTypeId: 1, hasInternet, isAppReady: true };
  const { store } = backend.world.tasks.need('1-audit');
  return (
    <ContextManager.Provider value={{ ...initialSession, ...idleFunctions, ...worker }}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="QuestsScreen"
            component={QuestsScreen as never}
            initialParams={{ store, userId, userTypeId: 1 }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </ContextManager.Provider>
  );
}

test('a list that was opened without the network loads once it is back', async () => {
  render(<Store hasInternet={false} />);
  await screen.findByText('You are offline');
  screen.rerender(<Store hasInternet />);
  await screen.findAllByText('Reserve');
  await act(async () => screen.unmount());
});

const refusal = (errorCode: string) => ({ errors: { errorCode, detail: 'no' } });

test.each<[string, object, RegExp]>([
  ['has too many tasks', refusal('RESERVE_LIMIT_REACHED'), /maximum of reserved tasks/],
  ['comes too late', refusal('QUEST_ALREADY_RESERVED'), /Another user has just booked/],
  ['is busy', refusal('IN_PROGRESS_LIMIT_REACHED'), /You have a task in progress/],
  ['started it elsewhere', refusal('QUEST_ALREADY_IN_PROGRESS'), /You have a task in progress/],
  ['sees an old batch', { errors: 'batch_id_mismatch' }, /This batch is not available anymore/],
  ['meets a failure', refusal('SOMETHING_ELSE'), /Something went wrong.*TraceId: \w/s],
])('a worker who %s is told so', async (_, body, text) => {
  render(<Store hasInternet />);
  await screen.findAllByText('Reserve');
  backend.world.outages.push({ path: '1-audit', method: 'POST', answer: 409, body: body as never });
  const [reserve] = screen.getAllByText('Reserve');
  if (reserve) fireEvent.press(reserve);
  await waitFor(
    () => {
      const said = alerts.mock.calls.flat().filter((part) => typeof part === 'string');
      expect(screen.queryByText(text) ?? said.find((part) => text.test(part))).toBeTruthy();
    },
    { timeout: 3000 },
  );
  await act(async () => screen.unmount());
});
