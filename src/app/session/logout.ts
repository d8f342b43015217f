import { restartApp } from '@/platform/lifecycle/restart';
import { push } from '@/platform/vendors/push';
import { sessionRecorder } from '@/platform/vendors/sessionRecorder';
import { analyticsStopTracking } from '@/services/analytics';
import { logout } from '@/services/api/clients';
import { clearCheckin, getCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { errorStopTrackingUser } from '@/services/errors';
import { postCheckOut, stopBGLocationContext } from '@/services/fences/checkOut';
import { clearTrackedWorker } from '@/services/location/trackerToken';
import { kvstorage, removeToken, storage } from '@/services/storage/storage';
import { store } from '@/store/store';
import { UserActions } from '@/store/user';
import { applyStoredLocale } from '../language';
import { type SessionStore } from './sessionStore';

const keys = k.storageKeys;

/** What the phone keeps about a worker and must not show to the next one, or let him do. */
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
];

/**
 * Logs the worker out. The backend is asked while the token still works; whatever it answers, the
 * phone then forgets the worker. The tasks and their progress stay.
 */
export function createLogout(session: SessionStore, closeSockets: () => void) {
  let pendingLogout: Promise<void> | undefined;

  async function runLogout() {
    session.endLogin();
    void stopBGLocationContext();
    const checkin = await getCheckin();
    const isCheckedIn = !!checkin.store;
    if (isCheckedIn) await postCheckOut(checkin, 'manual');
    await logout();

    for (const key of ownKeys) await storage.removeItem(key);
    await clearCheckin();
    store.dispatch(UserActions.setGeolocationFallback({}));
    removeToken();
    clearTrackedWorker();
    kvstorage.delete(keys.QUORVI_LOCALE);
    applyStoredLocale();

    push.sendTags({ [keys.USER_IN_ORDER_HANDLER]: '0' });
    errorStopTrackingUser();
    analyticsStopTracking();
    sessionRecorder.stop();

    closeSockets();
    session.clear();

    // A task list that is open somewhere still believes in the check-in.
    if (isCheckedIn) restartApp();
  }

  return async function clearData(): Promise<number> {
    // A second press joins the first, or it would log out whoever comes next.
    pendingLogout ??= runLogout().finally(() => {
      pendingLogout = undefined;
    });
    await pendingLogout;
    return 200;
  };
}
