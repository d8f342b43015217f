import { createLiveState } from '@/lib/liveState';
import { initialSession, type SessionState } from '@/services/session';

type Changes = Partial<SessionState>;

export type SessionStore = {
  get: () => SessionState;
  /** Shallow-merges the changes. */
  set: (changes: Changes | ((state: SessionState) => Changes)) => void;
  subscribe: (listener: () => void) => () => void;
  /** Captures the current login. The returned function tells whether it is still active. */
  captureLogin: () => () => boolean;
  /** Starts a logout: until `clear`, no captured login counts as active. */
  endLogin: () => void;
  /** Resets everything except the network status. */
  clear: () => void;
  /** Resets everything except the login, as when the app is launched. */
  relaunch: () => void;
};

export function createSessionStore(): SessionStore {
  const { get, set, replace, subscribe } = createLiveState(initialSession);
  let login: object | null = {};

  return {
    get,
    set: (changes) => set(typeof changes === 'function' ? changes(get()) : changes),
    subscribe,
    captureLogin: () => {
      const captured = login;
      return () => captured !== null && captured === login;
    },
    endLogin: () => {
      login = null;
    },
    clear: () => {
      login = {};
      replace({ ...initialSession, hasInternet: get().hasInternet, isAppReady: true });
    },
    relaunch: () => replace(initialSession),
  };
}
