import { strings } from '@/locales';
import { TASK_STATUS } from '@/model/cardStatus';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { type Quest, QUEST_STATUS, QUEST_TYPES, TAG_TYPES } from '@/model/Quest';
import { k } from '@/services/config';
import { formatReservationTime } from '@/services/format/dates';
import {
  formatDeliveryTemporal,
  formatPickingAndDeliveryTaskReserved,
  formatCardTime,
} from './orderCards';
import { getDescription } from './questRules';
import { isPickingOnly, questIsPickingAndDeliveryLayout, showAssignTask } from './taskKinds';
import { getDisabledQuestText, getInfoUserTask } from './taskTexts';

/** What a card tells of the worker rather than of the task. */
export type CardWorker = { reservationLimit: number; reservationExpirationTime: string };

export const isBellvo = (brandId: string | number | null | undefined): boolean =>
  String(brandId ?? '') === k.brands.BELLVO;

const T = QUEST_TYPES;

export function getFormattedQuestBase(
  quest: Quest,
  worker: CardWorker,
  assignTask: boolean,
): FormattedQuest {
  const { type, brand, store, reservation, pickingAndDelivery: order } = quest;
  const forDeliverer = type === T.DELIVERY_SHOPPER || type === T.DELIVERY_TEMPORAL;
  const pickingOnly = isPickingOnly(quest);
  return {
    id: quest.id,
    title: quest.storeDepartment ?? '',
    product: brand?.name ?? '',
    type,
    brandId: brand?.id ?? undefined,
    currency: quest.country?.currencySymbol ?? undefined,
    reward: type === T.DELIVERY_TEMPORAL ? false : Number(quest.rewardAmount ?? 0).toFixed(2),
    countSoftReject: quest.countSoftReject ?? undefined,
    maxSoftReject: quest.meta?.brand?.maxSoftReject ?? undefined,
    description: getDescription(quest, type === T.RESERVATION ? dayOf(quest) : ''),
    pronto: type === T.BELLVO_SHOPPER && order?.deliveryType === 'EXPRESS',
    status: baseStatusOf(quest),
    isReserved: reservation?.userId || false,
    reservationType: quest.reservationType ?? undefined,
    retailerName: store?.retailer?.name ?? undefined,
    dueTime:
      formatCardTime(reservation?.expirationDate) ||
      worker.reservationExpirationTime ||
      '9:00 p.m.',
    // 0 until the platform has told it; the card then names the usual one.
    taskLimit: worker.reservationLimit || undefined,
    text: getDisabledQuestText(type),
    displayType: quest.displayType?.toUpperCase() ?? null,
    stackType: quest.stackType ?? null,
    totalTasks: quest.totalQuests || null,
    totalReward: quest.totalAmount || null,
    showAssignTask: assignTask,
    splittedFlow: order?.splittedFlow ?? false,
    startOfText: forDeliverer && strings.startTask,
    endOfText: pickingOnly && strings.endOfPicking,
    endOfValue: (pickingOnly && formatCardTime(order?.pickupWindowEndTime)) || false,
    deliveryType: order?.deliveryType ?? undefined,
    tags: (quest.tags ?? []).filter((tag) => tag.type === TAG_TYPES.ORDER),
    shifts: quest.shifts ?? undefined,
    shiftDate: quest.shiftDate ?? undefined,
  };
}

const dayOf = ({ cycle }: Quest) => formatReservationTime(cycle?.endDate) ?? '';

function baseStatusOf(quest: Quest): string {
  if (quest.status === QUEST_STATUS.RESERVED) {
    return quest.reservationType === 'other' ? TASK_STATUS.reservedByOther : TASK_STATUS.reserved;
  }
  const status =
    quest.type !== T.Dummy
      ? QUEST_STATUS.OPEN
      : quest.inProgressStatus === 'DELIVERED'
        ? 'DELIVERED'
        : quest.status;
  const forBellvo = status === QUEST_STATUS.OPEN && isBellvo(quest.brand?.id) && quest.available;
  return forBellvo ? TASK_STATUS.bellvo : status;
}

/** How things stand at the store whose list shows the card. */
export type CardContext = {
  supervisorSession: boolean;
  /** Orders go to the workers who have booked a shift. */
  isReservationsActive: boolean;
  isUserInReservation: boolean;
};

/** The training task has steps of its own, which its card tells apart. */
const isOwnUnderWay = ({ type, status, reservationType }: Quest) =>
  type !== T.Dummy && status === QUEST_STATUS.IN_PROGRESS && reservationType === 'user';

/** The card of a task in a store's list. Each step may override the status that came before. */
export function getFormattedQuest(
  quest: Quest,
  worker: CardWorker,
  { supervisorSession, isReservationsActive, isUserInReservation }: CardContext,
): FormattedQuest {
  const assignTask = showAssignTask(quest, supervisorSession);
  const card = getFormattedQuestBase(quest, worker, assignTask);
  if (questIsPickingAndDeliveryLayout(quest)) {
    if (quest.reservationType === 'other') card.status = TASK_STATUS.reservedByOther;
    else formatPickingAndDeliveryTaskReserved(card, quest);
  } else if (isOwnUnderWay(quest)) {
    card.status = TASK_STATUS.reservedByMe;
    card.store = quest.store?.name ?? undefined;
  }
  if (!quest.available) card.status = TASK_STATUS.disabled;
  formatDeliveryTemporal(card, quest, getInfoUserTask(quest));
  // A shift itself can be booked, and who hands out an order need not have one.
  const isForAll = quest.type === T.RESERVATION || assignTask;
  const needsShift = isReservationsActive && !isUserInReservation && !isForAll;
  if (needsShift && quest.status === QUEST_STATUS.OPEN) {
    card.status = TASK_STATUS.disabled;
    card.text = strings.reserveToTakeAnOrder;
  }
  return card;
}
