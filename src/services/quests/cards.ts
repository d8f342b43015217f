/*
 * Turns a task into the card that a store's list shows. `getFormattedQuest` builds a base card
 * from the task and the worker, then changes that one object step by step: the order layout or the
 * worker's own progress, availability, the delivery that waits for another worker, and the shift
 * requirement. Each step that applies overwrites the status, so moving a step changes which status
 * wins. `getCommonCardFields` supplies the part that needs neither the worker nor a status.
 */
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

/** The worker's fields that a card shows. */
type CardWorker = { reservationLimit: number; reservationExpirationTime: string };

/**
 * Compares as text, so the id 12 and the id '12' give the same answer.
 */
export const isBellvo = (brandId: string | number | null | undefined): boolean =>
  String(brandId ?? '') === k.brands.BELLVO;

const T = QUEST_TYPES;

const startsWithDelivery: readonly string[] = [T.DELIVERY_SHOPPER, T.DELIVERY_TEMPORAL];

/** The fields that a task's card has in every list. */
export function getCommonCardFields(quest: Quest): Omit<FormattedQuest, 'status'> {
  const { type, brand, pickingAndDelivery: order } = quest;
  // Gates both end-of-picking fields. The label appears even if the order has no end time, and
  // `endOfValue` is then false.
  const pickingOnly = isPickingOnly(quest);
  return {
    id: quest.id,
    title: quest.storeDepartment ?? '',
    product: brand?.name ?? '',
    type,
    brandId: brand?.id ?? undefined,
    currency: quest.country?.currencySymbol ?? undefined,
    reward: type !== T.DELIVERY_TEMPORAL && Number(quest.rewardAmount ?? 0).toFixed(2),
    countSoftReject: quest.countSoftReject ?? undefined,
    maxSoftReject: quest.meta?.brand?.maxSoftReject ?? undefined,
    description: getDescription(quest, type === T.RESERVATION ? dayOf(quest) : ''),
    retailerName: quest.store?.retailer?.name ?? undefined,
    dueTime: formatCardTime(quest.reservation?.expirationDate),
    startOfText: startsWithDelivery.includes(type) && strings.startTask,
    endOfText: pickingOnly && strings.endOfPicking,
    endOfValue: (pickingOnly && formatCardTime(order?.pickupWindowEndTime)) || false,
    deliveryType: order?.deliveryType ?? undefined,
    tags: (quest.tags ?? []).filter((tag) => tag.type === TAG_TYPES.ORDER),
    shifts: quest.shifts ?? undefined,
    shiftDate: quest.shiftDate ?? undefined,
  };
}

/**
 * Adds the worker's limit and a first status to the common fields. `dueTime` falls back from the
 * task's reservation to the worker's expiry and then to a fixed text, so it is never empty here.
 * Totals of 0 become null.
 */
export function getFormattedQuestBase(
  quest: Quest,
  worker: CardWorker,
  assignTask: boolean,
): FormattedQuest {
  const { type, reservation, pickingAndDelivery: order } = quest;
  const common = getCommonCardFields(quest);
  return {
    ...common,
    pronto: type === T.BELLVO_SHOPPER && order?.deliveryType === 'EXPRESS',
    status: baseStatusOf(quest),
    isReserved: reservation?.userId || false,
    reservationType: quest.reservationType ?? undefined,
    dueTime: common.dueTime || worker.reservationExpirationTime || '9:00 p.m.',
    // 0 until the backend sends it; the card then shows the default limit.
    taskLimit: worker.reservationLimit || undefined,
    text: getDisabledQuestText(type),
    displayType: quest.displayType?.toUpperCase() ?? null,
    stackType: quest.stackType ?? null,
    totalTasks: quest.totalQuests || null,
    totalReward: quest.totalAmount || null,
    showAssignTask: assignTask,
    splittedFlow: order?.splittedFlow ?? false,
  };
}

/**
 * The fallback keeps the word "undefined" out of a shift's description, which starts with this
 * day.
 */
const dayOf = ({ cycle }: Quest) => formatReservationTime(cycle?.endDate) ?? '';

function baseStatusOf(quest: Quest): string {
  if (quest.status === QUEST_STATUS.RESERVED) {
    return quest.reservationType === 'other' ? TASK_STATUS.reservedByOther : TASK_STATUS.reserved;
  }
  // Except for the training task, anything not reserved counts as open here, even a task in
  // progress; `getFormattedQuest` may replace that later. The training task keeps its own status,
  // unless its progress is 'DELIVERED', which wins.
  const status =
    quest.type !== T.Dummy
      ? QUEST_STATUS.OPEN
      : quest.inProgressStatus === 'DELIVERED'
        ? 'DELIVERED'
        : quest.status;
  // Tests the simplified status, so an available Bellvo task in progress also gets the Bellvo
  // status.
  const forBellvo = status === QUEST_STATUS.OPEN && isBellvo(quest.brand?.id) && quest.available;
  return forBellvo ? TASK_STATUS.bellvo : status;
}

/** The state of the store whose list shows the card. */
type CardContext = {
  supervisorSession: boolean;
  /** Orders go to the workers who have booked a shift. */
  isReservationsActive: boolean;
  /**
   * Matters only while `isReservationsActive` is true.
   */
  isUserInReservation: boolean;
};

/** Excludes the training task, whose card has its own statuses. */
const isOwnInProgress = ({ type, status, reservationType }: Quest) =>
  type !== T.Dummy && status === QUEST_STATUS.IN_PROGRESS && reservationType === 'user';

/** Builds a task's card for a store's list. Later steps override the status of earlier ones. */
export function getFormattedQuest(
  quest: Quest,
  worker: CardWorker,
  { supervisorSession, isReservationsActive, isUserInReservation }: CardContext,
): FormattedQuest {
  const assignTask = showAssignTask(quest, supervisorSession);
  const card = getFormattedQuestBase(quest, worker, assignTask);
  if (questIsPickingAndDeliveryLayout(quest)) {
    // An order held by another worker keeps its base fields and gets no order details. The
    // formatter changes the card in place, so its result is not needed.
    if (quest.reservationType === 'other') card.status = TASK_STATUS.reservedByOther;
    else formatPickingAndDeliveryTaskReserved(card, quest);
  } else if (isOwnInProgress(quest)) {
    card.status = TASK_STATUS.reservedByMe;
    card.store = quest.store?.name ?? undefined;
  }
  // Must come after the layout step, which sets a status without looking at availability.
  if (!quest.available) card.status = TASK_STATUS.disabled;
  formatDeliveryTemporal(card, quest, getInfoUserTask(quest));
  // Booking a shift, or assigning an order as a supervisor, does not require a shift.
  const isShiftExempt = quest.type === T.RESERVATION || assignTask;
  const needsShift = isReservationsActive && !isUserInReservation && !isShiftExempt;
  // Looks at the task's status, because the card's may already be overwritten. Tasks that are
  // reserved or in progress therefore keep their card.
  if (needsShift && quest.status === QUEST_STATUS.OPEN) {
    card.status = TASK_STATUS.disabled;
    card.text = strings.reserveToTakeAnOrder;
  }
  return card;
}
