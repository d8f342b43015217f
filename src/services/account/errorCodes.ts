/** The backend's answers to a referral code. */
export const referralErrorFlags = {
  NOT_ENOUGH_TASKS: 'not_enough_approved_tasks',
  MAX_REFERRALS_REACHED: 'max_referrals_reached_for_user',
  REFERRAL_NOT_FOUND: 'referral_not_found',
  USER_ALREADY_REGISTERED: 'user_already_registered',
} as const;

/** The backend's answers to a one-time login code. */
export const otpCodeErrorKeys = {
  INCORRECT_CODE: 'incorrect_code',
  INVALID_CODE_LENGTH: 'invalid_code_length',
  EMPTY_CODE: 'empty_code',
  ATTEMPT_BLOCKED: 'attempt_blocked',
  ACCOUNT_BLOCKED: 'account_blocked',
} as const;

const retryWaits = [30_000, 40_000, 60_000, 90_000, 120_000];

/** How long a worker waits for another login code, by the number of codes asked for again. */
export const getRetryTimeout = (requests: number): number => retryWaits[requests] ?? 600_000;
