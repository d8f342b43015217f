import { k } from '@/services/config';

/** A place is "lat,lng". It can come from a customer, so it must not add query parameters. */
const encodePlace = (place: string) => encodeURIComponent(place).replace(/%2C/g, ',');

/** The web link to directions in Waze or, for any other name, Google Maps. */
export const directionsUrl = (navigationApp: string, place: string): string =>
  navigationApp === 'Waze'
    ? `${k.api.WAZE_URL}/livemap/directions?to=ll.${encodePlace(place)}&navigate=yes`
    : `${k.api.GOOGLE_MAPS_URL}/maps/dir/?api=1&destination=${encodePlace(place)}`;

export const staticMapUrl = (place: string): string =>
  `${k.api.MAPS_API_URL}/maps/api/staticmap?center=${encodePlace(place)}&zoom=18&size=400x400` +
  `&key=${k.servicesKeys.MAPS_STATIC_API_KEY}`;
