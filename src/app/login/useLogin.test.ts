import { act, renderHook } from '@testing-library/react-native';
import { showAlert } from '@/platform/dialogs/alert';
import { push } from '@/platform/vendors/push';
import { requestVerificationCode } from '@/services/api/clients';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { useLogin } from './useLogin';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/api/clients', () => ({ requestVerificationCode: jest.fn() }));

test('login survives a network error and a missing push token', async () => {
  jest.useFakeTimers();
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
  act(() => result.current.onChangePhoneNumber('5510000001'));

  const error = { statusCode: 0 } as never;
  ask.mockResolvedValueOnce({ data: null, error, traceId: 't' });
  await start();
  expect(showAlert).toHaveBeenCalledWith('', expect.stringContaining('TraceId: t'));
  expect(result.current.isLoading).toBe(false);

  ask.mockResolvedValueOnce({ data: { user_id: '7' }, error: null, traceId: 't' });
  await start();
  const params = { userId: '7', phoneNumber: '+525510000001', countryCode: 'MX', deviceToken: '' };
  const opened = expect.objectContaining({ name: 'PhoneVerificationScreen', params });
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ payload: opened }));
  jest.useRealTimers();
});
