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
  /** The worker leaves: nothing of the session stays but what the phone itself reports. */
  endLogin: () => void;
};

export function createSessionStore(): SessionStore {
  const listeners = new Set<() => void>();
  let state = initialSession;
  let logins = 0;

  const set: SessionStore['set'] = (changes) => {
    state = { ...state, ...(typeof changes === 'function' ? changes(state) : changes) };
    listeners.forEach((listener) => listener());
  };

  return {
    get: () => state,
    set,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    login: () => {
      const own = logins;
      return () => own === logins;
    },
    endLogin: () => {
      logins += 1;
    },
  };
}
