import Supercluster from 'supercluster';
import { type StoreListing } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';
import { type MapRegion } from '@/services/location/geo';

/** Clustering radius, in screen points. */
const RADIUS = 80;
/** Above this zoom level, stores are never clustered. */
const LAST_CLUSTERED_ZOOM = 18;
const TILE = 256;
/** Spacing of side-by-side pins, in screen points. */
const PIN_WIDTH = 60;

/** `position` is the store's 1-based index in the search results. */
type StorePoint = { listing: StoreListing; position: number; at: Coordinates };

type MarkerItem =
  | ({ kind: 'store'; key: string } & StorePoint)
  | { kind: 'cluster'; key: string; at: Coordinates; count: number; id: number };

type StoreIndex = Supercluster<StorePoint>;

export function buildIndex(stores: readonly StoreListing[]): StoreIndex {
  const points = stores.flatMap((listing, i) => {
    const { store, location } = listing;
    if (!store?.id || !location) return [];
    const properties: StorePoint = { listing, position: i + 1, at: location };
    const coordinates = [location.longitude, location.latitude];
    return [
      { type: 'Feature' as const, properties, geometry: { type: 'Point' as const, coordinates } },
    ];
  });
  const options = { radius: RADIUS, extent: TILE, minPoints: 2, maxZoom: LAST_CLUSTERED_ZOOM };
  return new Supercluster<StorePoint>(options).load(points);
}

/** The zoom level at which `longitudeDelta` fills the map's width. */
const zoomOf = (longitudeDelta: number, width: number): number =>
  Math.round(Math.log2((360 * width) / (TILE * longitudeDelta)));

/** The region's markers, plus one screen on each side so that pins do not pop in while panning. */
export function markersInRegion(index: StoreIndex, region: MapRegion, width: number): MarkerItem[] {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  const zoom = zoomOf(longitudeDelta, width);
  const [x, y] = [longitudeDelta * 1.5, Math.max(latitudeDelta, longitudeDelta * 2) * 1.5];
  const found = index.getClusters([longitude - x, latitude - y, longitude + x, latitude + y], zoom);
  const markers = found.map(({ properties, geometry }): MarkerItem => {
    if (!('cluster' in properties)) {
      const { store, type } = properties.listing;
      return { kind: 'store', key: `${store.id}+${type}`, ...properties };
    }
    const [lng = 0, lat = 0] = geometry.coordinates;
    const { cluster_id: id, point_count: count } = properties;
    return {
      kind: 'cluster',
      key: `cluster+${id}`,
      at: { latitude: lat, longitude: lng },
      count,
      id,
    };
  });
  return zoom > LAST_CLUSTERED_ZOOM
    ? spread(markers, (PIN_WIDTH * longitudeDelta) / width)
    : markers;
}

/** Spreads markers that share a location sideways, so that each can be pressed. */
function spread(markers: readonly MarkerItem[], step: number): MarkerItem[] {
  const locationKey = ({ at }: MarkerItem) =>
    `${at.latitude.toFixed(4)} ${at.longitude.toFixed(4)}`;
  return markers.map((marker) => {
    const neighbours = markers.filter((other) => locationKey(other) === locationKey(marker));
    const shift = (neighbours.indexOf(marker) - (neighbours.length - 1) / 2) * step;
    return shift
      ? { ...marker, at: { ...marker.at, longitude: marker.at.longitude + shift } }
      : marker;
  });
}

export const clusterCoordinates = (index: StoreIndex, clusterId: number): Coordinates[] =>
  index.getLeaves(clusterId, Infinity).map(({ properties }) => properties.at);
