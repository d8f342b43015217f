import { randomInt } from 'node:crypto';

type Code = { code: string; until: number; wrong: number };
export type CodeAnswer =
  'ok' | 'empty_code' | 'invalid_code_length' | 'incorrect_code' | 'attempt_blocked';

const maxWrong = 5;

/** The codes that the platform would send by SMS. */
export class OneTimeCodes {
  private readonly codes = new Map<string, Code>();

  issue(userId: string): string {
    const code = String(randomInt(10_000)).padStart(4, '0');
    this.codes.set(userId, { code, until: Date.now() + 10 * 60_000, wrong: 0 });
    return code;
  }

  last(userId: string): string | undefined {
    return this.codes.get(userId)?.code;
  }

  /** A code that was right is used up. */
  check(userId: string, typed: string): CodeAnswer {
    if (!typed) return 'empty_code';
    if (typed.length !== 4) return 'invalid_code_length';
    const held = this.codes.get(userId);
    if (!held || held.until < Date.now()) return 'incorrect_code';
    if (held.wrong >= maxWrong) return 'attempt_blocked';
    if (held.code !== typed) {
      held.wrong += 1;
      return 'incorrect_code';
    }
    this.codes.delete(userId);
    return 'ok';
  }
}
