import { type StoreListing } from '@/model/Quest';
import { type StoresQuery } from '@/services/api/graphqlApi';
import { type MapRegion } from '@/services/location/geo';
import { type TaskFilters } from '@/services/session';
import { getFilteredTaskTypes, mapVerticalDistance } from '@/utils';

/** In kilometres. */
const MAX_SEARCH_RADIUS_KM = 10;

type Worker = { userId: string; country?: string; taskFilters: TaskFilters };

export const buildStoresQuery = (region: MapRegion, worker: Worker): StoresQuery => ({
  latitude: region.latitude,
  longitude: region.longitude,
  distance: Math.min(mapVerticalDistance(region.longitudeDelta), MAX_SEARCH_RADIUS_KM),
  userId: worker.userId,
  // The backend expects one comma-separated string.
  questTypes: [getFilteredTaskTypes(worker.taskFilters)],
  country: worker.country ?? '',
});

export const clusterIdOf = ({ store }: Pick<StoreListing, 'store'>): number =>
  Number(store.clusterId) || 0;

/** The first check-in cluster id among the stores, or 0. */
export const clusterInView = (stores: readonly StoreListing[]): number =>
  stores.map(clusterIdOf).find((id) => id > 0) ?? 0;
