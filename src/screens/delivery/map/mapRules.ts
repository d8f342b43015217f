import { distanceBetween } from '@/lib/distance';
import { type FormSchema } from '@/model/Form';
import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { type DeliveryRouteParams } from '@/model/routeParams/delivery';
import { type BatchedQuest } from '@/model/routeParams/task';
import { GEOFENCE_STATUS, type SubmissionRecord } from '@/model/Submission';
import { type Coordinates } from '@/model/wire';
import { schemaOf } from '@/services/batch/orders';
import { type Records } from '@/services/batch/workingOrders';
import { isStopAhead } from '@/services/batch/workLeft';
import { geofenceSettingsOf } from '@/services/fences/dropOffFences';
import { type NoPosition } from '@/services/location/findPosition';
import { type UserState } from '@/store/user';
import { getCustomerInfoAddress, stopsOf } from '../shared/orderRules';

export type MapParams = DeliveryRouteParams['FormDeliveryMap'];

/** The stretch of the route that the map shows. */
export type Leg = {
  mode: 'dropOff' | 'toStore' | 'return';
  /** In delivery order. */
  batch: BatchedQuest[];
  order: Quest;
  schema: FormSchema;
  /** Where the leg starts; undefined if that is the store. */
  previousStop: Quest | undefined;
  questsToReturn: BatchedQuest[];
  /** Nothing is left to deliver, so the map has nothing to show. */
  isOver: boolean;
};

export function legOf(params: MapParams, records: Records): Leg {
  const { quest, driveToStore, questsToReturn = [] } = params;
  const batch = stopsOf(params, records);
  const isBatch = batch.length > 1;
  const isReturn = questsToReturn.length > 0;
  const pending = (isBatch ? batch : [quest]).find((order) =>
    isStopAhead(order, records[order.id]),
  );
  const order = isReturn ? quest : (pending ?? quest);
  const position = batch.findIndex(({ id }) => id === order.id);
  return {
    mode: isReturn ? 'return' : driveToStore ? 'toStore' : 'dropOff',
    batch,
    order,
    schema: isBatch ? schemaOf(batch[position] ?? order, params) : params.schema,
    previousStop: isReturn ? order : batch[position - 1],
    questsToReturn,
    isOver: !isReturn && !pending,
  };
}

/** The two ends of the leg. `position` is the worker's, and only matters on the way to the store. */
export function endsOf(leg: Leg, records: Records, position: Coordinates | undefined) {
  const dropOffOf = (order: Quest | undefined) =>
    getCustomerInfoAddress(order, order && records[order.id]).dropOffLocation;
  const store = leg.order.location ?? undefined;
  return {
    origin: leg.mode === 'toStore' ? position : (dropOffOf(leg.previousStop) ?? store),
    destination: leg.mode === 'dropOff' ? dropOffOf(leg.order) : store,
  };
}

/** Whether the worker has opened a navigation app for this leg. */
export function hasStartedLeg({ mode, order, batch, questsToReturn }: Leg, records: Records) {
  const recordOf = (quest: Quest | undefined) => quest && records[quest.id];
  if (mode === 'toStore') return recordOf(batch[0])?.startedNavigationToStore === true;
  if (mode === 'return') return recordOf(questsToReturn[0])?.startedNavigationReturn === true;
  return recordOf(order)?.startedNavigation === true;
}

const MAX_STOPS_WITH_ROUTE_LINK = 6;

export const hasFullRouteLink = ({ mode, batch }: Leg, batchFlow: boolean | undefined) =>
  mode === 'dropOff' &&
  !!batchFlow &&
  batch.length > 1 &&
  batch.length <= MAX_STOPS_WITH_ROUTE_LINK;

/** The order's address is flagged as invalid, and the worker has not corrected it. */
export const needsAddressCheck = (order: Quest, record: SubmissionRecord | undefined) =>
  order.pickingAndDelivery?.meta?.invalidAddress === true &&
  !getCustomerInfoAddress(order, record).isSuggested;

const STORE_RADIUS_KM = 0.5;

export const isAtStore = ({ location }: Quest, position: Coordinates) =>
  !!location && distanceBetween(position, location) <= STORE_RADIUS_KM;

export type ArrivalDecision =
  | { kind: 'arrived' }
  | { kind: 'notNavigating' }
  /** The worker entered the geofence and left it again without marking the arrival. */
  | { kind: 'leftGeofence' }
  | { kind: 'farAway'; mayContinue: boolean; noPosition?: NoPosition };

/** Whether the worker may mark the arrival at the order's drop-off. */
export function decideArrival(
  order: Quest,
  record: SubmissionRecord | undefined,
  { lastLocation, geolocationFallback }: UserState,
  now: number,
): ArrivalDecision {
  if (!record?.startedNavigation) return { kind: 'notNavigating' };
  const { isEnabled, radius, allowFarFromDestinationTo } = geofenceSettingsOf(order);
  const { dropOffLocation } = getCustomerInfoAddress(order, record);
  const hasGeofence = isEnabled && Number(radius) > 0 && dropOffLocation?.latitude != null;
  if (!hasGeofence || record.geofenceAtDropoff === GEOFENCE_STATUS.ENTER) {
    return { kind: 'arrived' };
  }
  if (record.geofenceAtDropoff === GEOFENCE_STATUS.EXIT) return { kind: 'leftGeofence' };

  // The geofence event can lag behind the position, or never come.
  const { latitude = NaN, longitude = NaN, mocked } = lastLocation;
  const km = distanceBetween({ latitude, longitude }, dropOffLocation);
  if (!mocked && km * 1000 <= Number(radius)) return { kind: 'arrived' };

  const mayContinue =
    [allowFarFromDestinationTo].flat().includes(DELIVERY_STATUS.AT_DROPOFF) ||
    Number(geolocationFallback) > now ||
    order.pickingAndDelivery?.meta?.allowSkipGeofence === true;
  return { kind: 'farAway', mayContinue };
}
