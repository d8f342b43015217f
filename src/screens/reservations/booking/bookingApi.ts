/*
 * Fetches what the booking calendar shows: the stores near the worker, the settings of one store
 * and the tasks of one day. A load sends its request, then asks isLatest whether a newer one has
 * replaced it, and only after that reports a failure, so an outdated answer causes no report.
 * Callers need to handle null but not the error itself.
 */
import { isRecord } from '@/lib/isRecord';
import { type IsLatest } from '@/lib/useLatestRequest';
import { type Quest, QUEST_TYPES, type StoreListing } from '@/model/Quest';
import { type Wire } from '@/model/wire';
import { getRequestApiClient } from '@/services/api/clients';
import { getReservationsByStoreByDate, getStores } from '@/services/api/graphqlApi';
import { type QueryResult } from '@/services/api/graphqlClient';
import { requireValidBody } from '@/services/api/responseChecks';
import { alertNoPosition, findPosition } from '@/services/location/findPosition';
import { type Session } from '@/services/session';
import { k } from '@/utils';
import { localDate } from '../shiftRules';
import { reportFailure, unreadableResponse } from '../shiftsApi';

// Each load resolves to null if its response is stale, or if it failed and has been reported.

export type BookingStore = Pick<StoreListing, 'store' | 'brand'>;

type Worker = Pick<Session, 'userId' | 'userTypeId' | 'country'>;

type ReservationsSettings = Wire<{
  calendar_days_visible: number;
  /** The booking warning, by language code. */
  messages: Record<string, string | undefined>;
}>;

const SEARCH_RADIUS_KM = 20;

/**
 * An empty array is a success: it means that there is nothing to list, while null means failure.
 * Data of another shape without an error is reported as an unreadable response, so that no failure
 * passes silently.
 */
function listOf<Item>(result: QueryResult<Item[]>, errorName: string, userId: string) {
  if (Array.isArray(result.data)) return result.data;
  reportFailure(errorName, userId, result.error ? result : unreadableResponse());
  return null;
}

export async function loadStores(
  worker: Worker,
  isLatest: IsLatest,
): Promise<BookingStore[] | null> {
  const { userId, userTypeId, country = '' } = worker;
  const position = await findPosition();
  // A string here is the reason why there is no position. Without coordinates the store search is
  // not sent, and the alert is skipped if a newer search has begun.
  if (typeof position === 'string') {
    if (isLatest()) alertNoPosition(position);
    return null;
  }
  const result = await getStores({
    latitude: position.latitude,
    longitude: position.longitude,
    distance: SEARCH_RADIUS_KM,
    userId,
    questTypes: [QUEST_TYPES.BOOKING],
    country,
    userTypeId: [userTypeId],
  });
  return isLatest() ? listOf(result, 'get-reservations-stores', userId) : null;
}

export async function loadSettings(
  { store, brand }: BookingStore,
  worker: Worker,
  isLatest: IsLatest,
) {
  const { userId, country = '' } = worker;
  const path = k.api.GET_RESERVATIONS_SETTINGS(userId, store.id, brand?.id ?? '', country);
  const result = requireValidBody(await getRequestApiClient<ReservationsSettings>(path), isRecord);
  if (!isLatest()) return null;
  if (result.error) reportFailure('get-reservations-settings', userId, result);
  return result.data;
}

export async function loadDayTasks(
  { store }: BookingStore,
  day: Date,
  { userId, userTypeId }: Worker,
  isLatest: IsLatest,
): Promise<Quest[] | null> {
  // The day goes out as the worker's local date, not the UTC one. At 00:30 on 12 May in UTC+2 it
  // is still 11 May in UTC, which would fetch the wrong day.
  const date = localDate(day);
  const result = await getReservationsByStoreByDate({ storeId: store.id, date, userTypeId });
  return isLatest() ? listOf(result, 'get-reservations-by-store-by-date', userId) : null;
}
