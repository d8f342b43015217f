import { type StoreListing } from '@/model/Quest';
import { type StoresQuery } from '@/services/api/graphqlApi';
import { type MapRegion } from '@/services/location/geo';
import { type TaskFilters } from '@/services/session';
import { getFilteredTaskTypes, mapVerticalDistance } from '@/utils';

/** Kilometres. */
const WIDEST_SEARCH = 10;

type Seeker = { userId: string; country?: string; taskFilters: TaskFilters };

/** Asks for the stores in view. */
export const buildStoresQuery = (region: MapRegion, worker: Seeker): StoresQuery => ({
  latitude: region.latitude,
  longitude: region.longitude,
  distance: Math.min(mapVerticalDistance(region.longitudeDelta), WIDEST_SEARCH),
  userId: worker.userId,
  // The service takes all of them as one text.
  questTypes: [getFilteredTaskTypes(worker.taskFilters)],
  country: worker.country ?? '',
});

export const clusterIdOf = ({ store }: Pick<StoreListing, 'store'>): number =>
  Number(store.clusterId) || 0;

/** The cluster that the stores in view are offered with; 0 for none. */
export const clusterInView = (stores: readonly StoreListing[]): number =>
  stores.map(clusterIdOf).find((id) => id > 0) ?? 0;
