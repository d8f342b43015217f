/*
 * Mounts the receipt above a quests route in a real stack navigator and checks that each way of
 * closing it leads to a single `restartApp` call, until the failure callback allows another.
 * Restart and link handling are mocked, and fake timers drive the countdown and the delay.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType } from 'react';
import { reloadOnLink } from '@/platform/lifecycle/reload';
import { restartApp } from '@/platform/lifecycle/restart';
import { testids } from '@/theme/testids';
import { CheckinSuccess } from './CheckinSuccess';

jest.mock('@/platform/lifecycle/restart', () => ({ restartApp: jest.fn() }));
jest.mock('@/platform/lifecycle/reload', () => ({ reloadOnLink: jest.fn(() => () => {}) }));

const { Navigator, Screen } = createNativeStackNavigator();
const navigation = createNavigationContainerRef<{ QuestsScreen: undefined }>();

const pressButton = () => fireEvent.press(screen.getByTestId(testids.orderHandler.buttonMap));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The countdown case waits 10,240 ms, a little past the ten seconds of the receipt. The link case
// calls the callback that was last handed to `reloadOnLink`.
test.each([
  ['its button', pressButton],
  ['its countdown', () => jest.advanceTimersByTimeAsync(10_240)],
  ['going back', () => navigation.goBack()],
  ['another page', () => navigation.navigate('QuestsScreen', undefined, { pop: true })],
  ['a link', () => jest.mocked(reloadOnLink).mock.lastCall?.[0]()],
])('%s restarts the app once, and again if that has failed', async (_way, close) => {
  jest.mocked(restartApp).mockClear();
  const routes = [{ name: 'QuestsScreen' }, { name: 'CheckinSuccess' }];
  render(
    <NavigationContainer ref={navigation} initialState={{ routes }}>
      <Navigator>
        <Screen name="QuestsScreen">{() => null}</Screen>
        <Screen name="CheckinSuccess" component={CheckinSuccess as ComponentType<object>} />
      </Navigator>
    </NavigationContainer>,
  );
  const restartsAfter = async (action: () => unknown) => {
    await act(async () => {
      await action();
      await jest.advanceTimersByTimeAsync(500);
    });
    return jest.mocked(restartApp).mock.calls.length;
  };
  expect(await restartsAfter(close)).toBe(1);
  // The earlier restart is still pending, so this press is ignored and the count stays at 1.
  expect(await restartsAfter(pressButton)).toBe(1);

  // The argument of `restartApp` is the receipt's `reopen`; calling it makes the same way of
  // closing work a second time.
  const [onFailure] = jest.mocked(restartApp).mock.lastCall ?? [];
  act(() => onFailure?.());
  expect(await restartsAfter(close)).toBe(2);
  screen.unmount();
});
