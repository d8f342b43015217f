import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { type TaskPageParams } from '@/model/routeParams/task';
import { generateCode } from '@/services/api/restApi';
import { schemaOf } from '@/services/batch/orders';
import { updateQuestInProgressStatus } from '@/services/batch/reports';
import { isStopAhead, isStoredAsCancelled } from '@/services/batch/workLeft';
import { type DeviceLocation } from '@/services/location/location';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { UserActions } from '@/store/user';
import { hasCustomerPin } from './orderRules';

/** Call with a position that decides an arrival: its report sends the stored one. */
export const storePosition = ({ latitude, longitude, accuracy, mocked }: DeviceLocation) =>
  store.dispatch(UserActions.setLocation({ latitude, longitude, accuracy }, mocked));

/**
 * Reports the arrival at the store in the background, for the orders to collect there. An order is
 * marked even if its request fails.
 */
export function reportAtStore(route: readonly Quest[], forms: TaskPageParams): void {
  const batch = route.filter((order) => {
    const record = readRecord(order.id);
    return isStopAhead(order, record) && !record?.pickedOut;
  });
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
