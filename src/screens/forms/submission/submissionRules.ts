import { isRecord } from '@/lib/isRecord';
import {
  type Answer,
  type Answers,
  type FormQuestion,
  type FormSchema,
  type ImageAnswer,
  RESPONSE_TYPES,
} from '@/model/Form';
import { DELIVERY_STATUS, type Quest, QUEST_TYPES } from '@/model/Quest';
import { SUBMISSION_FLAGS, SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { hasFailed } from '@/services/batch/workLeft';
import { getProductsSummary } from '@/services/picking/pickingProductUtils';
import { isPickupOrder } from '@/services/quests/questRules';
import { isPickingOnly } from '@/services/quests/taskKinds';
import { type Session } from '@/services/session';
import { type Attempt } from '@/services/submission/attempts';
import { getAnswersObj, isMerchandising, isSoftReject, prepareSubmission } from '@/utils';

export type CheckinData = { startTask: number; endTask: number; checkinId: string | number };

/** The submission request body: the task's record plus worker, store and brand. */
export type SubmissionPayload = SubmissionRecord & {
  userId: string;
  phoneNumber: string;
  brandId: unknown;
  storeId: unknown;
  type: string;
  correlative: number;
  allowSoftReject: true;
  countSoftReject: number;
  meta: { type: string; flows: string[] };
  checkinData?: CheckinData;
};

type Worker = Pick<Session, 'userId' | 'phone' | 'supportOrdersHandler'>;

/** A cancelled task is submitted too, under its `internalType`. */
export const isCancelled = ({ internalType }: Quest): boolean =>
  internalType === 'MANUALLY' || internalType === 'CANCELLATION';

/** The server takes these more than once, so changed answers have to be sent again. */
export const isRepeatable = ({ internalType, pickingAndDelivery }: Quest): boolean =>
  internalType === 'CANCELLATION' || pickingAndDelivery?.allowResubmission === true;

const typeOf = ({ type, internalType }: Quest): string => internalType || type;

/**
 * The attempt that the server's copy came from. An order's cancellation form is no hand-in, a rejected
 * hand-in is not its correction, and an order that was taken again has to be submitted again.
 */
export const findAccepted = (
  attempts: Attempt[],
  quest: Quest,
  copy: SubmissionPayload | null,
): Attempt | undefined =>
  attempts.find(
    ({ time, type, countSoftReject, reservation = quest.reservation?.date }) =>
      reservation === quest.reservation?.date &&
      time === copy?.submissionTimestamp &&
      type === copy.type &&
      type === typeOf(quest) &&
      countSoftReject === (quest.countSoftReject ?? 0),
  );

const isPhotoList = (answer: Answer): answer is ImageAnswer[] =>
  Array.isArray(answer) && answer.some((each) => isRecord(each) && 'local' in each);

const withoutUnsent = (answers: Answers | null | undefined): Answers =>
  Object.fromEntries(
    Object.entries(answers ?? {}).flatMap(([id, answer]): [string, Answer][] => {
      if (!isPhotoList(answer)) return [[id, answer]];
      const sent = answer.filter(({ remote }) => remote);
      return sent.length > 0 ? [[id, sent]] : [];
    }),
  );

/**
 * A copy of the record without the photos that were never uploaded. Uploading a question's photos stores
 * all of them, and a worker may give up the page meanwhile, as that of a far arrival. The platform refuses
 * a submission that names missing files.
 */
export const withoutUnsentPhotos = (record: SubmissionRecord): SubmissionRecord => ({
  ...record,
  headerAnswers: withoutUnsent(record.headerAnswers),
  separateAnswers: withoutUnsent(record.separateAnswers),
  footerAnswers: withoutUnsent(record.footerAnswers),
  productAnswers: Object.fromEntries(
    Object.entries(record.productAnswers ?? {}).map(([id, answers]) => [
      id,
      withoutUnsent(answers),
    ]),
  ),
});

function flowsOf({ type, batching, meta }: Quest, worker: Worker): string[] {
  if (isMerchandising(type)) return [];
  const flows = [
    ...((batching?.batchSize ?? 0) > 1 ? ['batching'] : []),
    ...(worker.supportOrdersHandler && meta?.brand?.ordersHandler === true ? ['handler'] : []),
  ];
  return flows.length > 0 ? flows : ['e2e'];
}

export function buildPayload(
  record: SubmissionRecord,
  quest: Quest,
  worker: Worker,
  submissionTimestamp: number,
  checkinData: CheckinData | undefined,
): SubmissionPayload {
  // A record restored from the server still has the first submission's check-in.
  const {
    checkinData: _old,
    deliveredReservation: _local,
    correctionBegun: _begun,
    outdatedStatus: _outdated,
    isTakenAgain: _taken,
    unconfirmedFinalOrder: _unconfirmed,
    ...copy
  } = deepClone(record) as SubmissionPayload;
  return {
    ...copy,
    flags: copy.flags.filter((flag) => !LOCAL_FLAGS.includes(flag)),
    updated: 0,
    questId: quest.id,
    userId: worker.userId,
    phoneNumber: worker.phone,
    brandId: quest.brand?.id,
    storeId: quest.store?.id,
    type: typeOf(quest),
    correlative: quest.formInfo?.formId || 1,
    allowSoftReject: true,
    countSoftReject: quest.countSoftReject ?? 0,
    meta: { type: quest.type, flows: flowsOf(quest, worker) },
    submissionTimestamp,
    ...(checkinData && { checkinData }),
  };
}

/** They lock this phone's cart, keep it from repeating a message, or note a lost report. */
const LOCAL_FLAGS: readonly string[] = [
  SUBMISSION_FLAGS.DEPARTURE_LOST,
  SUBMISSION_FLAGS.FINAL_ORDER_SENT,
  SUBMISSION_FLAGS.FINAL_ORDER_FAILED,
  SUBMISSION_FLAGS.CASHIER_NOTIFIED,
  SUBMISSION_FLAGS.DELIVERY_NOTIFIED,
];

const deepClone = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value)) as Value;

