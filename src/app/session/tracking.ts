import { DELIVERY_TYPES, QUEST_STATUS, QUEST_TYPES, type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { type UploadResponse } from '@/platform/tracking/tracker.types';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { k } from '@/services/config';
import { stopBGLocationContext } from '@/services/fences/checkOut';
import { handleNearGeofence, onGeofenceContext } from '@/services/fences/geofenceContext';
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

/** A server that refuses every token must not be asked for one without end. */
const RENEWAL_THROTTLE_MS = 60_000;

const isTokenRejected = ({ responseText }: UploadResponse) =>
  responseText.includes('Wrong JWT') ||
  (responseText.includes('_NOT_FOUND') && responseText.includes('["stop"]'));

/** Records the worker's way from the first profile load until logout or check-out. */
export function createTracking(session: SessionStore) {
  let renewedAt = 0;
  let startQueue = Promise.resolve();

  async function start(isLoggedIn: () => boolean, phone?: string, userId?: string) {
    const ownPhone = phone || (await storage.get(k.storageKeys.USER_PHONE));
    const ownId = userId || (await storage.get(k.storageKeys.USER_ID));
    if (!ownPhone || !ownId || !isLoggedIn()) return;
    const token = await getTrackerToken(ownPhone, ownId);
    if (token && isLoggedIn()) await preparGeoLocationService(token);
    if (isLoggedIn()) return;
    // Asking for the permission can outlast the login.
    await stopBGLocationContext();
    clearTrackedWorker();
  }

  /** One start after the other, or the worker is asked for the same permission twice. */
  const initBGLocation: SessionFunctions['initBGLocation'] = (
    phone,
    userId,
    skipWhenRunning = true,
  ) => {
    const isLoggedIn = session.captureLogin();
    startQueue = startQueue
      .then(async () => {
        if (skipWhenRunning && (await tracker.isEnabled())) {
          // A token that was refused before the session listened is refused again, and renewed.
          tracker.sync().catch(() => {});
          return;
        }
        await start(isLoggedIn, phone, userId);
      })
      // The worker may refuse the permission; the next profile load asks again.
      .catch(() => {});
    return startQueue;
  };

  /**
   * The tracker runs on meanwhile: without a new token at once, such as in a dead spot, the way and
   * the fences of somebody who is checked in would be lost.
   */
  async function onUpload(response: UploadResponse) {
    const isSuccess = response.status >= 200 && response.status < 300;
    if (isSuccess) renewedAt = 0;
    if (!isTokenRejected(response) || Date.now() - renewedAt < RENEWAL_THROTTLE_MS) return;
    renewedAt = Date.now();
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

    /** Somebody who works inside a store needs no tracking for it. */
    inProgressTrackingHandler: async () => {
      const [first] = await getInProgressQuests();
      if (!first || DELIVERY_TYPES.includes(first.type)) await initBGLocation();
    },

    /** The client's order that the worker is in the middle of. */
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
      });
      tracker.on('http', onUpload);
    },
  };
}
