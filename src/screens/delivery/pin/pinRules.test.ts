/*
 * Checks the toast title chosen for each known refusal code, with and without resending blocked.
 */
import { pinRefusalTexts } from './pinRules';

// An undefined title stands for no refusal text at all, the case in which usePinEntry shows the
// general failure alert.
it.each<[code: unknown, isResendBlocked: boolean, title: string | undefined]>([
  ['incorrect_code', false, 'incorrect_pin'],
  ['incorrect_code', true, 'incorrect_pin'],
  ['attempts_exceeded', false, 'too_many_failed_attempts'],
  ['attempts_exceeded', true, 'pin_blocked'],
  ['code_does_not_exist', false, 'pin_expired'],
  ['code_does_not_exist', true, 'excessive_resending'],
  ['Network Error', false, undefined],
  [undefined, true, undefined],
])('a PIN refused with %s (resending blocked: %s) shows %s', (code, isResendBlocked, title) => {
  expect(pinRefusalTexts(code, isResendBlocked)?.[0]).toBe(title);
});
