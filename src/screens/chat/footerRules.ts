/*
 * Decides from an order and its record what the chat footer offers: a button to start or resume,
 * the reasons to choose from, and a hint when something stands in the way. The caller works out
 * the business hours with isWithinBusinessHours and passes the result to getStartState, which
 * itself reads no clock. getStartState is meant for the time when isConversationOpen is false.
 */
import { type Quest } from '@/model/Quest';
import {
  SUBMISSION_FLAGS as FLAGS,
  SUBMISSION_STEP,
  type SubmissionRecord,
} from '@/model/Submission';
import { isAwaitingCustomer } from '@/screens/picking/shared/stockoutFlags';
import { isInSlot } from '@/services/format/dates';

/** The text key of each reason for starting a conversation. */
export const startOptionLabels = {
  out_of_stock: 'out_of_stock',
  offer_product: 'offer_additional_products',
  early_delivery: 'early_delivery',
  address_problem: 'problems_with_the_address',
  route_problem: 'problems_on_the_route',
  other: 'other',
} as const;

/**
 * Derived from the labels, so a new reason needs its text key there before a list below can offer
 * it.
 */
export type ChatStartOption = keyof typeof startOptionLabels;

const pickingOptions: ChatStartOption[] = [
  'out_of_stock',
  'offer_product',
  'early_delivery',
  'other',
];
const deliveryOptions: ChatStartOption[] = [
  'early_delivery',
  'address_problem',
  'route_problem',
  'other',
];

const chatSettingsOf = (quest: Quest | undefined) => quest?.meta?.brand?.cesSettings || undefined;

/**
 * The time is a parameter, so a caller can ask about any moment. An order without chat settings
 * leaves the answer to isInSlot, which then gets no slot.
 */
export const isWithinBusinessHours = (quest: Quest | undefined, now = new Date()): boolean =>
  isInSlot(chatSettingsOf(quest)?.slotTime, now);

/**
 * A chat that ended keeps CHAT_HAS_INITIALIZED, so that flag alone doesn't prove it is open.
 */
export const isConversationOpen = (flags: SubmissionRecord['flags'] = []): boolean =>
  flags.includes(FLAGS.CHAT_HAS_INITIALIZED) && !flags.includes(FLAGS.CHAT_FINISHED);

function unavailableCustomerHint({
  atDropOff,
  startedNavigation,
  pickedOut,
}: Partial<SubmissionRecord>) {
  // The latest stage is tested first: with pickedOut and startedNavigation both set, the hint
  // speaks of the destination.
  if (atDropOff) return 'the_client_is_not_available_to_attend_the_chat';
  if (startedNavigation) return 'chat_will_be_reenabled_when_you_reach_destination';
  if (pickedOut) return 'chat_will_be_reenabled_when_you_go_to_delivery';
  return 'the_chat_will_be_enabled_when_start_delivery';
}

/** What the footer offers while no conversation is open. `hint` is a text key. */
export function getStartState(
  quest: Quest,
  record: Partial<SubmissionRecord>,
  withinBusinessHours: boolean,
) {
  const { flags = [], pickedOut, delivered, prevConversationId } = record;
  const isOnPickingList = record.localState === SUBMISSION_STEP.PICKING_LIST;
  // The setting concerns picking only, so it stops counting once the order is picked out.
  const isPickingChatOff = !!chatSettingsOf(quest)?.disableChatPicking && !pickedOut;
  const isBetweenSteps = !pickedOut && !isOnPickingList;
  const isCustomerAway = flags.includes(FLAGS.CLIENT_NOT_AVAILABLE);

  function getHint() {
    // The first match wins, so a delivered order outside business hours is reported as delivered.
    if (delivered) return 'order_delivered_you_cant_send_messages_to_client';
    if (isBetweenSteps) return 'the_chat_will_be_enabled_when_start_route';
    if (isPickingChatOff) return 'soon_you_will_have_the_chat_enabled_for_picking';
    if (isCustomerAway) return unavailableCustomerHint(record);
    return withinBusinessHours ? undefined : 'youre_outside_the_hours_to_send_messages';
  }

  // An empty previous id counts as none, and the button then starts a new conversation.
  const canResume =
    !!prevConversationId &&
    flags.includes(FLAGS.CHAT_HAS_INITIALIZED) &&
    flags.includes(FLAGS.STOCKOUTS_FINISHED) &&
    !isCustomerAway;

  // The button can be disabled without a hint, for example while a request is outstanding or after
  // CLOSED_CHAT_NPS.
  return {
    hint: getHint(),
    button: delivered ? undefined : canResume ? 'resume_conversation' : 'start_conversation',
    isDisabled:
      isPickingChatOff ||
      isBetweenSteps ||
      isCustomerAway ||
      !withinBusinessHours ||
      isAwaitingCustomer(flags) ||
      flags.includes(FLAGS.CLOSED_CHAT_NPS) ||
      flags.includes(FLAGS.CHAT_REQUESTED),
    options: isOnPickingList ? pickingOptions : deliveryOptions,
  } as const;
}
