import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type OrderStepParams } from '@/model/routeParams/task';
import { type NavigationState } from '@/services/navigation/navigation';

/** The params a step was opened with, as far as the header needs them. */
type StepParams = { quest?: Quest; batchedQuests?: Quest[] };

/** Params that the inner screen has since set for its header. */
type ScreenParams = Partial<OrderStepParams>;

export type Step = { name: string; opened: StepParams; screen: ScreenParams };

/** A step inside a drawer has outer and inner params; for any other step both are the same. */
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

/** Whether back pops to the task's first screen instead of the previous step. */
export const pickingGoesToTop = ({ name, screen }: Step): boolean =>
  name === 'FormPickingBellvoOrdersList' || (pickingToTop.includes(name) && !screen.ignorePopToTop);

export const deliveryGoesToTop = ({ name }: Step): boolean => deliveryToTop.includes(name);

const callsOneCustomer = ['FormPickingCustoms', 'FormPickingCashier', 'FormDeliveryRecomendation'];

/** "FormPickingCashier" is reported as FORM_PICKING_CASHIER. */
const sourceOf = (name: string): string => name.replace(/(?!^)([A-Z])/g, '_$1').toUpperCase();

type Call = [quest: Quest, source: string, schema?: FormSchema, batchedQuests?: Quest[]];

/** The order of a delivery step whose customer is called. The map changes its order while it is open. */
export const calledOrderOf = ({ opened, screen }: Step): Quest | undefined =>
  screen.batchedQuests?.find(({ id }) => id === screen.shownOrderId) ??
  screen.quest ??
  opened.quest;

/** Arguments for a picking step's call button; undefined if the step has no order. */
export function callOf({ name, opened, screen }: Step): Call | undefined {
  const { quest, schema } = screen;
  const batch = opened.batchedQuests ?? [];
  if (callsOneCustomer.includes(name)) return quest && [quest, sourceOf(name), schema];
  if (batch.length > 1) return quest && [quest, sourceOf(name), schema, batch];
  return batch[0] && [batch[0], sourceOf(name), schema];
}
