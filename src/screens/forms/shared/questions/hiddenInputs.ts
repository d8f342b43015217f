import { type Answer, type FormQuestion } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { k } from '@/services/config';
import { isSoftReject, questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';
import { type RootState } from '@/store/reducers';
import { selectors } from '@/store/storeIndex';
import { type Point } from './fields.types';
import { readPath } from './readPath';

export const IN_DROPOFF_RADIUS = 'in_dropoff_location_radio';

type HiddenInputSources = {
  quest: Quest;
  questId: string;
  session: unknown;
  state: RootState;
};

/** A ready value, points to measure the distance to, or nothing to set. */
type HiddenValue = { kind: 'value'; value: Answer } | { kind: 'distance'; to: Point[] } | undefined;

const value = (found: unknown): HiddenValue => ({ kind: 'value', value: found as Answer });
/** Empty strings and zeros count as missing. */
const ifTruthy = (found: unknown) => (found ? value(found) : undefined);

export const formatKm = (distance: number | null | undefined) => (distance ?? 0).toFixed(3);

/** Resolves a hidden input's value. The source and helper names come from the form schema. */
export function getHiddenValue(question: FormQuestion, sources: HiddenInputSources): HiddenValue {
  const { description: source, helper } = question;
  if (!helper || helper === IN_DROPOFF_RADIUS) return undefined;
  switch (source) {
    case 'quest':
      return value(readPath(sources.quest, helper));
    case 'user':
      return value(readPath(sources.session, helper));
    case 'state':
      return value(readPath(sources.state, helper));
    case 'custom':
      return customValue(helper, question, sources);
    default:
      return undefined;
  }
}

/** After the delivery the worker can be anywhere, also to hand in something or to correct the order. */
const isAfterDelivery = (quest: Quest, record: SubmissionRecord | undefined): boolean =>
  questIsPickingAndDeliveryLayout(quest) &&
  (isSoftReject(quest.countSoftReject) ||
    // All that is known of an order that was delivered with another phone.
    record?.delivered === true ||
    record?.localState === SUBMISSION_STEP.DELIVERED ||
    record?.localState === SUBMISSION_STEP.SUBMITTED);

function customValue(
  helper: string,
  { title }: FormQuestion,
  { quest, questId, state }: HiddenInputSources,
): HiddenValue {
  const { dropOffLocation, reverseGeolocation } = quest.pickingAndDelivery ?? {};
  const { getSubmission, getReattemptAnswersForSubmission } = selectors.SubmissionSelector;
  const record = getSubmission(state, questId);
  const distance = (...to: Point[]): HiddenValue =>
    isAfterDelivery(quest, record) ? undefined : { kind: 'distance', to };
  switch (helper) {
    case 'app_version':
      return value(k.device.APP_VERSION);
    case 'quorviro_delivery_distance':
      return distance(
        dropOffLocation,
        reverseGeolocation,
        record?.addressSuggested.dropOffLocation,
      );
    case 'quorviro_original_delivery_distance':
      return distance(dropOffLocation);
    case 'quorviro_reversed_delivery_distance':
      return distance(reverseGeolocation);
    case 'real_distance':
      return value(formatKm(quest.deliveryDistance));
    case 'last_word':
      return value((title ?? '').trim().split(/\s+/).at(-1));
    case 'cancellation_reason':
      return ifTruthy(record?.cancellationReason);
    case 'reattempt_comments':
      return ifTruthy(getReattemptAnswersForSubmission(state, questId).comment);
    // The schemas really spell it this way.
    case 'reattemps_evidence':
      return value(getReattemptAnswersForSubmission(state, questId).evidences);
    case 'near_geofence_value':
      return ifTruthy(record?.nearGeofenceTimeStamp);
    default:
      return undefined;
  }
}
