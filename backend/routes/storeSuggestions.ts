/*
 * Suggests nearby stores to new workers and supplies what the app shows with them: brand settings,
 * media links and retailer logos. Both store lists start from `nearestFirst`, which validates the
 * position and sorts, and then narrow the result without changing its order. Links are built from
 * the host of the current request, so they lead back to this backend under the address that the
 * client used.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { distanceBetween } from '../../src/lib/distance';
import type { BrandOnboarding, StoreConfig, StoreSuggestion } from '../../src/model/Onboarding';
import { caller } from '../http/caller';
import { badRequest, notFound } from '../http/refusal';
import { number, record } from '../http/values';
import { under } from '../paths';
import { type Place, places } from '../world/city';
import { type BrandOffer, brandOffers } from '../world/onboarding/brandOnboarding';
import type { World } from '../world/world';

const MAX_DISTANCE_KM = 50;
const logoColors = ['#E8590C', '#2B8A3E', '#7048E8', '#C2255C'];
/**
 * Maps media ids to file names below "/videos/files/", which the video routes serve.
 */
const mediaFiles = new Map([
  ['video', 'sample.mp4'],
  ['picture', 'poster.jpg'],
]);

const originOf = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}`;

/** Stores for new workers and trainees, and their brands' onboarding settings. */
export function storeSuggestionRoutes(app: FastifyInstance, world: World) {
  app.get(under('api', 'store-suggestions/api/stores_by_location'), (request) => {
    caller(world, request);
    // Stores that hand out orders by invitation do not train.
    return nearestFirst(request)
      .filter(({ settings }) => !settings.ordersHandler)
      .map((place) => ({ store: suggestedStore(request, place) }));
  });

  app.get(under('api', 'store-suggestions/api/v2/stores'), (request) => {
    caller(world, request);
    // Only an explicit "none" means no vehicle; leaving the parameter out counts as having one.
    const hasVehicle = record(request.query).vehicle_type !== 'none';
    // `flatMap` filters and converts in one pass: an empty array drops the place, a single-element
    // array keeps it. Places drop out if no brand offer lists their store, or if the offer needs a
    // vehicle that the worker lacks.
    return nearestFirst(request).flatMap((place): StoreSuggestion[] => {
      const offer = brandOffers.find(({ storeIds }) => storeIds.includes(place.store.id));
      if (!offer || (offer.needsVehicle && !hasVehicle)) return [];
      const { brandId: id, vertical } = offer;
      const brand = { id, vertical, configuration: configurationOf(request, offer) };
      return [{ store: { ...suggestedStore(request, place), brand } }];
    });
  });

  app.get<{ Params: { id: string } }>(
    under('kelo', 'onboarding-config/:id'),
    (request): StoreConfig => {
      // The position is needed too, because it provides the configuration's id: the first offer
      // gets 1. For an unknown brand the index is -1, which reads as undefined and leads to the
      // 404.
      const index = brandOffers.findIndex(({ brandId }) => String(brandId) === request.params.id);
      const offer = brandOffers[index];
      if (!offer) throw notFound('The brand has no onboarding configuration');
      return { id: index + 1, brand_id: offer.brandId, metadata: configurationOf(request, offer) };
    },
  );

  // No auth, so that the gallery can show the store details.
  app.get<{ Params: { id: string } }>(under('api', 'onboarding-media/:id'), (request) => {
    const file = mediaFiles.get(request.params.id);
    if (!file) throw notFound();
    return { url: `${originOf(request)}/videos/files/${file}` };
  });

  app.get<{ Params: { id: string } }>('/logos/:id', (request, reply) => {
    // A value that is not a number becomes NaN, which equals no retailer id, so it ends in the
    // 404. Ids start over in the colour list after four: id 5 gives (5 - 1) % 4 = 0, the first
    // colour.
    const id = Number(request.params.id);
    const name = places.find(({ store }) => store.retailer?.id === id)?.store.retailer?.name;
    if (!name) throw notFound();
    return reply.type('image/svg+xml').send(
      `<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80" viewBox="0 0 80 80">
        <rect width="80" height="80" fill="${logoColors[(id - 1) % logoColors.length]}"/>
        <text x="40" y="55" text-anchor="middle" font-family="sans-serif" font-size="44"
          font-weight="700" fill="#fff">${name[0]}</text>
      </svg>`,
    );
  });
}

function nearestFirst(request: FastifyRequest): Place[] {
  const query = record(request.query);
  const position = { latitude: number(query.latitude), longitude: number(query.longitude) };
  // The sum is NaN as soon as either coordinate is, so one test covers both. The country must be
  // present but does not narrow the search.
  if (!query.country || Number.isNaN(position.latitude + position.longitude)) {
    throw badRequest('country, latitude and longitude are required');
  }
  const distanceTo = (place: Place) => distanceBetween(place.location, position);
  // `filter` returns a new array, so the in-place `sort` leaves the shared `places` in their
  // order.
  return places
    .filter((place) => distanceTo(place) <= MAX_DISTANCE_KM)
    .sort((a, b) => distanceTo(a) - distanceTo(b));
}

/** The app shows the retailer's name in front of the store's. */
const suggestedStore = (request: FastifyRequest, { store }: Place) => ({
  id: store.id,
  name: store.neighborhood ?? '',
  retailer: {
    name: store.retailer?.name ?? '',
    logoUrl: `${originOf(request)}/logos/${store.retailer?.id}`,
  },
});

/**
 * Copies each level that it changes, because the offer's configuration is shared between requests
 * and must keep its relative URLs. Reminders without a URL pass through as they are.
 */
function configurationOf(request: FastifyRequest, { configuration }: BrandOffer): BrandOnboarding {
  const extra = configuration.audiovisual?.extra?.map((reminder) =>
    reminder.url ? { ...reminder, url: originOf(request) + reminder.url } : reminder,
  );
  return { ...configuration, audiovisual: { ...configuration.audiovisual, extra } };
}
