import { type FormSchema } from '@/model/Form';
import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { type RouteName } from '@/model/routes';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { isMerchandising, isShopperTaskType, isSoftReject } from '@/utils';
import { footerPages } from '../footerRules';

type Records = Readonly<Record<string, SubmissionRecord | undefined>>;
type Batch = BatchedQuest[];

/** "replace" leaves no way back to the header pages. */
type Opening = { route: RouteName; how: 'navigate' | 'replace' };
export type StartRoute = Opening & { quest: BatchedQuest; schema: FormSchema };

/** A task that was left half-way goes on at its step, without its header pages. */
export function skipsHeaderPages(step: string, batch: Batch): boolean {
  const [head] = batch;
  if (!head) return false;
  const isAlone = batch.length === 1;
  if (step) return head.type !== QUEST_TYPES.BELLVO_SHOPPER || !isAlone;
  return isSoftReject(head.countSoftReject) && !isAlone;
}

/** Work that the platform has not handed over yet cannot be begun. */
export function isNotStarted(batch: Batch): boolean {
  const [head] = batch;
  if (head?.type !== QUEST_TYPES.Dummy && head?.type !== QUEST_TYPES.BELLVO_SHOPPER) return false;
  return head.status === QUEST_STATUS.OPEN || (!head.inProgressStatus && batch.length < 2);
}

/** The orders of a batch by their place in its route. */
const inDeliveryOrder = (batch: Batch, records: Records) =>
  [...batch].sort((a, b) => (records[a.id]?.sort ?? 0) - (records[b.id]?.sort ?? 0));

function isOpen({ id, pickingAndDelivery }: BatchedQuest, records: Records): boolean {
  const localState = records[id]?.localState;
  if (localState === SUBMISSION_STEP.DELIVERED) return pickingAndDelivery?.returnStore === true;
  return localState !== SUBMISSION_STEP.SUBMITTED;
}

/**
 * The customer has the order, but its hand-in never arrived, as the network or the app failed, or
 * was sent back, which takes its time stamp away.
 */
export function isUnsent({ id, pickingAndDelivery }: Quest, records: Records): boolean {
  const { localState, submissionTimestamp } = records[id] ?? {};
  if (submissionTimestamp) return false;
  if (localState === SUBMISSION_STEP.SUBMITTED) return true;
  return localState === SUBMISSION_STEP.DELIVERED && pickingAndDelivery?.returnStore !== true;
}

/** The first order of the batch that still has work in it. What only has to be sent can wait. */
export function nextOpenOrder(
  batch: Batch,
  records: Records,
  besides?: string,
): BatchedQuest | undefined {
  const others = inDeliveryOrder(batch, records).filter(({ id }) => id !== besides);
  return (
    others.find((quest) => isOpen(quest, records)) ??
    others.find((quest) => isUnsent(quest, records))
  );
}

/** Where a batch goes on with this order, once the one before is handed in. */
export function getNextOrderStep({ meta }: Quest, isSplit: boolean) {
  if (isSplit) return SUBMISSION_STEP.PICKING_REVIEW_ORDERS;
  return meta?.brand?.isSummaryEnabled
    ? SUBMISSION_STEP.DELIVERY_SUMMARY
    : SUBMISSION_STEP.DELIVERY_MAP;
}

/** A form that says it has no products asks only its footer; one that says nothing asks its body too. */
function routeFromSchema(schema: FormSchema, type: string): Opening {
  if (schema.has_products === false && schema.footer_questions?.length) {
    return { route: 'FormFooter', how: 'navigate' };
  }
  if (!schema.products?.length) return { route: 'FormSeparate', how: 'navigate' };
  return isShopperTaskType(type)
    ? { route: SUBMISSION_STEP.PICKING_LIST, how: 'replace' }
    : { route: 'FormBody', how: 'navigate' };
}

function routeOfDelivery(batch: Batch): Opening {
  const drives = batch.some(({ pickingAndDelivery }) => pickingAndDelivery?.driveToStore === true);
  const { DELIVERY_SUMMARY, DELIVERY_PICKUP_ORDER } = SUBMISSION_STEP;
  return { route: drives ? DELIVERY_SUMMARY : DELIVERY_PICKUP_ORDER, how: 'replace' };
}

/** Where the task begins, or goes on when a step is given, and with which of its orders. */
export function getStartRoute(
  batch: [BatchedQuest, ...Batch],
  schemas: FormSchema[],
  records: Records,
  step: string,
): StartRoute {
  const [head] = batch;
  const [main = {}] = schemas;
  const isDelivery = head.type === QUEST_TYPES.DELIVERY_SHOPPER;
  let opening = isDelivery ? routeOfDelivery(batch) : routeFromSchema(main, head.type);
  let quest = head;
  if (batch.length > 1) {
    quest = nextOpenOrder(batch, records) ?? inDeliveryOrder(batch, records)[0] ?? head;
    if (quest.type === QUEST_TYPES.BELLVO_SHOPPER) {
      opening = { route: SUBMISSION_STEP.PICKING_BELLVO_ORDERS_LIST, how: 'replace' };
    }
  }
  const schema = batch.length > 1 ? (schemas[quest.index] ?? main) : main;
  // What is corrected of an order is its evidence; work without any is corrected where it was done.
  const footer: Opening = { route: SUBMISSION_STEP.DELIVERY_SIGNATURE, how: 'replace' };
  if (!isSoftReject(quest.countSoftReject)) {
    // Nobody goes to the customer's door a second time.
    if (isUnsent(quest, records)) return { ...footer, quest, schema };
  } else if (!isMerchandising(quest.type) && footerPages(schema, quest).length > 0) {
    opening = footer;
  }
  // What is stored as a task's step is the name of its route.
  const target = (step as RouteName) || opening.route;
  // The review is built from the list, which leads there by itself.
  const isReview = target === SUBMISSION_STEP.PICKING_REVIEW_ORDERS;
  const route = isReview ? SUBMISSION_STEP.PICKING_LIST : target;
  // The page of a step stands where the header pages would.
  return { route, how: step ? 'replace' : opening.how, quest, schema };
}
