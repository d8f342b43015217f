/*
 * Reports the worker's arrival, at a customer's door or back at the store, and writes it to the
 * submission store once the backend has accepted it. Both reports send a task event first, then
 * wait for the backend and dispatch only if the result has no error, so a refused arrival leaves
 * the record's arrival state as it was. Failures of either kind go through one alert helper. The
 * leg passed in supplies the order, its schema and the batch that the events describe.
 */
import { strings } from '@/locales';
import { DELIVERY_STATUS, type Quest } from '@/model/Quest';
import { SUBMISSION_FLAGS } from '@/model/Submission';
import { reportReturnStep } from '@/screens/forms/shared/deliveredReport';
import { type ApiResult } from '@/services/api/result';
import { schemaOf } from '@/services/batch/orders';
import { failureTextOf } from '@/services/batch/refusals';
import { showBlockingAlert } from '@/services/device/alerts';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import {
  analyticsTaxonomies,
  analyticsTrack,
  updateQuestInProgressStatus,
  withTraceId,
} from '@/utils';
import { ALERT_DELAY_MS } from '../shared/failureAlert';
import { getCustomerInfoAddress } from '../shared/orderRules';
import { type Leg, type MapParams } from './mapRules';

/**
 * An undefined order gives undefined, so the result of a `find` can be passed straight in.
 */
export const recordOf = (order: Quest | undefined) => order && readRecord(order.id);

/** Sends a task event with the properties of the stop before the one on screen. */
export function trackLegEvent(
  leg: Leg,
  event: string,
  source: 'ENROUTE_TO_DROPOFF_SCREEN' | 'BACK_TO_STORE_SCREEN',
  { order = leg.order, backToStore = false } = {},
) {
  // Taken from the leg's own order even when `order` is overridden, so on a return the events of
  // all orders name the same previous stop.
  const previousTaskId = recordOf(leg.order)?.previousQuestId;
  const previous = leg.batch.find(({ id }) => id === previousTaskId);
  const { address, dropOffLocation = {} } = getCustomerInfoAddress(previous, recordOf(previous));
  analyticsTaxonomies(order, event, source, {
    backToStore,
    previousTaskId,
    previousOrderAddress: address,
    previousOrderLocation: dropOffLocation,
  });
}

function alertFailure({ error, traceId }: ApiResult) {
  // An order that is already over gets no alert here, but the callers still treat the result as a
  // failure.
  if (!error || error.isOrderOver) return;
  const text = withTraceId(failureTextOf(error), traceId);
  // Not awaited: the caller carries on, and `reportAtDropOff` resolves to false before the alert
  // opens.
  setTimeout(() => showBlockingAlert(strings.errorOops, text), ALERT_DELAY_MS);
}

/** Resolves to whether the backend accepted the arrival; if not, the worker gets an alert. */
export async function reportAtDropOff(leg: Leg): Promise<boolean> {
  const { order, schema } = leg;
  const record = recordOf(order);
  const { AT_DROPOFF, AT_DROPOFF_RETRYING } = DELIVERY_STATUS;
  trackLegEvent(leg, 'SELECT_AT_DROPOFF', 'ENROUTE_TO_DROPOFF_SCREEN');
  // A count of 0 or a missing record reports AT_DROPOFF; a count of 1 or more reports
  // AT_DROPOFF_RETRYING.
  const status = record?.numberReattempts ? AT_DROPOFF_RETRYING : AT_DROPOFF;
  const result = await updateQuestInProgressStatus(order, status, schema);
  const { error } = result;

  analyticsTrack(error ? 'arrived_dropoff_failed' : 'arrived_dropoff_success', {
    deliveryTime: order.pickingAndDelivery?.deliveryWindowEndTime,
    address: getCustomerInfoAddress(order, record).address,
    questId: order.id,
  });
  if (error) {
    alertFailure(result);
    return false;
  }
  store.dispatch(SubmissionActions.setAtDropOff(true, order.id));
  store.dispatch(
    SubmissionActions.removeQuestStatusFlag(SUBMISSION_FLAGS.CLIENT_NOT_AVAILABLE, order.id),
  );
  return true;
}

/** Reports each order by itself. `onAccepted` is called once, for the first that goes through. */
export async function reportBackAtStore(leg: Leg, forms: MapParams, onAccepted: () => void) {
  const orders = leg.questsToReturn;
  let isFirst = true;
  // The reports run side by side, and an order whose result has an error does not keep the others
  // from being stored.
  await Promise.all(
    orders.map(async (order) => {
      trackLegEvent(leg, 'SELECT_BACK_AT_STORE', 'BACK_TO_STORE_SCREEN', {
        order,
        backToStore: true,
      });
      // `updateQuestsByUser` is true for the last order of the list: three orders send false,
      // false, true.
      const result = await reportReturnStep(
        order,
        DELIVERY_STATUS.AT_STORE_TO_RETURN,
        schemaOf(order, forms),
        null,
        { updateQuestsByUser: order === orders.at(-1) },
      );
      if (result.error) return alertFailure(result);
      store.dispatch(SubmissionActions.setAtStoreToReturn(true, order.id));
      // No await stands between this test and the reset below, so two orders finishing close
      // together cannot both pass it. If all orders fail, `onAccepted` is not called.
      if (isFirst) onAccepted();
      isFirst = false;
    }),
  );
}
