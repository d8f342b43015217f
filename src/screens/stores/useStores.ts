import { useEffect, useRef } from 'react';
import { type IsLatest, useLatestRequest } from '@/lib/useLatestRequest';
import { useLiveState } from '@/lib/useLiveState';
import { useStable } from '@/lib/useStable';
import { type Cluster, type StoreListing } from '@/model/Quest';
import { advertising } from '@/platform/vendors/advertising';
import { getCluster, getStores } from '@/services/api/graphqlApi';
import { type MapRegion } from '@/services/location/geo';
import { useSession } from '@/services/session';
import { errorTrack, getDefaultLocation, shortCoordinates } from '@/utils';
import { clusterInView, buildStoresQuery } from './storesRules';

type State = {
  /** The visible map region, which is also the search area. */
  region: MapRegion;
  stores: readonly StoreListing[];
  /** The last search found nothing. */
  isEmpty: boolean;
  isLoading: boolean;
  cluster: Cluster | null;
};

const initial = (): State => ({
  region: getDefaultLocation(),
  stores: [],
  isEmpty: false,
  isLoading: false,
  cluster: null,
});

/** Loads the stores in the visible region. */
export function useStores() {
  const session = useSession();
  const { userId, hasInternet } = session;
  const { state, get, set } = useLiveState(initial);
  const searches = useLatestRequest();
  const skippedOffline = useRef(false);

  async function checkForClusters(stores: readonly StoreListing[], isLatest: IsLatest) {
    const id = session.userTypeData.meta?.supportClustering ? clusterInView(stores) : 0;
    if (get().cluster?.id === id) return;
    const { data } = id ? await getCluster(id) : { data: null };
    if (isLatest()) set({ cluster: data });
  }

  const actions = useStable({
    async retrieveStores() {
      skippedOffline.current = hasInternet === false;
      if (!userId || skippedOffline.current) return;
      const isLatest = searches.begin();
      const params = buildStoresQuery(get().region, session);
      set({ isLoading: true });
      const { data, error, traceId } = await getStores(params);
      if (!isLatest()) return;
      if (error) {
        set({ isLoading: false });
        errorTrack(new Error('get-stores'), { error, params, traceId });
        const statusCode = 'statusCode' in error ? error.statusCode : 0;
        session.updateError({ statusCode, statusText: error.statusText ?? '', traceId });
        return;
      }
      advertising.log('retrieveStoreBasedTasksList');
      const stores = data ?? [];
      // Keep the same array for identical results, so that the map does not re-render.
      const isUnchanged = JSON.stringify(stores) === JSON.stringify(get().stores);
      set({
        stores: isUnchanged ? get().stores : stores,
        isEmpty: !stores.length,
        isLoading: false,
      });
      await checkForClusters(stores, isLatest);
    },
    async showRegion(region: MapRegion) {
      set({ region });
      await actions.retrieveStores();
    },
    async onRegionChangeComplete(region: MapRegion) {
      if (shortCoordinates(region) !== shortCoordinates(get().region))
        await actions.showRegion(region);
    },
  });

  useEffect(() => {
    if (hasInternet && skippedOffline.current) void actions.retrieveStores();
  }, [hasInternet, actions]);

  return { ...state, get, ...actions };
}
