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

/** Keeps the result referentially stable when a task outside the batch changes. */
const createBatchSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
  argsMemoize: lruMemoize,
});

/** Selects one value per task of the current batch, omitting undefined ones. */
const perBatch = <Value>(select: (record: SubmissionRecord) => Value | undefined) =>
  createBatchSelector([getSubmissions, getCurrentBatchId], (records, batchId) => {
    const values: Record<string, Value> = {};
    for (const id of batchQuestIds(batchId)) {
      const record = records[id];
      const value = record && select(record);
      if (value !== undefined) values[id] = value;
    }
    return values;
  });

const nonEmpty = <Values extends object>(values: Values | undefined) =>
  values && Object.keys(values).length > 0 ? values : undefined;

/**
 * Whether every task of the batch passes the test; outside a batch, whether the current one does.
 */
const everyInBatch =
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

/** A stable empty object, so that the memoised selectors hit their cache. */
const EMPTY = {};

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
    productsInState(getSubmission(state, questId)?.productState ?? EMPTY, productState),
  selectProductRelatedByQuestId: (state: RootState) =>
    relatedProducts(getCurrentSubmission(state)?.additionalProducts ?? EMPTY),

  /** NaN while the task's record or the brand's settings are missing. */
  getReattemptsLeft: (state: RootState, questId: string): number => {
    const settings = state.domain.brand.reattemptSettings;
    const perDay = (settings ? settings.attemptsPerDay : null) ?? NaN;
    const made = getSubmission(state, questId)?.numberReattempts ?? NaN;
    return Math.abs(perDay - (made + 1));
  },
  getReattemptAnswersForSubmission: (state: RootState, questId: string) =>
    reattemptAnswersOf(getSubmission(state, questId)?.reattemptsReason),

  selectAllProductsStateByBatch: perBatch((record) => nonEmpty(record.productState)),
  selectAllAdditionalProductsByBatch: perBatch((record) => nonEmpty(record.additionalProducts)),
  selectAllProductStockByBatch: perBatch((record) => nonEmpty(record.productsStock)),
  selectAllProductAnswersByBatch: perBatch((record) => nonEmpty(record.productAnswers)),
  selectStockoutsAnsweredByBatch: perBatch((record) => record.stockoutsAnswered),

  selectInitializedPerBatch: everyInBatch(
    (record) => record.flags?.includes(SUBMISSION_FLAGS.PRODUCT_HAS_INITIALIZED) ?? false,
  ),
  selectPickingStartedPerBatch: everyInBatch(
    (record) => record.localState === SUBMISSION_STEP.PICKING_LIST,
  ),
};
