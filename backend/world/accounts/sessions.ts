import { randomBytes } from 'node:crypto';
import type { Worker } from '../workers';

type Tokens = {
  access_token: string;
  refresh_token: string;
  token_type: 'bearer';
  expires_in: number;
};

type Session = { worker: Worker; deviceId: string; expiresAt: number; refreshToken: string };
type Refresh = { worker: Worker; deviceId: string; issued?: Tokens; usedAt?: number };

const TOKEN_TTL_S = 3600;

/** The app may refresh from two clients at once, so a just-used token returns the same result. */
const REUSE_WINDOW_MS = 60_000;

/** Access and refresh tokens, by worker and device. */
export class Sessions {
  private readonly access = new Map<string, Session>();
  private readonly refreshes = new Map<string, Refresh>();
  /** Each worker's most recent login device; the others get a 409. */
  private readonly lastDevice = new Map<string, string>();

  logIn(worker: Worker, deviceId: string): Tokens {
    this.lastDevice.set(worker.profile.userId, deviceId);
    return this.issue(worker, deviceId);
  }

  refresh(token: string): Tokens | undefined {
    const entry = this.refreshes.get(token);
    if (!entry) return undefined;
    if (entry.issued && Date.now() - (entry.usedAt ?? 0) > REUSE_WINDOW_MS) return undefined;
    entry.issued ??= this.issue(entry.worker, entry.deviceId);
    entry.usedAt ??= Date.now();
    return entry.issued;
  }

  workerOf(token: string): Worker | undefined {
    const session = this.access.get(token);
    return session && session.expiresAt > Date.now() ? session.worker : undefined;
  }

  /** The device of the worker's most recent login. */
  deviceOf(userId: string): string | undefined {
    return this.lastDevice.get(userId);
  }

  isOpenElsewhere(token: string): boolean {
    const session = this.access.get(token);
    return !!session && this.lastDevice.get(session.worker.profile.userId) !== session.deviceId;
  }

  logOut(token: string): boolean {
    const session = this.access.get(token);
    if (!session) return false;
    this.refreshes.delete(session.refreshToken);
    return this.access.delete(token);
  }

  /** Expires the access tokens now; `refused` also revokes the refresh tokens. */
  expire(userId: string | undefined, refused: boolean) {
    for (const session of this.access.values()) {
      if (!userId || session.worker.profile.userId === userId) session.expiresAt = 0;
    }
    if (!refused) return;
    for (const [token, { worker }] of this.refreshes) {
      if (!userId || worker.profile.userId === userId) this.refreshes.delete(token);
    }
  }

  private issue(worker: Worker, deviceId: string): Tokens {
    const tokens: Tokens = {
      access_token: randomBytes(24).toString('hex'),
      refresh_token: randomBytes(24).toString('hex'),
      token_type: 'bearer',
      expires_in: TOKEN_TTL_S,
    };
    this.access.set(tokens.access_token, {
      worker,
      deviceId,
      expiresAt: Date.now() + TOKEN_TTL_S * 1000,
      refreshToken: tokens.refresh_token,
    });
    this.refreshes.set(tokens.refresh_token, { worker, deviceId });
    return tokens;
  }
}
