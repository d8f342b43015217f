import { appState } from '@/platform/appState';
import { network } from '@/platform/network';
import { idleFunctions, type SessionFunctions } from '@/services/session';
import { purgeQuests } from '@/services/submission/purgeQuests';
import { createLogout } from './logout';
import { createProfileLoad } from './profileLoad';
import { createSessionStore } from './sessionStore';
import { simpleFunctions } from './simpleFunctions';

export type AppSession = ReturnType<typeof createSession>;

/** Puts the session together. The provider makes one, and it lives as long as the app. */
export function createSession() {
  const session = createSessionStore();
  const clearData = createLogout(session);
  const retrieveUserProfile = createProfileLoad(session, {
    clearData,
    startTracking: async () => {},
    installPushHandlers: () => {},
    openSockets: () => {},
    showDialogs: () => {},
  });

  const functions: SessionFunctions = {
    ...idleFunctions,
    ...simpleFunctions(session),
    clearData,
    updateUserData: async (limit) => {
      if (limit) session.set({ reservationLimit: limit });
      else void retrieveUserProfile();
    },
  };

  /** The answer ends what was started. */
  function start(): () => void {
    const stopNetwork = network.watch((hasInternet) => {
      if (hasInternet === session.get().hasInternet) return;
      session.set({ hasInternet });
      // Nothing is known of the worker yet: the load waited for the network.
      if (hasInternet && !session.get().isAppReady) void retrieveUserProfile();
    });
    const stopAppState = appState.watch(() => {});
    void purgeQuests();
    return () => {
      stopNetwork();
      stopAppState();
    };
  }

  return { ...session, functions, start };
}
