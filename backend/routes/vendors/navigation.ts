/*
 * Imitates a maps service, with directions and static map images, and the web pages that
 * navigation apps would open. Coordinates arrive as "lat,lng" text and pass through `pointOf`,
 * whose undefined result each route handles in its own way: a status, a refusal or a page with a
 * message. Distances and travel time are computed from the generated path, not from the straight
 * line.
 */
import type { FastifyInstance } from 'fastify';
import { distanceBetween } from '../../../src/lib/distance';
import { encodePolyline } from '../../../src/lib/polyline';
import type { Coordinates } from '../../../src/model/wire';
import { badRequest } from '../../http/refusal';
import { addressAt, pathBetween } from '../../map/directions';
import { under } from '../../paths';
import { page } from '../../world/pages';

const MAX_ROUTE_KM = 200;
const SPEED_KM_PER_HOUR = 20;

type Query = { Querystring: Record<string, string | undefined> };

/** Parses "lat,lng". */
function pointOf(text = ''): Coordinates | undefined {
  const [, latitude, longitude] = /^(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)$/.exec(text) ?? [];
  // Tests the matched strings, not numbers, so a coordinate of "0" is accepted.
  if (!latitude || !longitude) return undefined;
  return { latitude: Number(latitude), longitude: Number(longitude) };
}

/** The directions and static map services, and the web pages of the navigation apps. */
export function navigationRoutes(app: FastifyInstance) {
  // Like the real service, it reports failures in `status` and responds 200.
  app.get<Query>(under('maps', 'maps/api/directions/json'), ({ query }) => {
    const [origin, destination] = [pointOf(query.origin), pointOf(query.destination)];
    // The key only has to be present; its value is not compared with anything.
    if (query.key === undefined) return { status: 'REQUEST_DENIED', routes: [] };
    if (!origin || !destination) return { status: 'INVALID_REQUEST', routes: [] };
    if (distanceBetween(origin, destination) > MAX_ROUTE_KM) {
      return { status: 'ZERO_RESULTS', routes: [] };
    }
    const path = pathBetween(origin, destination);
    // The first point has no predecessor and is measured against itself, which adds 0.
    const km = path.reduce((sum, to, i) => sum + distanceBetween(path[i - 1] ?? to, to), 0);
    // Metres and seconds: a path of 5 km gives 5000 and, at 20 km/h, 5 / 20 * 3600 = 900.
    const leg = {
      distance: { value: Math.round(km * 1000) },
      duration: { value: Math.round((km / SPEED_KM_PER_HOUR) * 3600) },
      end_address: addressAt(destination),
    };
    const route = { overview_polyline: { points: encodePolyline(path) }, legs: [leg] };
    return { status: 'OK', routes: [route] };
  });

  app.get<Query>(under('maps', 'maps/api/staticmap'), async ({ query }, reply) => {
    const [center, zoom] = [pointOf(query.center), Number(query.zoom)];
    // The back-reference accepts square sizes only: "400x400" gives 400, while "400x300" gives
    // NaN, which is refused below.
    const sidePx = Number(/^(\d{2,3})x\1$/.exec(query.size ?? '')?.[1]);
    // The zoom range is negated as a whole so that NaN, from a missing zoom, is refused too.
    if (query.key === undefined || !center || !sidePx || !(zoom >= 10 && zoom <= 20))
      throw badRequest('invalid_request');
    // Imported lazily: it loads resvg's native module.
    const { renderStaticMap } = await import('../../map/tile');
    return reply.type('image/png').send(renderStaticMap(zoom, center, sidePx));
  });

  const html = 'text/html; charset=utf-8';
  app.get<Query>('/pages/google-maps/maps/dir/', ({ query }, reply) =>
    reply.type(html).send(navigationPage('Google Maps', query.destination)),
  );
  // This link format puts "ll." in front of the coordinates, which `pointOf` would not match.
  app.get<Query>('/pages/waze/livemap/directions', ({ query }, reply) =>
    reply.type(html).send(navigationPage('Waze', query.to?.replace(/^ll\./, ''))),
  );
}

function navigationPage(appName: string, destination: string | undefined): string {
  // An unreadable destination still yields a page, with a message instead of the address.
  const point = pointOf(destination);
  const text = point
    ? `Navegando a ${addressAt(point)} (${point.latitude}, ${point.longitude}).`
    : 'No encontramos el destino.';
  return page(appName, `<p>${text}</p><p>Vuelve al app cuando llegues.</p>`);
}
