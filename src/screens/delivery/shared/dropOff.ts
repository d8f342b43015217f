import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { type TaskPageParams } from '@/model/routeParams/task';
import { updateQuestInProgressStatus } from '@/services/api/questActions';
import { generateCode } from '@/services/api/restApi';
import { k } from '@/services/config';
import { isStoredAsCancelled } from '@/services/quests/workingOrders';
import { type SessionFunctions } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { geofenceSettingsOf, hasCustomerPin, schemaOf } from './orderRules';

/** Reports the arrival at the store in the background. An order is marked even if its request fails. */
export function reportAtStore(batch: readonly Quest[], forms: TaskPageParams): void {
  for (const order of batch) {
    void updateQuestInProgressStatus(
      order,
      DELIVERY_STATUS.AT_STORE,
      schemaOf(order, forms),
      null,
      {
        updateQuestsByUser: order === batch.at(-1),
      },
    ).then(() => store.dispatch(SubmissionActions.setAtStore(true, order.id)));
  }
}

/** Has the backend send the customer a PIN, if the order needs one. A lost PIN can be resent. */
export function sendCustomerPin(order: Quest): void {
  const record = readRecord(order.id);
  // The worker may have learned of the cancellation while the departure was being reported.
  if (isStoredAsCancelled(order, record) || !hasCustomerPin(order, record)) return;
  void generateCode(order.reservation?.userId ?? '', order.id);
}

/** Starts monitoring the drop-off and its surroundings, if the brand uses geofences. */
export function addDropOffFences(order: Quest, addGeoFence: SessionFunctions['addGeoFence']): void {
  const { isEnabled, radius, nearGeofenceRadius } = geofenceSettingsOf(order);
  const center = order.pickingAndDelivery?.dropOffLocation;
  if (!isEnabled || !radius || radius < 0 || !center) return;
  if (isStoredAsCancelled(order, readRecord(order.id))) return;
  addGeoFence(k.PREFIX_GEOFENCE + order.id, center, radius);
  if (nearGeofenceRadius && nearGeofenceRadius > 0) {
    addGeoFence(k.PREFIX_NEARGEOFENCE + order.id, center, nearGeofenceRadius);
  }
}

export async function removeDropOffFences(
  order: Quest,
  removeGeoFence: (identifier: string) => Promise<unknown>,
): Promise<void> {
  if (!geofenceSettingsOf(order).isEnabled) return;
  await removeGeoFence(k.PREFIX_GEOFENCE + order.id);
  await removeGeoFence(k.PREFIX_NEARGEOFENCE + order.id);
}
