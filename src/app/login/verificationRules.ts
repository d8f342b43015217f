import { type TextKey } from '@/locales';
import { otpCodeErrorKeys } from '@/services/account/errorCodes';
import { type ApiError } from '@/services/api/clients';

/** State machine of the one-time code login. */
export type VerificationState = 'idle' | 'receive-otp' | 'offer-resend' | 'validate-otp' | 'end';

export type VerificationEvent = 'mount' | 'timeout' | 'submit' | 'retry' | 'error' | 'success';

const transitions: Record<
  VerificationState,
  Partial<Record<VerificationEvent, VerificationState>>
> = {
  idle: { mount: 'receive-otp' },
  'receive-otp': { timeout: 'offer-resend', submit: 'validate-otp' },
  'offer-resend': { retry: 'receive-otp', submit: 'validate-otp' },
  'validate-otp': { error: 'offer-resend', success: 'end' },
  end: {},
};

/** Events with no transition from the current state are ignored. */
export const nextState = (state: VerificationState, event: VerificationEvent): VerificationState =>
  transitions[state][event] ?? state;

/** Extracts the first four consecutive digits from the SMS. */
export const extractCode = (message: string): string | undefined => /\d{4}/.exec(message)?.[0];

/** The message to show when the backend rejects the code. */
export function codeErrorText(error: ApiError): TextKey {
  switch (error.raw.response?.message) {
    case otpCodeErrorKeys.EMPTY_CODE:
      return 'verificationCodeEmpty';
    case otpCodeErrorKeys.INCORRECT_CODE:
    case otpCodeErrorKeys.INVALID_CODE_LENGTH:
      return 'verificationCodeWrong';
    case otpCodeErrorKeys.ATTEMPT_BLOCKED:
      return 'too_many_failed_attempts';
    case otpCodeErrorKeys.ACCOUNT_BLOCKED:
      return 'accountBlockedMessage';
    default:
      return 'networkError';
  }
}
