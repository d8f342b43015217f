/*
 * Opens the session once per mount, mirrors its store into React and provides state and functions
 * as a single context value.
 */
import { type PropsWithChildren, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { ContextManager } from '@/services/session';
import { AppOverlays } from '../AppOverlays';
import { openSession } from './createSession';
import { Splash } from './Splash';

/** Provides the session. Shows the splash until it is known whether anybody is logged in. */
export function ContextManagerProvider({ children }: PropsWithChildren) {
  // Passed uncalled, so re-renders don't run `openSession` again, which would relaunch the running
  // session.
  const [session] = useState(openSession);
  const state = useSyncExternalStore(session.subscribe, session.get);
  const value = useMemo(() => ({ ...state, ...session.functions }), [state, session]);
  // `start` returns its unsubscribe function, which the effect runs on unmount.
  useEffect(() => session.start(), [session]);

  return (
    <ContextManager.Provider value={value}>
      {state.isAppReady ? children : <Splash />}
      <AppOverlays
        closeNotification={session.closeNotification}
        openLink={session.openNotificationLink}
      />
    </ContextManager.Provider>
  );
}
