import { type TextKey } from '@/locales';

export const PIN_LENGTH = 3;
export const RESEND_WAIT_MS = 60_000;

/** No PIN can be resent any more. */
export const EXCESSIVE_RESENDING: [TextKey, TextKey] = [
  'excessive_resending',
  'you_exceeded_the_maximum_number_of_PIN_resendings_you_must_request_a_new_one_from_support',
];

/** The toast's title and text for a refused PIN; undefined for any other failure. */
export function pinRefusalTexts(
  errorCode: unknown,
  isResendBlocked: boolean,
): [TextKey, TextKey] | undefined {
  switch (errorCode) {
    case 'incorrect_code':
      return ['incorrect_pin', 'please_try_again'];
    case 'attempts_exceeded':
      return isResendBlocked
        ? ['pin_blocked', 'you_exceeded_the_maximum_number_of_attempts_to_verify_the_PIN']
        : [
            'too_many_failed_attempts',
            'you_have_exceeded_the_attempts_to_enter_the_number_resend_a_new_PIN',
          ];
    case 'code_does_not_exist':
      return isResendBlocked ? EXCESSIVE_RESENDING : ['pin_expired', 'you_must_resend_a_new_PIN'];
    default:
      return undefined;
  }
}
