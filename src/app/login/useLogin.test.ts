/*
 * Exercises the number rules as a table, then drives the login hook with the alert and the code
 * request mocked. Storage, locale and settings are the real modules, so a test that changes the
 * language must put it back. The hook tests follow the order the hook demands: accept the terms,
 * type a number, press start, then look at the storage, the alert or the dispatched navigation
 * action.
 */
import { act, renderHook } from '@testing-library/react-native';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { settings } from '@/platform/settings';
import { push } from '@/platform/vendors/push';
import { requestVerificationCode } from '@/services/api/clients';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { kvstorage } from '@/services/storage/storage';
import { applyLocale } from '../language';
import { nationalNumber } from './phoneRules';
import { useLogin } from './useLogin';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/api/clients', () => ({ requestVerificationCode: jest.fn() }));

// "00506 8123 4567" loses its zeros first, giving 50681234567, which is too long for Costa Rica,
// so 506 is cut and 81234567 remains. "5212345678" already fits Mexico's length, so its leading 52
// is kept as part of the number. The US row keeps even its leading zero, because no supported
// country is found and the digits are returned untouched.
test.each([
  ['MX', '5512345678', '5512345678'],
  ['MX', '+52 1 55 1234-5678', '5512345678'],
  ['MX', '+52 (55) 1234 5678', '5512345678'],
  ['MX', '5212345678', '5212345678'],
  ['MX', '551234567890', undefined],
  ['CO', '57 300 123 4567', '3001234567'],
  ['CR', '8123-4567', '81234567'],
  ['CR', '00506 8123 4567', '81234567'],
  ['PE', '912 345 678', '912345678'],
  ['BR', '11 91234-5678', '11912345678'],
  ['BR', '(011) 91234-5678', '11912345678'],
  ['BR', '+55 (0)11 91234-5678', '11912345678'],
  ['BR', '55 91234-5678', '55912345678'],
  ['CL', '+56 9 1234 5678', '912345678'],
  ['US', '0 (415) 555-2671 999', '04155552671999'],
  ['MX', '-', ''],
])('in %s, "%s" is the number %s', (country, typed, number) =>
  expect(nationalNumber(typed, country)).toBe(number),
);

test('the example in the field does not limit the number', () => {
  // The example has nine digits and the typed number ten, so this fails if the length limit is
  // ever taken from the example.
  jest.replaceProperty(settings.countryPages.MX, 'PHONE_EXAMPLE', '551234567');
  expect(nationalNumber('55 1234 5678', 'MX')).toBe('5512345678');
});

/** As for a phone in another country's Spanish, where the time zone decides. */
function renderInColombia() {
  // The stored locale is needed only while the hook first renders, because the initial country is
  // computed once. Deleting the key straight after leaves a Colombian hook and nothing stored for
  // later tests.
  kvstorage.set('QUORVI_LOCALE', 'es-CO');
  const { result } = renderHook(() => useLogin());
  kvstorage.delete('QUORVI_LOCALE');
  expect(strings.language).toBe('es');
  return result;
}

test("the texts are the country's as soon as a code is requested", () => {
  // A promise that never settles holds the hook at the request, so the checks below see only what
  // happens before an answer.
  jest.mocked(requestVerificationCode).mockReturnValueOnce(new Promise(() => {}));
  const result = renderInColombia();
  act(() => result.current.onPressTerms());
  act(() => result.current.onChangePhoneNumber('300 123 4567'));
  act(() => result.current.onPressStart());
  expect(strings.language).toBe('es-CO');
  expect(kvstorage.getString('QUORVI_LOCALE')).toBe('es-CO');
  // The language is shared by the whole module, so it goes back to the value that renderInColombia
  // expects.
  applyLocale('es');
});

test("the example and the terms are the country's, whatever the language", () => {
  const result = renderInColombia();
  const { PHONE_EXAMPLE, TERMS_URL } = settings.countryPages.CO;
  expect(result.current.links.loginPhonePlaceholder).toBe(PHONE_EXAMPLE);
  expect(result.current.links.appTermsUrl).toContain(TERMS_URL);
});

test('login survives a network error and a missing push token', async () => {
  jest.useFakeTimers();
  // The push token never arrives, so the login can go on only if the wait for it ends by itself
  // within the five seconds that start() advances.
  jest.spyOn(push, 'getToken').mockReturnValue(new Promise(() => {}));
  const ask = jest.mocked(requestVerificationCode);
  const dispatch = jest.fn();
  setTopLevelNavigator({ dispatch });
  const { result } = renderHook(() => useLogin());
  const start = () =>
    act(async () => {
      result.current.onPressStart();
      await jest.advanceTimersByTimeAsync(5000);
    });
  act(() => result.current.onPressTerms());
  act(() => result.current.onChangePhoneNumber('55 1000-0001'));

  // Only the presence of an error matters to the hook, hence the cast of an incomplete object.
  const error = { statusCode: 0 } as never;
  ask.mockResolvedValueOnce({ data: null, error, traceId: 't' });
  await start();
  expect(showAlert).toHaveBeenCalledWith('', expect.stringContaining('TraceId: t'));
  expect(result.current.isLoading).toBe(false);

  // The second press needs no new input: the terms and the number survive the failed request.
  ask.mockResolvedValueOnce({ data: { user_id: '7' }, error: null, traceId: 't' });
  await start();
  // "55 1000-0001" becomes 5510000001 and gets Mexico's +52 in front. The token that never came is
  // passed on as an empty string.
  const params = { userId: '7', phoneNumber: '+525510000001', countryCode: 'MX', deviceToken: '' };
  const opened = expect.objectContaining({ name: 'PhoneVerificationScreen', params });
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ payload: opened }));
  jest.useRealTimers();
});
