import { strings } from '@/locales';
import { type StoreListing } from '@/model/Quest';

export type MapRegion = {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
};

/** The search radius in kilometres for a map that spans this many degrees. */
export const mapVerticalDistance = (span: number): number => Math.abs(span * 90);

/** A comparison key: regions with the same key show the same stores. */
export const shortCoordinates = (region: MapRegion): string =>
  JSON.stringify(region, (_, value: unknown) =>
    typeof value === 'number' ? Number(value.toFixed(5)) : value,
  );

export const getStoresByDistance = (stores: readonly StoreListing[]): StoreListing[] =>
  [...stores].sort((a, b) => (a.distance ?? 0) - (b.distance ?? 0));

export function getFormattedDistance(kilometres: number): string {
  if (kilometres >= 5) return `${strings.to} >5km`;
  return kilometres >= 1
    ? `${strings.to} ${kilometres.toFixed(1)}km`
    : `${strings.to} ${(kilometres * 1000).toFixed(1)}m`;
}

/** The enabled task types, comma-separated for the store search. */
export const getFilteredTaskTypes = (filters: Record<string, { switch: boolean }>): string =>
  Object.keys(filters)
    .filter((key) => filters[key]?.switch)
    .join(',');
