/*
 * Wraps the HTTP calls behind address correction: two lookups through the maps API and one post to
 * the app's own backend. A search yields predictions, whose place_id is then turned into
 * coordinates, and the corrected address built from them is posted for the quest. Inside the app a
 * point is latitude and longitude, while the maps API and the post use lat and lng, so the
 * conversion happens here in both directions.
 */
import { type Quest } from '@/model/Quest';
import { type CorrectAddressSource } from '@/model/routeParams/delivery';
import { type SuggestedAddress } from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { postRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { getFromMapsApi } from '../shared/mapsApi';

export type Prediction = { description: string; place_id: string };

/**
 * Sent as the string "20000", and only together with a location.
 */
const SEARCH_RADIUS_METRES = 20_000;

/** Places around `near` come first; without it, they are the country's best known. */
export async function searchPlaces(
  input: string,
  countryCode: string,
  near?: Coordinates | null,
): Promise<Prediction[]> {
  // Spreading a null or undefined `near` adds no keys, so location and radius are sent together or
  // not at all. A point of 19.42 and -99.16 becomes "19.42,-99.16", and a country code of "MX"
  // becomes "country:mx".
  const body = await getFromMapsApi<{ predictions?: Prediction[] }>('place/autocomplete', {
    input,
    components: `country:${countryCode.toLowerCase()}`,
    ...(near && {
      location: `${near.latitude},${near.longitude}`,
      radius: `${SEARCH_RADIUS_METRES}`,
    }),
    key: k.servicesKeys.GOOGLE_MAPS_MATRIX_APIKEY,
  });
  // A missing body and an empty search both give an empty list, so callers cannot tell them apart.
  return body?.predictions ?? [];
}

/**
 * Every level is optional because the answer is not validated; getPlaceLocation checks the two
 * numbers itself.
 */
type PlaceDetails = { result?: { geometry?: { location?: { lat?: number; lng?: number } } } };

export async function getPlaceLocation(placeId: string): Promise<Coordinates | undefined> {
  const body = await getFromMapsApi<PlaceDetails>('place/details', {
    place_id: placeId,
    fields: 'geometry',
    key: k.servicesKeys.GOOGLE_MAPS_MATRIX_APIKEY,
  });
  const { lat, lng } = body?.result?.geometry?.location ?? {};
  // Tests the type and not truthiness, because 0 is a valid latitude or longitude.
  if (typeof lat !== 'number' || typeof lng !== 'number') return undefined;
  return { latitude: lat, longitude: lng };
}

const latLngOf = ({ latitude, longitude }: Coordinates) => ({ lat: latitude, lng: longitude });

/**
 * Optional parts of the order and the reservation are read with fallbacks, so a quest without them
 * still posts. The route fields and the worker's position may be undefined too, as when the
 * address is saved before a route arrived or the worker could not be located.
 */
export function postAddressSuggestion(
  { id, reservation, pickingAndDelivery: order }: Quest,
  address: SuggestedAddress,
  source: CorrectAddressSource,
  position: Coordinates | undefined,
) {
  return postRequestApiClient(k.api.SUGGESTED_ADDRESS(order?.meta?.internalAddressId ?? ''), {
    meta: { reportSource: 'quorvi-app', addressSource: 'google-maps', flowReported: source },
    orderInfo: {
      customerPhoneNumber: order?.customerInfo?.phoneNumber ?? undefined,
      reportingUserId: reservation?.userId ?? undefined,
      questId: id,
    },
    address: {
      summary: address.summary,
      placeId: address.placeId,
      coordinates: latLngOf(address.dropOffLocation),
    },
    additionalData: {
      routeSummary: address.routeSummary,
      distanceFromReport: address.distance,
      durationFromReport: address.duration,
      coordinatesFromReport: position && latLngOf(position),
    },
  });
}
