import { useState } from 'react';
import { useStable } from '@/lib/useStable';
import { type CheckinRecord } from '@/model/Checkin';
import { type Cluster, type StoreListing } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { getCluster } from '@/services/api/graphqlApi';
import { type MapRegion } from '@/services/location/geo';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import {
  analyticsTrack,
  getCheckin,
  k,
  getLastCheckin,
  navigateWithParams,
  storage,
} from '@/utils';
import { clusterIdOf } from './storesRules';

const { SHOW_CHECKOUT_WARNING } = k.storageKeys;

type InView = () => { cluster: Cluster | null; region: MapRegion };

/** A store that was found, or the one where the worker is checked in. */
type Chosen = Pick<StoreListing, 'store' | 'location' | 'type' | 'brand' | 'reward'>;

const chosenOf = ({ store, ...record }: CheckinRecord): Chosen | null =>
  store ? { ...record, store } : null;

/** What opens a store: its task list, or the check-in of its cluster. */
export function useStoreSelection(navigation: ScreenNavigation, inView: InView) {
  const { userId, userTypeId, userTypeData, showStoresAs } = useSession();
  const [isOpening, setOpening] = useState(false);

  /** Only for workers who check in at clusters; nothing where the lookup fails. */
  async function clusterOf(listing: Chosen): Promise<Cluster | null> {
    const id = userTypeData.meta?.supportClustering ? clusterIdOf(listing) : 0;
    const { cluster } = inView();
    if (!id || cluster?.id === id) return id ? cluster : null;
    setOpening(true);
    const { data } = await getCluster(id);
    setOpening(false);
    return data;
  }

  const actions = useStable({
    openClusterCheckin(cluster: Cluster) {
      navigation.navigate('CheckinCluster', { cluster, userId, location: inView().region });
    },
    /** Tells whether the store's tasks were opened. */
    async trackStoreSelection(listing: Chosen, _source?: 'MAP' | 'LIST', replace = false) {
      if (isOpening) return false;
      const { store, location, type, brand, reward } = listing;
      const event = showStoresAs === 'MAP' ? 'select_store_map' : 'select_store_list';
      analyticsTrack(event, { earning: reward, location });
      const params: QuestsScreenParams = { store, location, type, userId, userTypeId, brand };
      if (replace) {
        navigation.replace('QuestsScreen', params);
        return true;
      }

      const cluster = await clusterOf(listing);
      if (cluster) {
        actions.openClusterCheckin(cluster);
        return false;
      }
      analyticsTrack('checkin_debug', {
        event: 'STORE_CLICK_NO_CLUSTER',
        store,
        location,
        type,
        userId,
        userTypeId,
      });
      navigateWithParams(navigation, 'QuestsScreen', params);
      return true;
    },
    /** A worker who is checked in belongs before the store's tasks. Tells whether it was so. */
    async checkUserStatus(): Promise<boolean> {
      const chosen = chosenOf(await getCheckin());
      if (chosen) await actions.trackStoreSelection(chosen, 'MAP', true);
      return chosen !== null;
    },
    /** Somebody who was checked out without asking finds out why at the store's tasks. */
    async mayBeShowCheckoutWarning() {
      if (!(await storage.get(SHOW_CHECKOUT_WARNING))) return;
      const last = chosenOf(await getLastCheckin());
      // The task list reads the flag when it opens, and clears it itself.
      const isTold = last && (await actions.trackStoreSelection(last, 'MAP'));
      if (!isTold) await storage.set(SHOW_CHECKOUT_WARNING, '');
    },
  });

  return { isOpening, ...actions };
}
