import { useState } from 'react';
import { useStable } from '@/lib/useStable';
import { type CheckinRecord } from '@/model/Checkin';
import { type Cluster, type StoreListing } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { getCluster } from '@/services/api/graphqlApi';
import { isSupervisorAt } from '@/services/checkin/checkin';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTrack, getCheckin, k, getLastCheckin, openFromPage, storage } from '@/utils';
import { clusterIdOf } from './storesRules';

const { SHOW_CHECKOUT_WARNING } = k.storageKeys;

type GetMapState = () => { cluster: Cluster | null };

/** A search result or the stored check-in. */
type SelectedStore = Pick<StoreListing, 'store' | 'location' | 'type' | 'brand' | 'reward'>;

const fromCheckin = ({ store, ...record }: CheckinRecord): SelectedStore | null =>
  store ? { ...record, store } : null;

/** Opens a store's task list, or its cluster's check-in. */
export function useStoreSelection(navigation: ScreenNavigation, getMapState: GetMapState) {
  const { userId, userTypeId, userTypeData, showStoresAs } = useSession();
  const [isOpening, setOpening] = useState(false);

  /**
   * Null if the worker type does not support clustering, if the lookup fails, or for a supervisor,
   * who needs the store's own list.
   */
  async function clusterOf(listing: SelectedStore): Promise<Cluster | null> {
    const id = userTypeData.meta?.supportClustering ? clusterIdOf(listing) : 0;
    if (!id || (await isSupervisorAt(listing.store.id))) return null;
    const { cluster } = getMapState();
    if (cluster?.id === id) return cluster;
    setOpening(true);
    const { data } = await getCluster(id);
    setOpening(false);
    return data;
  }

  const actions = useStable({
    openClusterCheckin(cluster: Cluster) {
      navigation.navigate('CheckinCluster', { cluster, userId });
    },
    /** Resolves to whether the store's task list was opened. */
    async trackStoreSelection(listing: SelectedStore, _source?: 'MAP' | 'LIST', replace = false) {
      if (isOpening) return false;
      const { store, location, type, brand, reward } = listing;
      const event = showStoresAs === 'MAP' ? 'select_store_map' : 'select_store_list';
      analyticsTrack(event, { earning: reward, location });
      const params: QuestsScreenParams = { store, location, type, userId, userTypeId, brand };
      if (replace) {
        const isListOpen = navigation.getState().routes.some((route) => {
          const list = route.name === 'QuestsScreen' ? route.params : undefined;
          return (list as QuestsScreenParams | undefined)?.store.id === store.id;
        });
        // A second copy would look up the same offers.
        if (isListOpen) navigation.navigate('QuestsScreen', params);
        else navigation.replace('QuestsScreen', params);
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
      openFromPage('QuestsScreen', params);
      return true;
    },
    /** Redirects a checked-in worker to the store's task list. Resolves to whether it did. */
    async checkUserStatus(): Promise<boolean> {
      const selected = fromCheckin(await getCheckin());
      if (selected) await actions.trackStoreSelection(selected, 'MAP', true);
      return selected !== null;
    },
    /** After an automatic check-out, opens the last store's task list, which shows the warning. */
    async mayBeShowCheckoutWarning() {
      if (!(await storage.get(SHOW_CHECKOUT_WARNING))) return;
      const last = fromCheckin(await getLastCheckin());
      // The task list reads the flag when it opens, and clears it itself.
      const didOpen = last && (await actions.trackStoreSelection(last, 'MAP'));
      if (!didOpen) await storage.set(SHOW_CHECKOUT_WARNING, '');
    },
  });

  return { isOpening, ...actions };
}
