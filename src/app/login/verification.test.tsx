/*
 * Tests the code rules on their own, then the whole verification screen with SMS, alerts, flags
 * and the API client replaced. Messages are injected through the listener that the screen
 * registers, so a test must render the screen before delivering one. The store and the token
 * storage are real, which lets the tests check what a login leaves behind.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { getResponse, requestToken, requestVerificationCode } from '@/services/api/clients';
import { getAccessToken } from '@/services/storage/storage';
import { store } from '@/store/store';
import { PhoneVerificationScreen } from './PhoneVerificationScreen';
import { extractCode, codeErrorText } from './verificationRules';

/**
 * Does nothing until the screen mounts and the mock below puts the hook's own listener here.
 */
let receive = (_text: string) => {};
jest.mock('@/platform/device/smsCode', () => ({
  watchSmsCode: (listener: typeof receive) => {
    receive = listener;
    return () => {};
  },
}));
// The real Split client keeps polling, so Jest would never exit.
jest.mock('@/platform/vendors/flags', () => ({
  // 'control' is what Split returns when it has no treatment to give.
  startFlags: () => () => ({
    getTreatment: () => 'control',
    whenReadyFromCache: async () => {},
  }),
}));
jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/api/clients', () => ({
  getResponse: jest.fn(),
  requestToken: jest.fn(),
  requestVerificationCode: jest.fn(),
}));

// A longer run of digits is cut, so 482193 gives 4821. "01 800" has no four digits in a row and
// gives nothing.
test.each([
  ['Quorvi: 4821 es tu código', '4821'],
  ['Tu código es 482193', '4821'],
  ['Llámanos al 01 800', undefined],
])('the code in "%s" is %s', (message, code) => expect(extractCode(message)).toBe(code));

// A rejection without a message falls through to the network error text.
test.each([
  ['empty_code', 'verificationCodeEmpty'],
  ['incorrect_code', 'verificationCodeWrong'],
  ['attempt_blocked', 'too_many_failed_attempts'],
  ['account_blocked', 'accountBlockedMessage'],
  [undefined, 'networkError'],
])('the error "%s" shows %s', (message, text) => {
  const raw = { message: '', type: 'response', response: { message } } as const;
  expect(codeErrorText({ statusCode: 400, statusText: '', raw })).toBe(text);
});

/**
 * Renders the screen with a backend that accepts any code and returns a profile of the given
 * status. Calls to requestToken are cleared so that each test counts its own.
 */
function open(status: string) {
  const answer = { data: { access_token: 'abc' }, error: null, traceId: 't' };
  jest.mocked(requestToken).mockClear().mockResolvedValue(answer);
  jest.mocked(getResponse).mockResolvedValue({
    data: { userId: '7', status, country: 'MX' },
    error: null,
    traceId: 't',
  });
  const navigation = { navigate: jest.fn(), goBack: jest.fn() };
  const params = { userId: '7', phoneNumber: '+52551', countryCode: 'MX', deviceToken: '' };
  render(
    <PhoneVerificationScreen
      navigation={navigation}
      route={{ key: 'a', name: 'PhoneVerificationScreen', params }}
    />,
  );
  return navigation;
}

test('the SMS code logs the worker in automatically, once', async () => {
  const navigation = open('active');
  act(() => receive('Sin código'));
  expect(requestToken).not.toHaveBeenCalled();
  // Both messages arrive before the first exchange can finish. The second must be dropped, or 9999
  // would replace the code on screen and ask for a second token.
  act(() => {
    receive('Quorvi: 4821');
    receive('Quorvi: 9999');
  });
  expect(screen.getByDisplayValue('4821')).toBeTruthy();
  await waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('App', undefined));
  expect(requestToken).toHaveBeenCalledTimes(1);
  expect(getAccessToken()).toBe('abc');
  expect(store.getState().submission.ownerId).toBe('7');
  expect(showAlert).not.toHaveBeenCalled();
});

test('a worker blocked for fraud stays on the code screen', async () => {
  const navigation = open('blocked_fraud');
  act(() => receive('Quorvi: 4821'));
  // The alert is the last step of the blocked path, so once it has appeared the absence of
  // navigation means something.
  await waitFor(() => expect(showAlert).toHaveBeenCalled());
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test('an empty profile is a failure, and the next try needs no new code', async () => {
  const navigation = open('active');
  jest.mocked(showAlert).mockClear();
  // Only the first profile request is empty; the next one falls back to the valid answer set in
  // open().
  jest.mocked(getResponse).mockResolvedValueOnce({ data: '', error: null, traceId: 't' });
  await act(async () => receive('Quorvi: 4821'));
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1));
  expect(navigation.navigate).not.toHaveBeenCalled();

  // The token from the first try is kept, so this message leads to a profile request alone. The
  // final count of one token request proves it.
  await act(async () => receive('Quorvi: 4821'));
  await waitFor(() => expect(navigation.navigate).toHaveBeenCalledWith('App', undefined));
  expect(requestToken).toHaveBeenCalledTimes(1);
});

test('a failed resend is reported, and neither delays nor lengthens the next one', async () => {
  // Has to precede open(), because the resend timer starts on mount and must belong to the fake
  // clock.
  jest.useFakeTimers();
  open('active');
  jest.mocked(showAlert).mockClear();
  const ask = jest.mocked(requestVerificationCode);
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const link = () => screen.queryByText(strings.resendCode);
  const press = () => act(async () => fireEvent.press(screen.getByText(strings.resendCode)));

  // The first wait is over after 30 seconds, which makes the resend link appear.
  await wait(30);
  ask.mockResolvedValueOnce({ data: null, error: { statusCode: 0 } as never, traceId: 't' });
  await press();
  expect(showAlert).toHaveBeenCalledWith('', expect.stringContaining(strings.networkError));

  ask.mockResolvedValueOnce({ data: { user_id: '7' }, error: null, traceId: 't' });
  // Possible without waiting, since the failed request brought the link back at once.
  await press();
  expect(link()).toBeNull();
  // The link is still hidden after 39 seconds and returns at 40, the wait after one resend. The
  // failed attempt is not counted, and its own timer does not show the link early.
  await wait(39);
  expect(link()).toBeNull();
  await wait(1);
  expect(link()).toBeTruthy();
  expect(showAlert).toHaveBeenCalledTimes(1);
  // Unmounting while the clock is still fake lets the cleanup clear its timer there.
  screen.unmount();
  jest.useRealTimers();
});
