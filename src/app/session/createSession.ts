import { appState } from '@/platform/lifecycle/appState';
import { links } from '@/platform/lifecycle/links';
import { watchForReload } from '@/platform/lifecycle/reload';
import { network } from '@/platform/network/network';
import { encryptConversationToken } from '@/services/account/conversationToken';
import { openOffer } from '@/services/checkin/openOffer';
import { watchTasks } from '@/services/checkin/presence';
import { emitAppEvent, onAppEvent } from '@/services/events';
import { sendDueReminders } from '@/services/fences/reminders';
import { type InAppNotification, type SessionFunctions } from '@/services/session';
import { purgeQuests } from '@/services/submission/purgeQuests';
import { createDialogs } from '../dialogs/dialogFunctions';
import { createEnvironment } from '../environment/environmentFunctions';
import { reduceAppState } from './foreground';
import { createLinks } from './links/createLinks';
import { createPushHandling } from './links/pushHandling';
import { createLogout } from './logout';
import { createProfileLoad } from './profileLoad';
import { sessionSetters } from './sessionSetters';
import { createSessionStore } from './sessionStore';
import { createCommsSocket, createControlTowerSocket } from './sockets';
import { createTracking } from './tracking';

/** By then the profile has usually loaded. */
const LAUNCH_LINK_DELAY_MS = 3000;

let foregroundState = { previous: 'active', handledAt: Date.now() };

/** Wires up the session. */
function createSession() {
  const session = createSessionStore();
  const tracking = createTracking(session);
  const controlTower = createControlTowerSocket(session, tracking.initBGLocation);
  const comms = createCommsSocket(session);
  const dialogs = createDialogs(session, () => functions);
  const environment = createEnvironment(session);
  const closeSockets = () => {
    session.get().socket?.disconnect();
    comms.disconnectSocketComms();
  };
  const clearData = createLogout(session, closeSockets);
  const { handleDeepLink, followLink, reopenTask } = createLinks(session, environment);

  const { retrieveUserProfile, applySavedProfile } = createProfileLoad(session, {
    clearData,
    startTracking: tracking.initBGLocation,
    installPushHandlers: createPushHandling(session, { handleDeepLink, followLink }),
    openSockets: () => {
      controlTower.initWebSocket();
      comms.connectSocketComms();
    },
    showDialogs: dialogs.showDialogs,
  });

  const functions: SessionFunctions = {
    ...sessionSetters(session),
    ...dialogs.functions,
    ...environment,
    clearData,
    applySavedProfile,
    initBGLocation: tracking.initBGLocation,
    stopBGLocation: tracking.stopBGLocation,
    joinWebSocketChannel: controlTower.joinWebSocketChannel,
    handleDeepLink: (url) => handleDeepLink(url),
    closeChatConversation: comms.closeChatConversation,
    updateUserData: async (limit, options) => {
      if (limit) session.set({ reservationLimit: limit });
      else void retrieveUserProfile(options);
      void tracking.inProgressTrackingHandler();
    },
  };

  async function reopenShopperTask() {
    const quest = await tracking.findShopperTask();
    if (quest) await reopenTask(quest);
  }

  function onAppStateChange(next: string) {
    sendDueReminders();
    const change = reduceAppState(foregroundState, next, Date.now());
    foregroundState = change.state;
    if (change.hasReturned) emitAppEvent('fromBackground');
    if (change.reopensTask) void reopenShopperTask();
  }

  function onNetworkChange(hasInternet: boolean | null) {
    if (hasInternet === session.get().hasInternet) return;
    session.set({ hasInternet });
    // No user yet: the profile load was skipped or interrupted while offline, so retry it.
    if (!hasInternet || session.get().userId) return;
    session.set({ error: null });
    void retrieveUserProfile();
  }

  const openLaunchLink = (url: string) =>
    void setTimeout(() => void handleDeepLink(url), LAUNCH_LINK_DELAY_MS);

  let stop = () => {};

  /** Starts the listeners of a mounted app. Returns an unsubscribe function. */
  function start(): () => void {
    const subscriptions = [
      watchForReload(openLaunchLink),
      controlTower.startPings(),
      network.watch(onNetworkChange),
      links.watch(({ url }) => void handleDeepLink(url)),
      appState.watch(onAppStateChange),
      openOffer.subscribe(dialogs.hideInterrupting),
      onAppEvent('navigated', dialogs.hideInterrupting),
      watchTasks(),
    ];
    void purgeQuests();
    void encryptConversationToken();
    void links.initial().then((url) => url && openLaunchLink(url));
    stop = () => subscriptions.splice(0).forEach((unsubscribe) => unsubscribe());
    return stop;
  }

  /** Ends what an earlier mount left running, except for the tracker's listeners. */
  function relaunch() {
    // React Native may unmount the earlier screens only after it has mounted the new ones.
    stop();
    closeSockets();
    session.relaunch();
  }

  /** Another banner may already have replaced the one that closed. */
  const closeNotification = (notification: InAppNotification) =>
    session.set((state) => (state.notification === notification ? { notification: null } : {}));

  /** Banners only show pushes, so their links are trusted like a push's. */
  const openNotificationLink = (url: string) =>
    void followLink(url, { isTrusted: session.captureLogin() });

  tracking.registerBGLocationEvents();
  return { ...session, functions, closeNotification, openNotificationLink, start, relaunch };
}

let runningSession: ReturnType<typeof createSession> | undefined;

/**
 * Returns the session for a newly mounted app. On Android the tracker's foreground service keeps JS
 * running after the worker has closed the app, and opening it mounts it again in the same runtime.
 * So there is one session per runtime, which also handles the tracker's events while no screen is
 * mounted, and still knows of a logout that was in progress.
 */
export function openSession() {
  if (runningSession) runningSession.relaunch();
  else runningSession = createSession();
  return runningSession;
}
