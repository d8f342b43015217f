import { type FormSchema } from '@/model/Form';
import { PICKING_TYPES, type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { type RouteName } from '@/model/routes';
import { SUBMISSION_STEP } from '@/model/Submission';
import { nextOpenOrder, sortByRoute } from '@/services/batch/orders';
import { type Records, workingOrders } from '@/services/batch/workingOrders';
import { isStopAhead, workLeft } from '@/services/batch/workLeft';
import { isShopperTaskType, isSoftReject, questIsPickingAndDeliveryLayout } from '@/utils';
import { footerPages } from '../footerRules';

type Batch = BatchedQuest[];

/** "replace" removes the header pages from the stack. */
type Opening = { route: RouteName; how: 'navigate' | 'replace' };
type StartRoute = Opening & { quest: BatchedQuest; schema: FormSchema };

/** A task in progress resumes at its stored step, without the header pages. */
export function skipsHeaderPages(step: string, batch: Batch): boolean {
  const [head] = batch;
  if (!head) return false;
  const isSingle = batch.length === 1;
  if (step) return head.type !== QUEST_TYPES.BELLVO_SHOPPER || !isSingle;
  return isSoftReject(head.countSoftReject) && !isSingle;
}

/** These task types cannot be opened until the backend has started them. */
export function isNotStarted(batch: Batch, records: Records): boolean {
  const [head] = workingOrders(batch, records);
  if (head?.type !== QUEST_TYPES.Dummy && head?.type !== QUEST_TYPES.BELLVO_SHOPPER) return false;
  // An order that was sent back has no status, but was in progress before.
  if (workLeft(head, records[head.id]) === 'correct') return false;
  return head.status === QUEST_STATUS.OPEN || (!head.inProgressStatus && batch.length < 2);
}

/** The step at which this order starts after the previous one is submitted. */
export function getNextOrderStep({ meta, type }: Quest, isSplit: boolean) {
  if (isSplit || type === QUEST_TYPES.PICKING_SHOPPER) return SUBMISSION_STEP.PICKING_REVIEW_ORDERS;
  return meta?.brand?.isSummaryEnabled
    ? SUBMISSION_STEP.DELIVERY_SUMMARY
    : SUBMISSION_STEP.DELIVERY_MAP;
}

/** `has_products: false` goes straight to the footer; a missing value still shows the body. */
function routeFromSchema(schema: FormSchema, type: string): Opening {
  if (schema.has_products === false && schema.footer_questions?.length) {
    return { route: 'FormFooter', how: 'navigate' };
  }
  if (!schema.products?.length) return { route: 'FormSeparate', how: 'navigate' };
  return isShopperTaskType(type)
    ? { route: SUBMISSION_STEP.PICKING_LIST, how: 'replace' }
    : { route: 'FormBody', how: 'navigate' };
}

/** A batch reaches these steps with all of its orders in hand. */
const STEPS_AFTER_STORE: readonly string[] = [
  SUBMISSION_STEP.DELIVERY_SUMMARY,
  SUBMISSION_STEP.DELIVERY_MAP,
  SUBMISSION_STEP.DELIVERY_RECOMMENDATIONS,
];

function routeOfDelivery(batch: Batch, records: Records): Opening {
  const drives = batch.some(({ pickingAndDelivery }) => pickingAndDelivery?.driveToStore === true);
  // Whoever has collected some of the orders is at the store.
  const isThere = batch.some(
    (order) => isStopAhead(order, records[order.id]) && records[order.id]?.pickedOut,
  );
  const { DELIVERY_SUMMARY, DELIVERY_PICKUP_ORDER } = SUBMISSION_STEP;
  return { route: drives && !isThere ? DELIVERY_SUMMARY : DELIVERY_PICKUP_ORDER, how: 'replace' };
}

/** Picks the route and the order to open, resuming at `step` if there is one. */
export function getStartRoute(
  batch: [BatchedQuest, ...Batch],
  schemas: FormSchema[],
  records: Records,
  step: string,
): StartRoute {
  const [head] = batch;
  const main = schemas[head.index] ?? {};
  const isDelivery = head.type === QUEST_TYPES.DELIVERY_SHOPPER;
  let opening = isDelivery ? routeOfDelivery(batch, records) : routeFromSchema(main, head.type);
  let quest = head;
  if (batch.length > 1) {
    quest = nextOpenOrder(batch, records) ?? sortByRoute(batch, records)[0] ?? head;
    if (quest.type === QUEST_TYPES.BELLVO_SHOPPER) {
      opening = { route: SUBMISSION_STEP.PICKING_BELLVO_ORDERS_LIST, how: 'replace' };
    }
  }
  const schema = batch.length > 1 ? (schemas[quest.index] ?? main) : main;
  // A soft-rejected order is corrected in its footer. Any other task reopens where it starts.
  const footer: Opening = { route: SUBMISSION_STEP.DELIVERY_SIGNATURE, how: 'replace' };
  const work = workLeft(quest, records[quest.id]);
  // Already delivered, so skip the delivery screens.
  if (work === 'submit') return { ...footer, quest, schema };
  // An order that is resubmitted after its return has no stored step.
  const isReturn = work === 'return' && PICKING_TYPES.includes(quest.type);
  if (isReturn && !batch.some((order) => isStopAhead(order, records[order.id]))) {
    opening = { route: SUBMISSION_STEP.DELIVERY_SUMMARY, how: 'replace' };
  }
  const isCorrection = work === 'correct' && questIsPickingAndDeliveryLayout(quest);
  if (isCorrection && footerPages(schema, quest, records[quest.id]).length > 0) opening = footer;
  // An order that joined the batch later, or waited at the store, is still to be collected.
  const mustCollect =
    batch.length > 1 &&
    (isDelivery || isShopperTaskType(head.type)) &&
    STEPS_AFTER_STORE.includes(step) &&
    batch.some((each) => isStopAhead(each, records[each.id]) && !records[each.id]?.pickedOut);
  // A stored step is a route name.
  const target = mustCollect ? opening.route : (step as RouteName) || opening.route;
  // The review needs the picking list, which forwards to it.
  const isReview = target === SUBMISSION_STEP.PICKING_REVIEW_ORDERS;
  const route = isReview ? SUBMISSION_STEP.PICKING_LIST : target;
  // A resumed step replaces the header pages.
  return { route, how: step ? 'replace' : opening.how, quest, schema };
}
