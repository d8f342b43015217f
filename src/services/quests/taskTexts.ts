import { strings } from '@/locales';
import { type TaskHolder } from '@/model/FormattedQuest';
import { PICKING_STATUS, type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { DASTIRO_PICKING_TYPES } from './constants';
import { isPickingOnly } from './taskKinds';

const T = QUEST_TYPES;

const forShoppers: readonly string[] = [
  T.PICKING,
  T.SHOPPER,
  T.DELIVERY_SHOPPER,
  T.DELIVERY_TEMPORAL,
];

/** The reason shown when a worker cannot take tasks of this type. */
export function getDisabledQuestText(type: string): string {
  if (type === T.MYSTERY_SHOPPER) return strings.questDisabledMysteryShopper;
  return forShoppers.includes(type) ? strings.questDisabledPicking : strings.questDisabledDefault;
}

export const isPickup = (deliveryType: string | null | undefined): boolean =>
  DASTIRO_PICKING_TYPES.includes(deliveryType ?? '');

export function orderTitle(quest: Quest): string {
  if (isPickup(quest.pickingAndDelivery?.deliveryType)) return strings.pickup;
  if (quest.type === T.DELIVERY_SHOPPER) return strings.deliveries;
  return isPickingOnly(quest) ? strings.picking : strings.domiciles;
}

export function startTextOf(type: string): string | undefined {
  switch (type) {
    case T.BELLVO_SHOPPER:
      return strings.startTask;
    case T.SHOPPER:
    case T.DELIVERY_SHOPPER:
      return strings.startDelivery;
    case T.DELIVERY_TEMPORAL:
      return strings.beginTask;
    default:
      return undefined;
  }
}

const picking: readonly string[] = [
  PICKING_STATUS.PICKING_STARTED,
  PICKING_STATUS.PRODUCT_SCANNED,
  PICKING_STATUS.PRODUCT_ADDED,
];
const paying: readonly string[] = [PICKING_STATUS.PICKING_QA, PICKING_STATUS.AT_CASHIER];

/** Who is picking an order that this worker will deliver, and how far they are. */
export function getInfoUserTask(quest: Quest): TaskHolder {
  const phoneNumber = quest.user?.phoneNumber ?? undefined;
  return { title: holderTitle(quest), ...(phoneNumber && { phoneNumber }) };
}

function holderTitle({ status, inProgressStatus, user }: Quest): string {
  const name = user?.firstName ?? '';
  if (status === QUEST_STATUS.OPEN) return strings.picking_unstarted;
  if (status === QUEST_STATUS.RESERVED) return strings.assigned_to(name);
  if (status !== QUEST_STATUS.IN_PROGRESS) return '';
  const step = inProgressStatus ?? '';
  if (picking.includes(step)) return strings.picking_by(name);
  if (paying.includes(step)) return strings.in_chashier_by(name);
  return step === QUEST_STATUS.RESERVED ? strings.assigned_to(name) : '';
}
