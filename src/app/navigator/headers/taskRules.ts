import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type OrderStepParams } from '@/model/routeParams/task';
import { type NavigationState } from '@/services/navigation/navigation';

/** What the header reads of the parameters with which a step was opened. */
type StepParams = { quest?: Quest; batchedQuests?: Quest[] };

/** What the screen inside has told its header since, on top of what it was opened with. */
type ScreenParams = Partial<OrderStepParams>;

export type Step = { name: string; opened: StepParams; screen: ScreenParams };

/** A step within a drawer has two sets of parameters; any other step has one, read as both. */
export function stepOf(
  route: { key: string; name: string; params?: object },
  state: NavigationState | undefined,
): Step {
  const nodes = state?.routes as { key?: string; state?: NavigationState }[] | undefined;
  const inner = nodes?.find(({ key }) => key === route.key)?.state?.routes[0];
  const opened: StepParams & { params?: ScreenParams } = route.params ?? {};
  return { name: route.name, opened, screen: inner?.params ?? opened.params ?? opened };
}

const pickingToTop = [
  'FormPickingProductList',
  'FormPickingCashier',
  'FormPickingReviewOrders',
  'FormDeliveryRecomendation',
  'FormSearchAdress',
];
const deliveryToTop = [
  'FormDeliveryMap',
  'FormDeliveryPickupOrder',
  'FormDeliverySummary',
  'FormUploadEvidence',
];

/** Whether going back leads to the first page of the task, not to the step before. */
export const pickingGoesToTop = ({ name, screen }: Step): boolean =>
  name === 'FormPickingBellvoOrdersList' || (pickingToTop.includes(name) && !screen.ignorePopToTop);

export const deliveryGoesToTop = ({ name }: Step): boolean => deliveryToTop.includes(name);

const callsOneCustomer = ['FormPickingCustoms', 'FormPickingCashier', 'FormDeliveryRecomendation'];

/** "FormPickingCashier" is reported as FORM_PICKING_CASHIER. */
const sourceOf = (name: string): string => name.replace(/(?!^)([A-Z])/g, '_$1').toUpperCase();

type Call = [quest: Quest, source: string, schema?: FormSchema, batchedQuests?: Quest[]];

/** Whom the phone button of a picking step calls; nobody where the step knows of no order. */
export function callOf({ name, opened, screen }: Step): Call | undefined {
  const { quest, schema } = screen;
  const batch = opened.batchedQuests ?? [];
  if (callsOneCustomer.includes(name)) return quest && [quest, sourceOf(name), schema];
  if (batch.length > 1) return quest && [quest, sourceOf(name), schema, batch];
  return batch[0] && [batch[0], sourceOf(name), schema];
}
