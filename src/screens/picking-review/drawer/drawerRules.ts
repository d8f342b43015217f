/*
 * Works out what the order drawer shows, as plain functions of the quest and its submission
 * record. One gives the order's details, such as payment text and address, the other decides which
 * optional buttons are visible. Both accept a missing record, which reads as an order with no
 * progress yet.
 */
import { VARIANTS } from '@/app-components/actions';
import { type ShopperMenuProps } from '@/app-components/orders/ShopperMenu';
import { type Quest, QUEST_TYPES, TAG_TYPES } from '@/model/Quest';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { customerNameOf, getCustomerInfoAddress } from '@/screens/delivery/shared/orderRules';
import { isPastDoor, workLeft } from '@/services/batch/workLeft';
import { formatDeliveryWindow } from '@/services/format/dates';
import { isEnabledCorrectAddress } from '@/services/location/locationExtras';
import { getCancelEnabledFromQuest } from '@/services/submission/taskSettings';

/**
 * Typed as plain strings so that `includes` accepts any quest type, not just these four.
 */
const PICKED_TYPES: readonly string[] = [
  QUEST_TYPES.PERLANU_SHOPPER,
  QUEST_TYPES.DASTIRO_SHOPPER,
  QUEST_TYPES.PICKING_SHOPPER,
  QUEST_TYPES.PICKING_DELIVERY_SHOPPER,
];

/**
 * Typed as unknown because `currentStep` may be undefined, which simply matches neither step.
 */
const SUMMARY_STEPS: readonly unknown[] = [
  SUBMISSION_STEP.PICKING_CASHIER,
  SUBMISSION_STEP.DELIVERY_MAP,
];

/** How the customer pays and, on a second line, the amount of a delivery-only order. */
function paymentOf({ type, country, pickingAndDelivery }: Quest): string | undefined {
  const { paymentMode, payOnDeliveryType, paymentStatus, amount } =
    pickingAndDelivery?.paymentInfo ?? {};
  if (!paymentMode) return undefined;
  // Empty parts are left out, so a missing status leaves no stray comma: 'Contra entrega' and
  // 'Efectivo' give 'Contra entrega, Efectivo'.
  const method = [paymentMode, payOnDeliveryType, paymentStatus].filter(Boolean).join(', ');
  // An amount of 250 with the symbol '$' becomes '$250.00'. A zero or missing amount gives no
  // text, as does any type other than a plain delivery.
  const due =
    type === QUEST_TYPES.DELIVERY_SHOPPER && amount
      ? `${country?.currencySymbol ?? ''}${Number(amount).toFixed(2)}`
      : '';
  return `${method}\n${due}`;
}

export function getOrderDetails(quest: Quest, record: SubmissionRecord | undefined) {
  const order = quest.pickingAndDelivery;
  const { displayAddress, isSuggested } = getCustomerInfoAddress(quest, record);
  // Strictly true is required; a missing flag gives no tag. The warning itself is used only while
  // no suggested address exists.
  const warning = order?.meta?.invalidAddress === true ? VARIANTS.WARNING : undefined;
  return {
    tags: quest.tags?.filter(({ type }) => type === TAG_TYPES.ORDER),
    orderId: order?.externalOrderId,
    requestID: order?.checkoutNote,
    paymentMethod: paymentOf(quest),
    deliveryWindow: formatDeliveryWindow(quest),
    clientName: customerNameOf(quest),
    comments: order?.comment,
    clientAddress: displayAddress,
    addressTag: isSuggested ? VARIANTS.POSITIVE : warning,
  } satisfies ShopperMenuProps;
}

/** Which of the panel's optional buttons apply at the order's current stage. */
export function getMenuButtons(quest: Quest, record: SubmissionRecord | undefined) {
  // Without a record all of these are undefined, so the conditions that need progress come out
  // false.
  const { currentStep, isReady, delivered, atDropOff, pickedOut, atStoreToReturn } = record ?? {};
  // Once such an order has left the store, a problem report takes the place of the cancellation.
  const reportsProblems = Boolean(quest.meta?.brand?.isSummaryEnabled && pickedOut);
  // Any single reason hides the cancellation: the quest's settings, a problem report in its place,
  // being past the door, or no work left. The problem report is narrower and lasts from arrival at
  // the drop-off until the order is marked ready.
  return {
    hideCancel:
      !getCancelEnabledFromQuest(quest) ||
      reportsProblems ||
      isPastDoor(quest, record) ||
      workLeft(quest, record) === 'nothing',
    withReportProblem: Boolean(reportsProblems && atDropOff && !isReady),
    withWrongAddress: isEnabledCorrectAddress(quest) && !isReady,
    withOrderSummary: SUMMARY_STEPS.includes(currentStep),
    showOrderResume: PICKED_TYPES.includes(quest.type),
    showCartaPorteLabel: Boolean(quest.cartaPorte && pickedOut && !delivered && !atStoreToReturn),
  } satisfies ShopperMenuProps;
}
