/*
 * Makes the requests and writes the logs that accompany a checkout, apart from the final order
 * request itself. The functions do not call each other; each takes the quest, some with its
 * schema, and looks up the rest of the picked state when it runs. The event upload and the barcode
 * request write their results back to the store under the quest's id.
 */
import axios from 'axios';
import { type Quest } from '@/model/Quest';
import { getRequestApiClient, settle } from '@/services/api/clients';
import { sendPickingEvents } from '@/services/api/restApi';
import { withoutSecrets } from '@/services/errors/withoutSecrets';
import { getPickingEventsRequest } from '@/services/picking/pickingEvents';
import { getOrderValueProperties } from '@/services/submission/finalOrder';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTrack, errorTrack, k } from '@/utils';
import { getRecord, type Order } from '../shared/orderReports';
import { type ExternalOrder, getBarCodeParams } from './barcodeRules';
import { type FinalOrderParams } from './finalOrderParams';

/**
 * Axios sets no time limit by default, so a silent server could otherwise keep the caller waiting.
 */
const BARCODE_TIMEOUT_MS = 20_000;

/** Logs a final order with what it was built from, so that a wrong charge can be traced. */
export function trackFinalOrder({ quest, schema }: Order, body: FinalOrderParams): void {
  // The record is looked up again and not handed over with `body`, so the log matches the body
  // only while the record is unchanged since it was built.
  const { productAnswers, additionalProducts } = getRecord(quest);
  analyticsTrack('final-order-before', {
    productAnswers,
    products: schema.products,
    additionalProducts,
    quest: withoutSecrets(quest),
    productsRelated: selectors.SubmissionSelector.selectProductRelatedByQuestId(store.getState()),
  });
  analyticsTrack('final-order-results', body);
}

export const trackConfirmOrder = ({ quest, schema }: Order): void =>
  analyticsTrack('confirm_order', getOrderValueProperties(quest, schema, getRecord(quest)));

/** A log that is not accepted stays, and goes with the next upload. */
export async function uploadPickingEvents(quest: Quest): Promise<void> {
  const events = selectors.ProductSelector.getProductsByQuestID(store.getState(), quest.id);
  const { pickingEventsdata } = await sendPickingEvents(getPickingEventsRequest(quest, events));
  // A missing `pickingEventsdata` means the log was not accepted.
  if (pickingEventsdata) store.dispatch(actions.ProductActions.removeLog(quest.id));
}

/** Has a checkout barcode generated from the client's record of the order, and stores it. */
export async function syncBarcode({ quest, schema }: Order) {
  const { data, error, traceId } = await getRequestApiClient<ExternalOrder>(
    k.api.GET_EXTERNAL_ORDER(quest.pickingAndDelivery?.externalOrderId ?? ''),
  );
  // A failed lookup is reported but does not end the function: without an order there are no lines
  // and the total is '00000000'.
  if (error) {
    errorTrack(new Error('dastiro-order-to-sync-barcode'), { error, orderData: data, traceId });
  }
  // Products added while picking are not in the schema, so they are joined to its products before
  // the order's entries are described.
  const { products, total } = getBarCodeParams(data, [
    ...(schema.products ?? []),
    ...Object.values(getRecord(quest).additionalProducts),
  ]);

  // The store number becomes a path segment, so a slash or space in it must be encoded to keep the
  // URL's shape.
  const storeNumber = encodeURIComponent(quest.store?.storeNumber ?? '');
  const url = `${k.api.API_BASE_URL}${k.api.BARCODE_GENERATOR}${storeNumber}/${total}`;
  const response = await settle(
    axios.post<{ barcode?: string } | null>(url, products, { timeout: BARCODE_TIMEOUT_MS }),
    603,
  );
  // Without a barcode in the response the empty string is stored and returned, so callers get a
  // string in either case.
  const barcode = response.data?.barcode ?? '';
  store.dispatch(actions.SubmissionActions.setDastiroBarCode(barcode, quest.id));
  return { barcode, total };
}
