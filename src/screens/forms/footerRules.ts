import { type FormQuestion, type FormQuestionMeta, type FormSchema } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import {
  extractSections,
  getFinalOrderDiff,
  getFinalOrderParams,
  isShopperTaskType,
  isSoftReject,
} from '@/utils';

/** The customer comes for the order, so there is nobody to sign at a door. */
const PICKUPS: readonly unknown[] = ['RECOGIDA', 'DHL'];

const isSignature = ({ response_type }: FormQuestion) => response_type === 'SIGNATURE_PAD';

/** Anything but "false" or nothing counts as set, null too. */
const isUnset = (value: unknown) => value === undefined || value === false;

const isAlwaysAsked = ({ meta }: FormQuestion) => {
  const { showOnlyUploadEvidence, splittedData, hideOnFooter }: FormQuestionMeta = meta ?? {};
  return [showOnlyUploadEvidence, splittedData, hideOnFooter].every(isUnset);
};

/** What the footer asks in this flow, before a correction leaves the signatures out. */
function askedInFlow(schema: FormSchema, quest: Quest, splittedFlow: boolean): FormQuestion[] {
  const all = schema.footer_questions ?? [];
  if (isSoftReject(quest.countSoftReject) && isShopperTaskType(quest.type)) {
    return all.filter(({ meta }) => !meta?.hideOnSoftReject);
  }
  return splittedFlow
    ? all.filter(({ meta }) => meta?.splittedData === true)
    : all.filter(isAlwaysAsked);
}

function withoutSignatures(questions: FormQuestion[], quest: Quest): FormQuestion[] {
  if (!PICKUPS.includes(quest.pickingAndDelivery?.deliveryType)) {
    return questions.filter((question) => !isSignature(question));
  }
  const first = questions.findIndex(isSignature);
  return first > 0 ? questions.slice(0, first) : questions;
}

export function footerQuestions(
  schema: FormSchema,
  quest: Quest,
  splittedFlow = false,
): FormQuestion[] {
  const asked = askedInFlow(schema, quest, splittedFlow);
  return isSoftReject(quest.countSoftReject) ? withoutSignatures(asked, quest) : asked;
}

/** The questions by page. Some flows ask all at once; others begin a page at each opener. */
export function footerPages(
  schema: FormSchema,
  quest: Quest,
  splittedFlow = false,
): FormQuestion[][] {
  const questions = footerQuestions(schema, quest, splittedFlow);
  const isCorrectedOrder = isSoftReject(quest.countSoftReject) && isShopperTaskType(quest.type);
  if (splittedFlow || isCorrectedOrder) return [questions];
  if (quest.type === QUEST_TYPES.DASTIRO_SHOPPER) {
    // The first signature was given at the store.
    const second = questions.filter(isSignature)[1];
    return [second ? questions.slice(questions.indexOf(second)) : []];
  }
  const pages = extractSections(questions);
  // Where a correction leaves out the signature that opened their page, its questions keep one.
  const placed = new Set(pages.flat());
  const left = extractSections(askedInFlow(schema, quest, splittedFlow))
    .flat()
    .filter((question) => questions.includes(question) && !placed.has(question));
  return left.length > 0 ? [left, ...pages] : pages;
}

/** How the picked order compares with the ordered one, for the event at the end of the task. */
export function finishEventProperties(schema: FormSchema, record: SubmissionRecord | undefined) {
  const products = schema.products ?? [];
  const added = record?.additionalProducts ?? {};
  const isQuantity = ({ response_type }: FormQuestion) => response_type === 'PICKING_INPUT';
  const quantityId = schema.questions?.find(isQuantity)?.id;
  const order = getFinalOrderParams(record?.productAnswers, products, added, quantityId);
  const { equal, modified, deleted } = getFinalOrderDiff(products, order);
  return {
    totalFoundProducts: equal.length,
    totalSubstituteProducts: modified.length,
    totalProductsAddedDuringTheOrder: Object.keys(added).length,
    totalProductsRemoved: deleted.length,
    returnedOrderProblemType: record?.cancellationReason,
  };
}