/**
 * An order can be submitted only once, unless it is resubmittable, batched, cancelled or
 * soft-rejected.
 */
export function isDuplicateSubmission(quest: Quest, isInHistory: boolean): boolean {
  const order = quest.pickingAndDelivery;
  const mayRepeat = order?.allowResubmission === true || (quest.batching?.batchSize ?? 0) > 1;
  return (
    isInHistory &&
    Boolean(order?.quorviOrderId) &&
    !mayRepeat &&
    !isCancelled(quest) &&
    !isSoftReject(quest.countSoftReject)
  );
}

export const isSplitPicking = ({ type, pickingAndDelivery }: Quest): boolean =>
  pickingAndDelivery?.splittedFlow === true && type !== QUEST_TYPES.DELIVERY_SHOPPER;

/**
 * Whether the customer has the order, by delivery or pickup. A correction is no second delivery, and
 * neither is an order that may be submitted again.
 */
export function isFirstHandover(quest: Quest, record: SubmissionRecord | undefined): boolean {
  const { SUBMITTED, DELIVERED } = SUBMISSION_STEP;
  const isBellvo = quest.type === QUEST_TYPES.BELLVO_SHOPPER;
  const submitted = isBellvo ? DELIVERED : SUBMITTED;
  if (isSoftReject(quest.countSoftReject) || record?.localState === submitted) return false;
  const { deliveryType, returnStore } = quest.pickingAndDelivery ?? {};
  // The carrier has yet to deliver it.
  if (deliveryType === 'DHL') return false;
  // With `returnStore`, delivered orders end at the store, too.
  const isBack = quest.inProgressStatus === DELIVERY_STATUS.RETURNED && returnStore !== true;
  if (isBellvo && isBack) return false;
  return isPickupOrder(quest) || (!isPickingOnly(quest) && !hasFailed(record));
}

/** The data passed on to the courier in the split flow. */
export const splitFlowData = (schema: FormSchema, record: SubmissionRecord) => ({
  splittedData: (schema.footer_questions ?? [])
    .filter(({ meta }) => meta?.splittedData === true)
    .map(({ id, response_type, title }) => ({
      type: response_type,
      title,
      value: record.footerAnswers[id],
    })),
  upsellingSummary: getProductsSummary(schema, record),
});

/** JSON with sorted keys, so that key order does not affect a comparison. */
const stableStringify = (value: unknown): string =>
  JSON.stringify(value, (_, member: unknown) =>
    member && typeof member === 'object' && !Array.isArray(member)
      ? Object.fromEntries(Object.entries(member).sort(([a], [b]) => (a < b ? -1 : 1)))
      : member,
  );

/** Hidden inputs such as distance or app version are refilled each time and are not corrections. */
function withoutHiddenInputs(
  answers: Answers | undefined,
  questions: FormQuestion[] | null | undefined,
): Answers {
  const hidden = (questions ?? []).filter(
    ({ response_type }) => response_type === RESPONSE_TYPES.HIDDEN_INPUT,
  );
  const remaining = { ...answers };
  for (const { id } of hidden) delete remaining[id];
  return remaining;
}

/** True if the answers are unchanged. Photos are compared by their uploaded files. */
export function submissionComparison(
  schema: FormSchema,
  corrected: SubmissionRecord,
  sent: SubmissionRecord,
): boolean {
  const answersOf = (record: SubmissionRecord) => {
    const answers = getAnswersObj(prepareSubmission(schema, record).normalized);
    return stableStringify({
      header: withoutHiddenInputs(answers.headerAnswers, schema.header_questions),
      separate: withoutHiddenInputs(answers.separateAnswers, schema.questions),
      footer: withoutHiddenInputs(answers.footerAnswers, schema.footer_questions),
      products: Object.fromEntries(
        Object.entries(answers.productAnswers ?? {}).map(([id, each]) => [
          id,
          withoutHiddenInputs(each, schema.questions),
        ]),
      ),
    });
  };
  return answersOf(corrected) === answersOf(sent);
}
