import { shallowEqual } from 'react-redux';
import { createSelectorCreator, lruMemoize, weakMapMemoize } from 'reselect';
import { type OrderProduct } from '@/model/Product';
import { batchQuestIds } from '@/model/references';
import {
  SUBMISSION_FLAGS,
  SUBMISSION_STEP,
  type ProductState,
  type SubmissionRecord,
} from '@/model/Submission';
import { type RootState } from '@/store/reducers';
import { reattemptAnswersOf } from './reattemptAnswers';

const getSubmissions = (state: RootState) => state.submission.quests;
const getSubmission = (state: RootState, questId: string): SubmissionRecord | undefined =>
  state.submission.quests[questId];
const getCurrentQuestId = (state: RootState) => state.submission.currentQuestId;
const getCurrentBatchId = (state: RootState) => state.submission.currentBatchId;
const getCurrentSubmission = (state: RootState) => getSubmission(state, getCurrentQuestId(state));

/** An action on a task outside the batch gives a new map of records, but not a new result. */
const createBatchSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
  argsMemoize: lruMemoize,
});

/** One value for each task of the current batch; tasks that give none are left out. */
const perBatch = <Value>(valueOf: (record: SubmissionRecord) => Value | undefined) =>
  createBatchSelector([getSubmissions, getCurrentBatchId], (records, batchId) => {
    const values: Record<string, Value> = {};
    for (const id of batchQuestIds(batchId)) {
      const record = records[id];
      const value = record && valueOf(record);
      if (value !== undefined) values[id] = value;
    }
    return values;
  });

const filled = <Values extends object>(values: Values | undefined) =>
  values && Object.keys(values).length > 0 ? values : undefined;

/** Whether every task of the batch has come so far; outside a batch, whether the current one has. */
const throughoutBatch =
  (test: (record: SubmissionRecord) => boolean) =>
  (state: RootState): boolean => {
    const batchId = getCurrentBatchId(state);
    const ids = batchId ? batchQuestIds(batchId) : [getCurrentQuestId(state)];
    return ids.every((id) => {
      const record = getSubmission(state, id);
      return record !== undefined && test(record);
    });
  };

const productsInState = weakMapMemoize(
  (states: Record<string, ProductState>, wanted: ProductState) =>
    Object.keys(states)
      .filter((sku) => states[sku] === wanted)
      .map((sku) => ({ sku })),
);

type RelatedProduct = {
  sku: OrderProduct['sku'];
  scannedSku: string;
  apiSku: OrderProduct['sku'];
};

const relatedProducts = weakMapMemoize((products: Record<string, OrderProduct>) => {
  const related: Record<string, RelatedProduct> = {};
  for (const [scannedSku, { relatingTo, sku }] of Object.entries(products)) {
    if (relatingTo) related[relatingTo] = { sku, scannedSku, apiSku: sku };
  }
  return related;
});

/** One object for "nothing", or every call would give a new result. */
const none = {};

export const SubmissionSelector = {
  getSubmissions,
  getSubmission,
  getCurrentSubmission,
  getCurrentQuestId,
  getCurrentBatchId,
  inHistorySubmission: (state: RootState, questId: string) =>
    state.submission.historySubmissions.includes(questId),
  selectCalculationForNearGeofence: (state: RootState, questId: string) =>
    getSubmission(state, questId)?.nearGeofenceTimeStamp,
  getProductsByState: (state: RootState, questId: string, productState: ProductState) =>
    productsInState(getSubmission(state, questId)?.productState ?? none, productState),
  selectProductRelatedByQuestId: (state: RootState) =>
    relatedProducts(getCurrentSubmission(state)?.additionalProducts ?? none),

  /** Not a number while the task or the brand's settings are missing. */
  getReattemptsLeft: (state: RootState, questId: string): number => {
    const settings = state.domain.brand.reattemptSettings;
    const perDay = (settings ? settings.attemptsPerDay : null) ?? NaN;
    const made = getSubmission(state, questId)?.numberReattempts ?? NaN;
    return Math.abs(perDay - (made + 1));
  },
  getReattemptAnswersForSubmission: (state: RootState, questId: string) =>
    reattemptAnswersOf(getSubmission(state, questId)?.reattemptsReason),

  selectAllProductsStateByBatch: perBatch((record) => filled(record.productState)),
  selectAllAdditionalProductsByBatch: perBatch((record) => filled(record.additionalProducts)),
  selectAllProductStockByBatch: perBatch((record) => filled(record.productsStock)),
  selectAllProductAnswersByBatch: perBatch((record) => filled(record.productAnswers)),
  selectStockoutsAnsweredByBatch: perBatch((record) => record.stockoutsAnswered),

  selectInitializedPerBatch: throughoutBatch(
    (record) => record.flags?.includes(SUBMISSION_FLAGS.PRODUCT_HAS_INITIALIZED) ?? false,
  ),
  selectPickingStartedPerBatch: throughoutBatch(
    (record) => record.localState === SUBMISSION_STEP.PICKING_LIST,
  ),
};
