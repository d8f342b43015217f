import { DELIVERY_TYPES, QUEST_STATUS, QUEST_TYPES, type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracker';
import { type UploadAnswer } from '@/platform/tracker.types';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { k } from '@/services/config';
import { stopBGLocationContext } from '@/services/fences/checkOut';
import { handleNearGeofence, onGeofenceContext } from '@/services/fences/geofenceContext';
import { preparGeoLocationService } from '@/services/location';
import { type SessionFunctions } from '@/services/session';
import { storage } from '@/services/storage';
import { destroyTrackerToken, getTrackerToken } from '@/services/trackerToken';
import { store } from '@/store/store';
import { UserActions } from '@/store/user';
import { type SessionStore } from './sessionStore';

/** A server that refuses every token must not be asked for one without end. */
const RENEWAL_PAUSE_MS = 60_000;

const isTokenRefused = ({ responseText }: UploadAnswer) =>
  responseText.includes('Wrong JWT') ||
  (responseText.includes('_NOT_FOUND') && responseText.includes('["stop"]'));

/** Records the worker's way from the first profile load until logout or check-out. */
export function createTracking(session: SessionStore) {
  let renewedAt = 0;

  const initBGLocation: SessionFunctions['initBGLocation'] = async (
    phone,
    userId,
    skipWhenRunning = true,
  ) => {
    const isLoggedIn = session.login();
    try {
      if (skipWhenRunning && (await tracker.isEnabled())) return;
      const ownPhone = phone || (await storage.get(k.storageKeys.USER_PHONE));
      const ownId = userId || (await storage.get(k.storageKeys.USER_ID));
      if (!ownPhone || !ownId || !isLoggedIn()) return;
      const token = await getTrackerToken(ownPhone, ownId);
      if (!isLoggedIn()) return destroyTrackerToken();
      if (token) await preparGeoLocationService(token);
    } catch {
      // The worker may refuse the permission; the next profile load asks again.
    }
  };

  /** The fences stay: somebody who is checked in must still be noticed leaving. */
  async function onUpload(answer: UploadAnswer) {
    if (!isTokenRefused(answer) || Date.now() - renewedAt < RENEWAL_PAUSE_MS) return;
    renewedAt = Date.now();
    await tracker.stop().catch(() => {});
    destroyTrackerToken();
    await initBGLocation();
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
