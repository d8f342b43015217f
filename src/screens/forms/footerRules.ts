import {
  type FormQuestion,
  type FormQuestionMeta,
  type FormSchema,
  isSignature,
  isStoreEvidence,
  RESPONSE_TYPES,
} from '@/model/Form';
import { PICKING_TYPES, type Quest, QUEST_TYPES } from '@/model/Quest';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { getCashierQuestions } from '@/screens/picking-review/shared/checkoutRules';
import { hasFailed, returnsAfterDelivery } from '@/services/batch/workLeft';
import { isPickupOrder } from '@/services/quests/questRules';
import { getProductTotals } from '@/services/submission/finalOrder';
import { extractSections, isShopperTaskType, isSoftReject } from '@/utils';
import { hasField } from './shared/questions/validation';
import { visibleQuestions } from './shared/questions/visibility';

/** Any value other than `false` or `undefined` counts as set, including `null`. */
const isUnset = (value: unknown) => value === undefined || value === false;

const isAlwaysAsked = ({ meta }: FormQuestion) => {
  const { showOnlyUploadEvidence, splittedData, hideOnFooter }: FormQuestionMeta = meta ?? {};
  return [showOnlyUploadEvidence, splittedData, hideOnFooter].every(isUnset);
};

/** The cashier step says so too, but an order that is submitted again does not pass it. */
const isSplitOrder = ({ type, pickingAndDelivery }: Quest) =>
  isShopperTaskType(type) && pickingAndDelivery?.splittedFlow === true;

/** A pickup order ends at the cashier, so it only comes to the footer to be submitted again. */
const isCorrectedOrder = (quest: Quest) =>
  isShopperTaskType(quest.type) && (isSoftReject(quest.countSoftReject) || isPickupOrder(quest));

/** A correction does not deliver an order that was brought back to the store. */
export const isCorrectedReturn = (quest: Quest, record: SubmissionRecord | undefined): boolean =>
  isSoftReject(quest.countSoftReject) && hasFailed(record);

/** Those of the cashier and those of the return. */
function questionsOfReturn(schema: FormSchema, quest: Quest): FormQuestion[] {
  const atCashier = isShopperTaskType(quest.type) ? getCashierQuestions(schema, quest) : [];
  return (schema.footer_questions ?? []).filter(
    (question) =>
      isStoreEvidence(question) ||
      (atCashier.includes(question) && !question.meta?.hideOnSoftReject),
  );
}

/** Only what the worker was asked before: they cannot take a photo of goods that have left. */
function questionsOfCorrection(
  schema: FormSchema,
  quest: Quest,
  record: SubmissionRecord | undefined,
  splittedFlow: boolean,
): FormQuestion[] {
  const all = (schema.footer_questions ?? []).filter(({ meta }) => !meta?.hideOnSoftReject);
  if (isPickupOrder(quest)) return all;
  const firstTime = { ...quest, countSoftReject: 0 };
  const before = [
    getCashierQuestions(schema, quest),
    ...footerPages(schema, firstTime, record, splittedFlow),
    returnsAfterDelivery(quest) ? all.filter(isStoreEvidence) : [],
  ].flat();
  const asked = all.filter((question) => before.includes(question));
  // Without anything to correct, the platform would get the rejected answers again.
  const isCorrectable = visibleQuestions(asked, record?.footerAnswers ?? {}).some(
    (question) => hasField(question) && !isSignature(question),
  );
  return isCorrectable ? asked : all;
}

/** The footer questions of this flow, before a correction removes the signatures. */
function questionsForFlow(
  schema: FormSchema,
  quest: Quest,
  splittedFlow: boolean,
  record: SubmissionRecord | undefined,
): FormQuestion[] {
  const all = schema.footer_questions ?? [];
  if (isCorrectedReturn(quest, record)) return questionsOfReturn(schema, quest);
  if (isCorrectedOrder(quest)) return questionsOfCorrection(schema, quest, record, splittedFlow);
  return splittedFlow
    ? all.filter(({ meta }) => meta?.splittedData === true)
    : all.filter(isAlwaysAsked);
}

function withoutSignatures(questions: FormQuestion[], quest: Quest): FormQuestion[] {
  if (!isPickupOrder(quest)) {
    return questions.filter((question) => !isSignature(question));
  }
  const first = questions.findIndex(isSignature);
  return first > 0 ? questions.slice(0, first) : questions;
}

export function footerQuestions(
  schema: FormSchema,
  quest: Quest,
  record: SubmissionRecord | undefined,
  splittedFlow = isSplitOrder(quest),
): FormQuestion[] {
  const asked = questionsForFlow(schema, quest, splittedFlow, record);
  const isCorrection = isSoftReject(quest.countSoftReject) || isCorrectedOrder(quest);
  return isCorrection ? withoutSignatures(asked, quest) : asked;
}

/** Splits the footer questions into pages. Some flows show them all on one page. */
export function footerPages(
  schema: FormSchema,
  quest: Quest,
  record: SubmissionRecord | undefined,
  splittedFlow = isSplitOrder(quest),
): FormQuestion[][] {
  const questions = footerQuestions(schema, quest, record, splittedFlow);
  const isOnePage = isCorrectedOrder(quest) || isCorrectedReturn(quest, record);
  if (splittedFlow || isOnePage) return [questions];
  if (quest.type === QUEST_TYPES.DASTIRO_SHOPPER) {
    // The first signature was collected at the store.
    const second = questions.filter(isSignature)[1];
    return [second ? questions.slice(questions.indexOf(second)) : []];
  }
  const pages = extractSections(questions);
  // Questions whose page began with a signature that a soft reject removed still need a page.
  const placed = new Set(pages.flat());
  const orphaned = extractSections(questionsForFlow(schema, quest, splittedFlow, record))
    .flat()
    .filter((question) => questions.includes(question) && !placed.has(question));
  return orphaned.length > 0 ? [orphaned, ...pages] : pages;
}

/**
 * The footer was accepted before, and the order only needs submitting, perhaps again. Its hidden
 * inputs then stay: the worker may be far from where the customer signed.
 */
export function isFooterResumed(
  schema: FormSchema,
  quest: Quest,
  record: SubmissionRecord | undefined,
): boolean {
  if (isSoftReject(quest.countSoftReject)) return false;
  // The cashier stores footer answers too, so they do not tell for these types.
  if (PICKING_TYPES.includes(quest.type)) {
    const { DELIVERED, SUBMITTED } = SUBMISSION_STEP;
    return record?.localState === DELIVERED || record?.localState === SUBMITTED;
  }
  // Anything else but an order is handed in where it was done, and may have been corrected since.
  if (quest.type !== QUEST_TYPES.BELLVO_SHOPPER) return false;
  return footerQuestions(schema, quest, record).some(
    ({ id, response_type }) =>
      response_type === RESPONSE_TYPES.HIDDEN_INPUT && record?.footerAnswers[id] !== undefined,
  );
}

/** Analytics properties that compare the picked products with the ordered ones. */
export function finishEventProperties(schema: FormSchema, record: SubmissionRecord | undefined) {
  const { totalOriginalProducts: _, ...totals } = getProductTotals(schema, record);
  return { ...totals, returnedOrderProblemType: record?.cancellationReason };
}
