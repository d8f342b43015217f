/*
 * Runs the code screen: it waits for a code by SMS or by hand, exchanges it for a token, loads the
 * profile and starts the signup navigation. Each step sends an event to the state machine, which
 * decides whether a resend is offered. A ref holds the current state, the number of resends, and
 * whether a token was obtained or the screen was left, because callbacks from older renders must
 * read today's values. Verification attempts run one at a time, but a resend can overlap them.
 */
import { useEffect, useRef, useState } from 'react';
import { isRecord } from '@/lib/isRecord';
import { useExclusive } from '@/lib/useExclusive';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { type VerificationParams } from '@/model/routeParams/app';
import { type UserProfile } from '@/model/User';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { watchSmsCode } from '@/platform/device/smsCode';
import { showAlert } from '@/platform/dialogs/alert';
import { getRetryTimeout } from '@/services/account/errorCodes';
import { analyticsTrack } from '@/services/analytics';
import { getResponse, requestToken, requestVerificationCode } from '@/services/api/clients';
import { requireValidBody } from '@/services/api/responseChecks';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { withTraceId } from '@/services/format/formatters';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { signupNavigationStart } from '@/services/navigation/signupNavigation';
import { useSession } from '@/services/session';
import { setOAuthToken } from '@/services/storage/storage';
import { setOwner } from '@/store/perWorker';
import { store } from '@/store/store';
import {
  extractCode,
  nextState,
  codeErrorText,
  type VerificationEvent,
  type VerificationState,
} from './verificationRules';

/**
 * Matches the four digits that extractCode takes from a message; change both together.
 */
const CODE_LENGTH = 4;
/** Lets the keyboard close first, or the alert jumps. */
const ALERT_DELAY_MS = 250;

const alertFailure = (text: string, traceId: string) => showAlert('', withTraceId(text, traceId));

export function useVerification(
  navigation: Pick<ScreenNavigation, 'navigate'>,
  params: VerificationParams,
) {
  const { updateUserData } = useSession();
  const [code, setCode] = useState('');
  const [state, setState] = useState<VerificationState>('idle');
  // Mutable state shared by timers, SMS callbacks and responses, which can interleave.
  const login = useRef({ state, resends: 0, hasToken: false, isUnmounted: false });
  const { isBusy, runExclusive } = useExclusive();
  const resendTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const send = (event: VerificationEvent) => {
    // Works from the ref, not from the rendered state, so that two events in a row build on each
    // other: 'submit' then 'error' goes from receive-otp through validate-otp to offer-resend
    // before any render.
    login.current.state = nextState(login.current.state, event);
    setState(login.current.state);
  };
  const waitForResend = () => {
    // At most one resend timer may run, so a new wait replaces the old one.
    clearTimeout(resendTimer.current);
    const wait = getRetryTimeout(login.current.resends);
    resendTimer.current = setTimeout(() => send('timeout'), wait);
  };

  /** Exchanges the code for a token. Resolves to whether it succeeded. */
  async function submitCode(enteredCode: string): Promise<boolean> {
    const request = { user_id: params.userId, device_id: await deviceInfo.deviceId() };
    const result = await requestToken({ ...request, verification_code: enteredCode });
    const { data, error, traceId } = result;
    // Once the screen is gone, the answer is dropped entirely: no alert, no stored token and no
    // profile request.
    if (login.current.isUnmounted) return false;
    if (error) {
      send('error');
      alertFailure(strings[codeErrorText(error)], traceId);
      errorTrack(new Error('submit-verification-code'), { error, traceId, ...request });
      return false;
    }
    analyticsTrack('verify_phone_number', {
      userId: params.userId,
      phoneNumber: params.phoneNumber,
    });
    // Must come before logIn, which loads the profile of the user this token belongs to.
    setOAuthToken(data);
    login.current.hasToken = true;
    return true;
  }

  async function logIn() {
    const result = await getResponse<UserProfile>(k.api.USER_DATA);
    // An empty or otherwise unusable body becomes an error here, so the code below can read data
    // as a record.
    const { data, error, traceId } = requireValidBody(result, isRecord);
    if (login.current.isUnmounted) return;
    if (error) {
      send('error');
      const isBlocked = error.statusCode === 403;
      alertFailure(isBlocked ? strings.accountBlockedMessage : strings.networkError, traceId);
      errorTrack(new Error('users-me'), { error, traceId });
      return;
    }
    if (data.status === 'blocked_fraud') {
      send('error');
      showAlert(strings.accountBlockedTitle, strings.accountBlockedMessage);
      return;
    }
    // The owner is set in the store before the session update and the navigation begin, so the
    // screens that follow find it in place.
    if (data.userId) store.dispatch(setOwner(String(data.userId)));
    void updateUserData();
    send('success');
    await signupNavigationStart(data, navigation, false);
  }

  /** Presses and SMS messages are ignored while a code is being verified. */
  const submit = (enteredCode: string) =>
    void runExclusive(async () => {
      setCode(enteredCode);
      // A failure leads straight to offer-resend, so the pending wait has no further use.
      clearTimeout(resendTimer.current);
      send('submit');
      // Codes are single-use: if only the profile request failed, retry just that.
      if (login.current.hasToken || (await submitCode(enteredCode))) await logIn();
    });

  const onPressNext = () => {
    if (isBusy) return;
    // With a token in hand the length no longer matters, because submit skips the code and only
    // repeats the profile request.
    if (login.current.hasToken || code.length === CODE_LENGTH) return submit(code);
    clearTimeout(resendTimer.current);
    // 'error' has a transition only from validate-otp, so 'submit' has to come first. The pair
    // ends in offer-resend, and the worker can ask for a new code at once.
    send('submit');
    send('error');
    const text = code ? strings.verificationCodeNoValid : strings.verificationCodeEmpty;
    setTimeout(() => showAlert('', text), ALERT_DELAY_MS);
  };

  async function resendCode() {
    // Counted before waitForResend, which derives the wait from this number. The count is taken
    // back if the request fails, so a failed attempt does not lengthen later waits.
    login.current.resends += 1;
    waitForResend();
    send('retry');
    const { error, traceId } = await requestVerificationCode({
      device_platform: k.device.PLATFORM,
      device_token: params.deviceToken,
      mobile_country_iso_code: params.countryCode,
      mobile_number: params.phoneNumber,
    });
    if (!error) return;
    login.current.resends -= 1;
    // The worker may have entered an earlier code in the meantime, or left.
    if (login.current.isUnmounted || login.current.state !== 'receive-otp') return;
    // No message is coming, so the wait is cut short and 'timeout' brings the resend link back
    // immediately.
    clearTimeout(resendTimer.current);
    send('timeout');
    alertFailure(strings.networkError, traceId);
  }

  const onMessage = (text: string) => {
    // Messages without four digits in a row are ignored and leave the state as it was.
    const found = extractCode(text);
    if (found) submit(found);
  };

  // The effect subscribes once and reaches the handlers through this ref, so an SMS meets the
  // handlers of a recent render without subscribing again.
  const actions = useLatest({ send, waitForResend, onMessage });
  useEffect(() => {
    const progress = login.current;
    // React can run an effect again after its cleanup, as strict mode does in development. Without
    // this reset, every later answer would be dropped.
    progress.isUnmounted = false;
    actions.current.waitForResend();
    actions.current.send('mount');
    const stop = watchSmsCode((text) => actions.current.onMessage(text));
    return () => {
      progress.isUnmounted = true;
      clearTimeout(resendTimer.current);
      stop();
    };
  }, [actions]);

  return { state, code, setCode, onPressNext, onPressResend: () => void resendCode() };
}
