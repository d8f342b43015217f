/*
 * Provides a session context built in three layers: the enclosing session, then fixed sample
 * values with the caller's overrides, then setters that write to local state.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { ContextManager, type SessionState, useSession } from '@/services/session';

/** A fake session for the samples, with working setters. */
export function SampleSession(props: { with?: Partial<SessionState>; children: ReactNode }) {
  const defaults = useSession();
  // `props.with` is read on the first render only; later changes to it do not reach this state.
  const [state, setState] = useState<Partial<SessionState>>({
    isAppReady: true,
    hasInternet: true,
    userId: '1',
    name: 'Ana',
    currencySymbol: '$',
    balance: 1234.5,
    ...props.with,
  });
  const session = useMemo(() => {
    // Merging into `now` keeps both changes when two setters run before a render.
    const change = (part: Partial<SessionState>) => setState((now) => ({ ...now, ...part }));
    return {
      ...defaults,
      ...state,
      // Calling it without an argument clears the error.
      updateError: (error: SessionState['error'] = null) => change({ error }),
      updateNavMenuVisibility: (isNavMenuVisible: boolean) => change({ isNavMenuVisible }),
      updateStoresVisibility: (showStoresAs: SessionState['showStoresAs'] = 'MAP') =>
        change({ showStoresAs }),
    };
  }, [defaults, state]);
  return <ContextManager.Provider value={session}>{props.children}</ContextManager.Provider>;
}
