/*
 * Fills in the order part of a task's card: title, start text, times and order status. Both
 * formatters write into the card they receive and return that same object, so fields they don't
 * set keep their earlier values. One serves orders that are free or held by this worker; the other
 * returns the card untouched unless the task is a `DELIVERY_TEMPORAL`.
 */
import { strings } from '@/locales';
import { SHOPPER_STATUS, TASK_STATUS } from '@/model/cardStatus';
import { type CardOrder, type FormattedQuest, type TaskHolder } from '@/model/FormattedQuest';
import { type Quest, QUEST_STATUS, QUEST_TYPES, VALID_IN_PROGRESS_STATUS } from '@/model/Quest';
import { formatQuestEndTime, isShopperOnTime, isShopperOutOfTime } from '@/services/format/dates';
import { getCancelEnabledByStatus } from './cancelRules';
import { isBatch } from './taskKinds';
import { orderTitle, startTextOf } from './taskTexts';

/** Undefined hides the card's row. */
export const formatCardTime = (time: string | null | undefined) =>
  time ? formatQuestEndTime(time) : undefined;

/**
 * `startTime` stays the raw timestamp, while the other two are formatted for display.
 */
const timesOf = ({ pickingAndDelivery: order }: Quest) => ({
  pickingTime: formatCardTime(order?.storeArrivalTime),
  deliveryTime: formatCardTime(order?.deliveryWindowEndTime),
  startTime: order?.storeArrivalTime ?? undefined,
});

/** Fills in the card of a picking or delivery task that no other worker holds. */
export function formatPickingAndDeliveryTaskReserved(
  card: FormattedQuest,
  quest: Quest,
): FormattedQuest {
  const order = quest.pickingAndDelivery;
  const inProgress = quest.status === QUEST_STATUS.IN_PROGRESS;
  const forBellvo = quest.type === QUEST_TYPES.BELLVO_SHOPPER;
  const arrival = order?.storeArrivalTime;
  // Built before the card is changed, so `getCancelEnabledByStatus` still sees the status that the
  // caller set. A batch id takes precedence over the order's own number.
  const cardOrder: CardOrder = {
    orderId: order?.batchId || order?.externalOrderId || undefined,
    orderStatus: orderStatusOf(quest),
    ...timesOf(quest),
    // An order without an arrival time is never late.
    onTime: inProgress || !arrival || isShopperOnTime(arrival),
    cancelEnabled: getCancelEnabledByStatus(card, quest),
    ...(inProgress && forBellvo && { manualEnd: strings.finishManually }),
  };
  return Object.assign(card, {
    title: orderTitle(quest),
    status: TASK_STATUS.shopper,
    startText: startTextOf(quest.type),
    penaltyMessage: strings.shopperPenaltyMessage,
    punishmentPeriod: strings.shopperPunishmentPeriod,
    pickingAndDelivery: cardOrder,
    ...(inProgress && {
      inProgressMessage: forBellvo ? strings.bellvoConfirmation : ' ',
      deepLinkButton: forBellvo ? strings.goToBellvoApp : strings.continue,
    }),
  });
}

function orderStatusOf(quest: Quest): string {
  const { status, type, batchedQuests, pickingAndDelivery: order } = quest;
  // A reserved batch counts as well as a begun one. For example, three reserved orders give
  // `ContinueBatch`, while a batch of one order follows the rules for single orders below.
  const isBatchInProgress =
    isBatch(quest) && status !== QUEST_STATUS.OPEN && (batchedQuests?.length ?? 0) > 1;
  if (isBatchInProgress) return SHOPPER_STATUS.ContinueBatch;

  if (status === QUEST_STATUS.IN_PROGRESS) {
    return VALID_IN_PROGRESS_STATUS.includes(quest.inProgressStatus ?? '')
      ? SHOPPER_STATUS.Delivered
      : SHOPPER_STATUS.InProgress;
  }
  // Past this line the task is reserved.
  if (status !== QUEST_STATUS.RESERVED) return SHOPPER_STATUS.Open;
  const arrival = order?.storeArrivalTime;
  // Only a Bellvo reservation can expire, and only if it has an arrival time. Other reserved
  // orders stay `Started`, however late.
  const isExpired = type === QUEST_TYPES.BELLVO_SHOPPER && !!arrival && isShopperOutOfTime(arrival);
  return isExpired ? SHOPPER_STATUS.Canceled : SHOPPER_STATUS.Started;
}

/** The card of an order that another worker is picking and this one will deliver. */
export function formatDeliveryTemporal(
  card: FormattedQuest,
  quest: Quest,
  holder?: TaskHolder,
): FormattedQuest {
  if (quest.type !== QUEST_TYPES.DELIVERY_TEMPORAL) return card;
  // The title may be an empty string when the store has no department, so `||` is needed for the
  // fallback.
  return Object.assign(card, {
    startText: strings.beginTask,
    title: card.title || strings.domiciles,
    status: TASK_STATUS.shopper,
    pickingAndDelivery: {
      orderId: quest.pickingAndDelivery?.externalOrderId ?? undefined,
      orderStatus: SHOPPER_STATUS.Open,
      ...timesOf(quest),
    },
    infoUserTask: holder,
    disabledButton: true,
  });
}
