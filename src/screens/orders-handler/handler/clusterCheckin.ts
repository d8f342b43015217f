/*
 * Checks a worker in at a whole cluster of stores instead of a single one. It posts the request
 * with the best position available and then replaces the stored check-in with a record built from
 * the cluster. A placeholder store in that record carries the cluster's id, which lets the room
 * lookup and the receipts treat it like a normal store. Local data changes only once the check-in
 * is known to have gone through.
 */
import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { type Cluster, type Store } from '@/model/Quest';
import { analyticsTrack } from '@/services/analytics';
import { postQuestRequestApiClient } from '@/services/api/clients';
import { clearCheckin, updateCheckinRecords } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { getCurrentLocation } from '@/services/location/location';
import { lastKnownPosition } from '../shared/position';
import { isCheckedInDespite } from './checkinRecord';

/** The check-in also works without a position. */
const POSITION_TIMEOUT_SECONDS = 5;

/** Stands in for the cluster wherever a `Store` is expected. */
const placeholderStoreOf = ({ id, name }: Cluster): Store => ({
  id: k.clusterStore.id,
  clusterId: id,
  name: strings.done,
  address: `${strings.waiting_for_tasks_from} ${name ?? ''}`,
  neighborhood: k.clusterStore.neighborhood,
  retailer: { id: k.clusterStore.retailerId, logoUrl: '', name },
});

/**
 * The location is the cluster's own and not the worker's, since `clusterRadius` is measured from
 * it. Missing coordinates become 0, 0, and a missing store list becomes an empty one.
 */
const buildCheckinRecord = (cluster: Cluster, userId: string): CheckinRecord => ({
  store: placeholderStoreOf(cluster),
  storeIds: (cluster.stores ?? []).map(({ id }) => id),
  ordersHandlerSummary: false,
  userId,
  cluster: true,
  requireGeofence: false,
  type: 'MERCHANDISING',
  location: { latitude: cluster.latitude ?? 0, longitude: cluster.longitude ?? 0 },
  clusterRadius: cluster.radius,
  requireCheckout: false,
  ordersHandler: true,
  date: new Date().toISOString(),
});

type ClusterCheckin = {
  cluster: Cluster;
  userId: string;
  userTypeId: number;
};

/** On failure `store` is null and nothing is stored. */
export async function checkInAtCluster({ cluster, userId, userTypeId }: ClusterCheckin) {
  // A timeout or refusal becomes null here, and the last known position is sent instead.
  const position = await getCurrentLocation({ timeout: POSITION_TIMEOUT_SECONDS }).catch(
    () => null,
  );
  const request = {
    source: 'STORE_SCREEN',
    userId,
    location: position?.location ?? lastKnownPosition(),
    locale: strings.language,
    clusterId: cluster.id,
    stores: cluster.stores,
    timestamp: Date.now(),
  };
  analyticsTrack('SELECT_MARK_ENTRANCE', request);
  const { error, traceId } = await postQuestRequestApiClient(k.api.CONTROL_TOWER_CHECKIN, request);
  // Built before the error is examined, because the lookup for a lost response needs a record to
  // ask about.
  const checkin = buildCheckinRecord(cluster, userId);
  if (error && !(await isCheckedInDespite(error, checkin, userTypeId))) {
    errorTrack(new Error('cluster-checkin'), { error, traceId, clusterId: cluster.id });
    return { store: null, traceId };
  }
  analyticsTrack('checkin_debug', { event: 'CHECKIN_RECORD_CLUSTER', checkin });
  // The old check-in goes first, so that clearing cannot remove the new record.
  await clearCheckin();
  await updateCheckinRecords(checkin);
  return { store: checkin.store ?? null, traceId };
}
