import { restartApp } from '@/platform/lifecycle/restart';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { analyticsStopTracking } from '@/services/analytics';
import { logout } from '@/services/api/clients';
import { sendAgainIfLost } from '@/services/api/result';
import { clearCheckin, getCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { errorStopTrackingUser, tryEach } from '@/services/errors';
import { postCheckOut, stopBGLocationContext } from '@/services/fences/checkOut';
import { clearTrackedWorker } from '@/services/location/trackerToken';
import { kvstorage, removeToken, storage } from '@/services/storage/storage';
import { store } from '@/store/store';
import { UserActions } from '@/store/user';
import { applyStoredLocale } from '../language';
import { type SessionStore } from './sessionStore';

const keys = k.storageKeys;

/** Per-worker storage keys, whose data and permissions must not carry over to the next login. */
const ownKeys = [
  keys.SUPERVISE_STORE,
  keys.USER_ID,
  keys.USER_PHONE,
  keys.FILTERS,
  keys.CHECKIN_FALLBACK,
  keys.USER_IN_GEOFENCE,
  keys.USER_ENABLE_AUTO_CHECKOUT,
  keys.INSTRUCTIONS_BATCHING_SHOWED,
  keys.INSTRUCTIONS_BATCHING_REVIEW_SHOWED,
  keys.INSTRUCTIONS_BATCHING_DELIVERY_SHOWED,
  keys.INSTRUCTIONS_BATCHING_ROUTE_SHOWED,
  keys.SUPPORT_CONVERSATION,
];

/**
 * Logs the worker out. Backend calls go first, while the token is valid; local data is then cleared
 * even if they fail. Tasks and their progress are kept.
 */
export function createLogout(session: SessionStore, closeSockets: () => void) {
  let pendingLogout: Promise<void> | undefined;

  async function runLogout() {
    // The check-in is then the other phone's, and so is the push tag, which belongs to the worker.
    const keepsCheckin = session.get().isLoggedInElsewhere;
    session.endLogin();
    void stopBGLocationContext();
    const checkin = await getCheckin();
    const isCheckedIn = !!checkin.store;
    if (isCheckedIn && !keepsCheckin) {
      // A worker who stays checked in is still offered orders, and ignoring them has consequences.
      await sendAgainIfLost(async () => ({ error: await postCheckOut(checkin, 'manual') }));
    }
    await logout();

    for (const key of ownKeys) await storage.removeItem(key);
    // After USER_ID: the support chat stores its token for as long as that one is set.
    kvstorage.delete(keys.SUPPORT_CONVERSATION);
    await clearCheckin();
    store.dispatch(UserActions.setGeolocationFallback({}));
    removeToken();
    clearTrackedWorker();
    applyStoredLocale();

    tryEach([
      () => !keepsCheckin && push.sendTags({ [keys.USER_IN_ORDER_HANDLER]: '0' }),
      errorStopTrackingUser,
      analyticsStopTracking,
      () => sessionRecorder.stop(),
    ]);

    closeSockets();
    session.clear();

    // A mounted task list would still hold the check-in in its state.
    if (isCheckedIn) restartApp();
  }

  return async function clearData(): Promise<number> {
    // Concurrent calls share one logout, or the second could log out the next worker.
    pendingLogout ??= runLogout().finally(() => {
      pendingLogout = undefined;
    });
    await pendingLogout;
    return 200;
  };
}
