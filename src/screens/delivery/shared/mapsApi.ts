import axios from 'axios';
import { decodePolyline } from '@/lib/polyline';
import { type Coordinates } from '@/model/wire';
import { settle } from '@/services/api/settle';
import { k } from '@/services/config';
import { reportError } from '@/services/errors';

const TIMEOUT_MS = 15_000;

/** Any other status is a fault of the key or the request, such as "REQUEST_DENIED". */
const NORMAL_STATUSES: readonly string[] = ['OK', 'ZERO_RESULTS', 'NOT_FOUND'];
const reportedStatuses = new Set<string>();

function reportFault(status: string | undefined, path: string) {
  if (!status || NORMAL_STATUSES.includes(status) || reportedStatuses.has(status)) return;
  reportedStatuses.add(status);
  reportError(new Error('maps-api'), { status, path });
}

/**
 * Calls one of Google's map services, without the worker's token. Resolves to undefined if there is
 * no result; these services report most failures in `status`, with HTTP 200.
 */
export async function getFromMapsApi<Body>(
  path: string,
  params: { key: string } & Record<string, string>,
): Promise<Body | undefined> {
  const url = `${k.api.MAPS_API_URL}/maps/api/${path}/json`;
  const request = axios.get<Body & { status?: string }>(url, { params, timeout: TIMEOUT_MS });
  const { data } = await settle(request, 0);
  reportFault(data?.status, path);
  return data?.status === 'OK' ? data : undefined;
}

type RouteLeg = {
  /** Metres. */
  distance?: { value: number };
  /** Seconds. */
  duration?: { value: number };
  end_address?: string;
};

type Directions = { routes?: { overview_polyline?: { points?: string }; legs?: RouteLeg[] }[] };

export type DrivingRoute = {
  /** Kilometres. */
  distance: number;
  /** Minutes. */
  duration: number;
  coordinates: Coordinates[];
  legs: RouteLeg[];
};

export async function getDirections(
  origin: Coordinates,
  destination: Coordinates,
  key: string,
): Promise<DrivingRoute | undefined> {
  const directions = await getFromMapsApi<Directions>('directions', {
    origin: `${origin.latitude},${origin.longitude}`,
    destination: `${destination.latitude},${destination.longitude}`,
    key,
  });
  const { overview_polyline: line, legs = [] } = directions?.routes?.[0] ?? {};
  const [leg] = legs;
  if (!line?.points || !leg) return undefined;
  return {
    distance: (leg.distance?.value ?? 0) / 1000,
    duration: (leg.duration?.value ?? 0) / 60,
    coordinates: decodePolyline(line.points),
    legs,
  };
}
