import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';

const T = QUEST_TYPES;

const orderTypes: readonly string[] = [
  T.BELLVO_SHOPPER,
  T.DASTIRO_SHOPPER,
  T.PERLANU_SHOPPER,
  T.PICKING_DELIVERY_SHOPPER,
  T.DELIVERY_SHOPPER,
  T.DELIVERY_TEMPORAL,
  T.PICKING_SHOPPER,
  T.SHOPPER,
];

/** Whether the task uses the customer-order card. */
export const questIsPickingAndDeliveryLayout = ({ type }: Quest): boolean =>
  orderTypes.includes(type);

/** Any other task is started in an external web form. */
export const hasInAppForm = ({ formType, formInfo }: Quest): boolean =>
  formType === 'QUORVI' || !formInfo?.url;

/** Whether a begun task goes on in its web form. An order always goes on in the app. */
export const resumesInWebForm = (quest: Quest): boolean =>
  !hasInAppForm(quest) && !questIsPickingAndDeliveryLayout(quest);

/** Another worker delivers the order. */
export const isPickingOnly = ({ type, pickingAndDelivery }: Quest): boolean =>
  (!!pickingAndDelivery?.splittedFlow && type !== T.DELIVERY_SHOPPER) || type === T.PICKING_SHOPPER;

/** The task's batch id if it has one; otherwise whether its own id is a batch id. */
export const isBatch = (quest: Quest): string | boolean =>
  quest.batching?.batchId || String(quest.id).startsWith('BTCH');

const assignable: readonly string[] = [
  T.DELIVERY_SHOPPER,
  T.DASTIRO_SHOPPER,
  T.PERLANU_SHOPPER,
  T.BELLVO_SHOPPER,
  T.PICKING_DELIVERY_SHOPPER,
  T.PICKING_SHOPPER,
];

/** A supervisor can assign open orders. */
export const showAssignTask = ({ type, status }: Quest, isSupervisor: boolean): boolean =>
  isSupervisor && assignable.includes(type) && status === QUEST_STATUS.OPEN;

const shopperTypes: readonly string[] = [
  T.PERLANU_SHOPPER,
  T.DASTIRO_SHOPPER,
  T.PICKING_DELIVERY_SHOPPER,
  T.PICKING_SHOPPER,
];

export const isShopperTaskType = (type: string): boolean => shopperTypes.includes(type);

/** Whether the backend sent the task back to the worker for correction. */
export const isSoftReject = (count: number | string | null | undefined): boolean => Boolean(count);
