import { createLiveState } from '@/lib/liveState';
import { initialSession, type SessionState } from '@/services/session';

type Changes = Partial<SessionState>;

/** The session of the worker who is logged in, if anybody is. */
export type SessionStore = {
  get: () => SessionState;
  /** Members that are not named keep their values. */
  set: (changes: Changes | ((state: SessionState) => Changes)) => void;
  subscribe: (listener: () => void) => () => void;
  /** Answers whether the worker of now is still logged in when asked later. */
  captureLogin: () => () => boolean;
  /** The worker leaves: until the session is cleared, nobody counts as logged in. */
  endLogin: () => void;
  /** Leaves nothing to the next worker but what the phone itself reports. */
  clear: () => void;
};

export function createSessionStore(): SessionStore {
  const { get, set, replace, subscribe } = createLiveState(initialSession);
  let captureLogin: object | null = {};

  return {
    get,
    set: (changes) => set(typeof changes === 'function' ? changes(get()) : changes),
    subscribe,
    captureLogin: () => {
      const captured = captureLogin;
      return () => captured !== null && captured === captureLogin;
    },
    endLogin: () => {
      captureLogin = null;
    },
    clear: () => {
      captureLogin = {};
      replace({ ...initialSession, hasInternet: get().hasInternet, isAppReady: true });
    },
  };
}
