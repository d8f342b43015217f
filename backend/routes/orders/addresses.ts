/*
 * Imitates a place search over a fixed list of addresses and takes in corrected coordinates for a
 * customer's address. Autocomplete returns ids, and the details route turns such an id into a
 * point. A correction passes its checks in order: the caller, the reservation, the address id, the
 * coordinates, and last the distance. An accepted one is only appended to a list; the task keeps
 * its address.
 */
import type { FastifyInstance } from 'fastify';
import { distanceBetween } from '../../../src/lib/distance';
import { callerMatching } from '../../http/caller';
import { badRequest, forbidden, notFound, Refusal } from '../../http/refusal';
import { number, record, text } from '../../http/values';
import { under } from '../../paths';
import { places } from '../../world/city';
import { recipients } from '../../world/deliveries';
import type { World } from '../../world/world';

/**
 * Measured from the location of the task; exactly 10 km still passes.
 */
const MAX_KM_FROM_STORE = 10;
const MAX_PREDICTIONS = 5;

const inCity = (address: string) => `${address}, Ciudad de México`;
const at = (latitude: number, longitude: number) => ({ latitude, longitude });

/**
 * Ids follow the position in the list, from `place-1` on, with recipients first and stores next.
 * Inserting an entry therefore shifts the ids of all that come after it.
 */
const addresses = [
  ...recipients.map(({ address, at: point }) => ({ description: inCity(address), point })),
  ...places.map(({ store, location }) => ({
    description: inCity(`${store.address}, ${store.neighborhood}`),
    point: location,
  })),
  { description: inCity('Orizaba 210, Roma Norte'), point: at(19.4129, -99.1577) },
  { description: inCity('Durango 216, Roma Norte'), point: at(19.4196, -99.1668) },
  { description: inCity('Av. Ámsterdam 75, Hipódromo'), point: at(19.4146, -99.1697) },
  { description: inCity('Río Lerma 45, Cuauhtémoc'), point: at(19.4322, -99.1645) },
  // Outside every store's limits.
  { description: inCity('Av. México 5800, Xochimilco'), point: at(19.2662, -99.1213) },
].map((address, index) => ({ ...address, id: `place-${index + 1}` }));

/**
 * NFD splits a letter from its accent, which is then removed, so `Ámsterdam` becomes `amsterdam`.
 * Both the input and the descriptions go through this, so accents and case don't affect a search.
 */
const plain = (words: string) => words.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

type Query = { Querystring: Record<string, string | undefined> };

/** The place search, and workers' corrections of a customer's address. */
export function addressRoutes(app: FastifyInstance, world: World) {
  // Like the real service, it reports failures in `status` and responds 200.
  app.get<Query>(under('maps', 'maps/api/place/autocomplete/json'), ({ query }) => {
    if (query.key === undefined) return { status: 'REQUEST_DENIED', predictions: [] };
    // `roma, 210` gives the words `roma` and `210`. `match` returns null when there are none, so
    // blank input is reported as invalid.
    const words = plain(query.input ?? '').match(/\w+/g);
    if (!words) return { status: 'INVALID_REQUEST', predictions: [] };
    // A search without `components` counts as one for Mexico; one for another country finds
    // nothing.
    const isOtherCountry = query.components && query.components !== 'country:mx';
    // Every word must occur in the address, in whatever order and even inside a longer word: `210
    // ori` finds Orizaba 210. Matches keep the order of the list.
    const predictions = (isOtherCountry ? [] : addresses)
      .filter(({ description }) => words.every((word) => plain(description).includes(word)))
      .slice(0, MAX_PREDICTIONS)
      .map(({ description, id }) => ({ description, place_id: id }));
    return { status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions };
  });

  app.get<Query>(under('maps', 'maps/api/place/details/json'), ({ query }) => {
    if (query.key === undefined) return { status: 'REQUEST_DENIED' };
    // The empty object lets the destructuring work for an unknown id, which leaves `point`
    // undefined.
    const { point } = addresses.find(({ id }) => id === query.place_id) ?? {};
    if (!point) return { status: 'NOT_FOUND' };
    const location = { lat: point.latitude, lng: point.longitude };
    return { status: 'OK', result: { geometry: { location } } };
  });

  app.post<{ Params: { id: string } }>(under('api', 'api/addresses/:id/suggestion'), (request) => {
    const body = record(request.body);
    const { reportingUserId, questId } = record(body.orderInfo);
    const { userId } = callerMatching(world, request, reportingUserId).profile;
    const task = world.tasks.getOrThrow(text(questId));
    if (task.reservation?.userId !== userId) throw forbidden();
    // The id in the path must be that of the address on this very task, so a reservation gives no
    // way to correct other addresses.
    if (text(task.pickingAndDelivery?.meta?.internalAddressId) !== request.params.id) {
      throw notFound('address_not_found');
    }
    const { lat, lng } = record(record(body.address).coordinates);
    const point = at(number(lat), number(lng));
    // One test covers both numbers, because a NaN in either makes the sum NaN.
    if (Number.isNaN(point.latitude + point.longitude)) throw badRequest('invalid_coordinates');
    // A task without a location has nothing to measure from and skips this check.
    if (task.location && distanceBetween(task.location, point) > MAX_KM_FROM_STORE) {
      throw new Refusal(422, { error: 'unprocessable_entity' });
    }
    world.addressSuggestions.push(body);
    return { data: { received: true } };
  });
}
