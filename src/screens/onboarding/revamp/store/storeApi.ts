/*
 * Wraps the requests of the store step: suggestions near a position, a brand's configuration, its
 * courses, and the address of a media file. Bodies of the two brand requests are checked here, so
 * callers test `error` and then read `data` directly.
 */
import axios from 'axios';
import { type Course, type StoreConfig, type StoreSuggestion } from '@/model/Onboarding';
import { type Coordinates } from '@/model/wire';
import { hasField, requireValidBody } from '@/services/api/responseChecks';
import {
  apiClient,
  type ApiError,
  getCourses,
  getListApiClient,
  getStoreConfig,
  settle,
} from '@/services/api/restApi';
import { k } from '@/services/config';
import { alertServerError } from '@/services/device/alerts';
import { errorTrack } from '@/services/errors';

export const getStoreSuggestions = (at: Coordinates, country: string, vehicleType: string) =>
  getListApiClient<StoreSuggestion>(
    k.api.STORE_SUGGESTION_STANDALONE_VERTICALS(
      at.latitude,
      at.longitude,
      k.device.PLATFORM,
      country,
      vehicleType,
    ),
  );

/**
 * Callers read `data.metadata` right after testing `error`, so a body without that field has to
 * fail here.
 */
export const getBrandConfig = async (brandId: number) =>
  requireValidBody(await getStoreConfig<StoreConfig>(brandId), hasField('metadata'));

/** A brand without courses may send an empty body. */
const isEmptyBody = (body: unknown) => body === null || body === '';

export async function getBrandCourses(brandId: number, userId: string) {
  const result = await getCourses<Course[]>('brands', brandId, userId);
  // Null and an empty string would not pass `Array.isArray`, so they become an empty list first.
  // An error result skips this and keeps its error.
  if (!result.error && isEmptyBody(result.data)) return { ...result, data: [] };
  return requireValidBody(result, Array.isArray);
}

export function reportBrandFailure(
  name: 'retrieve-store-config' | 'retrieve-courses',
  { error, traceId }: { error: ApiError; traceId: string },
) {
  // The name becomes the message of the tracked error, and the same trace id goes to the tracker
  // and the alert, which lets the two be matched.
  errorTrack(new Error(name), { error, traceId });
  alertServerError(traceId);
}

/** Asks for a media file's address. The URL comes from a response, so only our API gets the token. */
async function requestMediaAddress(url: string) {
  const api = new URL(k.api.API_BASE_URL);
  // `getUri` applies the client's base URL to a relative path such as "media/1". Resolving against
  // `api` then also gives a scheme to "//host/path".
  const target = new URL(apiClient.getUri({ url }), api);
  if (!/^https?:$/.test(target.protocol)) throw new Error('The media URL is not an HTTP URL');
  const client = target.origin === api.origin ? apiClient : axios;
  // The resolved address is requested, so it is the same one that was compared. Plain axios
  // doesn't share the instance's defaults, hence the explicit timeout.
  return client.get<{ url: string }>(target.href, { timeout: apiClient.defaults.timeout });
}

export const getMediaAddress = (url: string) => settle(requestMediaAddress(url), 603);
