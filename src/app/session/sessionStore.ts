import { initialSession, type SessionState } from '@/services/session';

type Changes = Partial<SessionState>;

/** Holds the session outside the screens, so that sockets, links and timers always read the latest. */
export type SessionStore = {
  get: () => SessionState;
  /** Members that are not named keep their values. */
  set: (changes: Changes | ((state: SessionState) => Changes)) => void;
  subscribe: (listener: () => void) => () => void;
  /** Answers whether the worker of now is still logged in when asked later. */
  login: () => () => boolean;
  /** The worker leaves: until the session is cleared, nobody counts as logged in. */
  endLogin: () => void;
  /** Leaves nothing to the next worker but what the phone itself reports. */
  clear: () => void;
};

export function createSessionStore(): SessionStore {
  const listeners = new Set<() => void>();
  let state = initialSession;
  let login: object | null = {};

  const replace = (next: SessionState) => {
    state = next;
    listeners.forEach((listener) => listener());
  };

  const set: SessionStore['set'] = (changes) =>
    replace({ ...state, ...(typeof changes === 'function' ? changes(state) : changes) });

  return {
    get: () => state,
    set,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    login: () => {
      const own = login;
      return () => own !== null && own === login;
    },
    endLogin: () => {
      login = null;
    },
    clear: () => {
      login = {};
      replace({ ...initialSession, hasInternet: state.hasInternet, isAppReady: true });
    },
  };
}
