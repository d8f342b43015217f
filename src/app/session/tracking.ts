import { isRecent } from '@/lib/isRecent';
import { DELIVERY_TYPES, QUEST_STATUS, QUEST_TYPES, type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { type UploadResponse } from '@/platform/tracking/tracker.types';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { repeatLostReport } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { stopBGLocationContext } from '@/services/fences/checkOut';
import {
  handleNearGeofence,
  onGeofenceContext,
  repeatCheckOut,
} from '@/services/fences/geofenceContext';
import { stopIfLoggedInElsewhere } from '@/services/fences/otherLogin';
import { sendDueReminders } from '@/services/fences/reminders';
import { preparGeoLocationService } from '@/services/location/location';
import {
  destroyTrackerToken,
  clearTrackedWorker,
  getTrackerToken,
} from '@/services/location/trackerToken';
import { type SessionFunctions } from '@/services/session';
import { storage } from '@/services/storage/storage';
import { store } from '@/store/store';
import { UserActions } from '@/store/user';
import { type SessionStore } from './sessionStore';

/** Prevents a renewal loop when the server rejects every token. */
const RENEWAL_THROTTLE_MS = 60_000;

const isTokenRejected = ({ responseText }: UploadResponse) =>
  responseText.includes('Wrong JWT') ||
  (responseText.includes('_NOT_FOUND') && responseText.includes('["stop"]'));

/** Tracks the worker's GPS position from the first profile load until logout or check-out. */
export function createTracking(session: SessionStore) {
  let renewedAt = 0;
  let startQueue = Promise.resolve();

  async function start(isLoggedIn: () => boolean, phone?: string, userId?: string) {
    const ownPhone = phone || (await storage.get(k.storageKeys.USER_PHONE));
    const ownId = userId || (await storage.get(k.storageKeys.USER_ID));
    if (!ownPhone || !ownId || !isLoggedIn() || session.get().isLoggedInElsewhere) return;
    const token = await getTrackerToken(ownPhone, ownId);
    if (token && isLoggedIn()) await preparGeoLocationService(token);
    if (isLoggedIn()) return;
    // The worker logged out while the permission prompt was open.
    await stopBGLocationContext();
    clearTrackedWorker();
  }

  /** Starts are serialised, or the worker would get the same permission prompt twice. */
  const initBGLocation: SessionFunctions['initBGLocation'] = (
    phone,
    userId,
    skipWhenRunning = true,
  ) => {
    const isLoggedIn = session.captureLogin();
    startQueue = startQueue
      .then(async () => {
        if (skipWhenRunning && (await tracker.isEnabled())) {
          // If the token was rejected before we subscribed, this upload fails again and renews it.
          tracker.sync().catch(() => {});
          return;
        }
        await start(isLoggedIn, phone, userId);
      })
      // The worker may deny the permission; the next profile load asks again.
      .catch(() => {});
    return startQueue;
  };

  /**
   * Renews a rejected token without stopping the tracker. If renewal fails, say in a dead spot,
   * stopping would lose a checked-in worker's positions and geofences. Only a login on another phone
   * stops it, as the positions would be taken for the worker's.
   */
  async function onUpload(response: UploadResponse) {
    const isSuccess = response.status >= 200 && response.status < 300;
    if (isSuccess) renewedAt = 0;
    const isRejected = isTokenRejected(response);
    if (isRejected && isRecent(renewedAt, RENEWAL_THROTTLE_MS)) return;
    const isFirstRejection = isRejected && !renewedAt;
    if (isRejected) renewedAt = Date.now();

    const isLoggedIn = session.captureLogin();
    if (session.get().isLoggedInElsewhere) return;
    if (await stopIfLoggedInElsewhere(isFirstRejection)) {
      if (isLoggedIn()) session.set({ isLoggedInElsewhere: true });
      return;
    }
    if (!isRejected) return;
    destroyTrackerToken();
    await initBGLocation('', '', false);
  }

  async function getInProgressQuests(): Promise<Quest[]> {
    const { hasInternet, userId } = session.get();
    if (!hasInternet || !userId) return [];
    const { data } = await getQuestsByUser({ userId });
    return (data ?? []).filter(({ status }) => status === QUEST_STATUS.IN_PROGRESS);
  }

  return {
    initBGLocation,
    stopBGLocation: stopBGLocationContext,

    /** In-store tasks need no tracking. */
    inProgressTrackingHandler: async () => {
      const [first] = await getInProgressQuests();
      if (!first || DELIVERY_TYPES.includes(first.type)) await initBGLocation();
    },

    /** The worker's in-progress Bellvo order, if any. */
    findShopperTask: async () => {
      const [first] = await getInProgressQuests();
      return first?.type === QUEST_TYPES.BELLVO_SHOPPER ? first : undefined;
    },

    registerBGLocationEvents: () => {
      tracker.on('geofence', async (event) => {
        await onGeofenceContext(event, store);
        handleNearGeofence(event, store);
      });
      tracker.on('location', ({ coords, mock }) => {
        store.dispatch(UserActions.setLocation(coords, mock));
        void repeatCheckOut();
      });
      tracker.on('heartbeat', () => void repeatLostReport());
      tracker.on('http', onUpload);
      for (const name of ['heartbeat', 'geofence', 'http'] as const)
        tracker.on(name, sendDueReminders);
    },
  };
}
