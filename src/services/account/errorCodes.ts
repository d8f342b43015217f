/** Backend error codes for a referral code. */
export const referralErrorFlags = {
  NOT_ENOUGH_TASKS: 'not_enough_approved_tasks',
  MAX_REFERRALS_REACHED: 'max_referrals_reached_for_user',
  REFERRAL_NOT_FOUND: 'referral_not_found',
  USER_ALREADY_REGISTERED: 'user_already_registered',
} as const;

/** Backend error codes for a one-time login code. */
export const otpCodeErrorKeys = {
  INCORRECT_CODE: 'incorrect_code',
  INVALID_CODE_LENGTH: 'invalid_code_length',
  EMPTY_CODE: 'empty_code',
  ATTEMPT_BLOCKED: 'attempt_blocked',
  ACCOUNT_BLOCKED: 'account_blocked',
} as const;

const RETRY_DELAYS_MS = [30_000, 40_000, 60_000, 90_000, 120_000];

/** Milliseconds until another login code can be requested, by the number of resends so far. */
export const getRetryTimeout = (requests: number): number => RETRY_DELAYS_MS[requests] ?? 600_000;
