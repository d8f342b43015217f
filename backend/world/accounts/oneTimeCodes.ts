/*
 * Issues four-digit login codes and checks what the user typed. Each user has at most one code,
 * kept in memory: a new one replaces the old and starts again with ten minutes and no failed
 * attempts.
 */
import { randomInt } from 'node:crypto';

type Code = { code: string; expiresAt: number; failedAttempts: number };
type CodeCheckResult =
  'ok' | 'empty_code' | 'invalid_code_length' | 'incorrect_code' | 'attempt_blocked';

const MAX_FAILED_ATTEMPTS = 5;

/** The codes that the platform would send by SMS. */
export class OneTimeCodes {
  private readonly codes = new Map<string, Code>();

  issue(userId: string): string {
    // Padding keeps small numbers at four digits, so 42 becomes "0042".
    const code = String(randomInt(10_000)).padStart(4, '0');
    this.codes.set(userId, { code, expiresAt: Date.now() + 10 * 60_000, failedAttempts: 0 });
    return code;
  }

  last(userId: string): string | undefined {
    return this.codes.get(userId)?.code;
  }

  /** A correct code is consumed. */
  check(userId: string, typed: string): CodeCheckResult {
    if (!typed) return 'empty_code';
    if (typed.length !== 4) return 'invalid_code_length';
    const stored = this.codes.get(userId);
    if (!stored || stored.expiresAt < Date.now()) return 'incorrect_code';
    // Tested before the comparison, so after five wrong codes even the right one is refused.
    if (stored.failedAttempts >= MAX_FAILED_ATTEMPTS) return 'attempt_blocked';
    if (stored.code !== typed) {
      stored.failedAttempts += 1;
      return 'incorrect_code';
    }
    this.codes.delete(userId);
    return 'ok';
  }
}
