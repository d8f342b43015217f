/*
 * Sends customers messages about their order's progress, and a survey link. The progress senders
 * go through `notifyProgress`, which checks the brand's setting and builds the parameters, while
 * the survey does its own check. Both paths end in `notifyCustomer`, the one place that calls the
 * API.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { sendOstrelNotification } from '@/services/api/restApi';
import { sendAgainIfLost } from '@/services/api/result';

/**
 * Also selects the resend in `notifyCustomer`, so the sender and that check must use the same
 * value.
 */
const DELIVERY_MESSAGE_ID = 'delivery';

/** Fire and forget: failures are ignored. */
function notifyCustomer(quest: Quest, messageId: string, params: object, template: string) {
  // A function rather than a promise, so that `sendAgainIfLost` can make the same request again.
  const send = () =>
    sendOstrelNotification(
      quest.pickingAndDelivery?.customerInfo?.phoneNumber,
      `${quest.id}-${messageId}`,
      messageId,
      params,
      template,
    );
  // Without this message, the courier arrives unannounced.
  void (messageId === DELIVERY_MESSAGE_ID ? sendAgainIfLost(send) : send());
}

/**
 * A missing brand or setting means no messages.
 */
const wantsUpdates = ({ meta }: Quest) => meta?.brand?.whatsappUpdates === true;

function notifyProgress(quest: Quest, messageId: string, action: string) {
  if (!wantsUpdates(quest)) return;
  // Filtering the names avoids a stray space when one is missing: 'Solana' and 'Roma' give 'Solana
  // Roma', and 'Roma' alone stays 'Roma'.
  const params = {
    user: quest.pickingAndDelivery?.customerInfo?.name,
    order_number: quest.pickingAndDelivery?.externalOrderId,
    store: [quest.store?.retailer?.name, quest.store?.name].filter(Boolean).join(' '),
    action,
    confirmation_required: strings.some_change,
  };
  notifyCustomer(quest, messageId, params, 'updateorder1');
}

export const sendPickingStartedNotification = (quest: Quest): void =>
  notifyProgress(quest, 'picking-started', strings.ready_to_be_picked);

export const sendCashierNotification = (quest: Quest): void =>
  notifyProgress(quest, 'cashier', strings.ready_to_checkout);

export const sendDeliveryNotification = (quest: Quest): void =>
  notifyProgress(quest, DELIVERY_MESSAGE_ID, strings.ready_to_be_delivered);

/** Sends the customer the satisfaction survey, if the brand has one. */
export function sendNPSNotification(quest: Quest, shopperName?: string | null): void {
  const npsURL = quest.meta?.brand?.npsURL;
  if (!wantsUpdates(quest) || !npsURL) return;
  const params = {
    status: strings.delivered.toLowerCase(),
    shopper_name: shopperName ?? '',
    status_done: strings.whatsapp_delivered,
    order_number: quest.pickingAndDelivery?.externalOrderId,
    nps_link: npsURL,
  };
  notifyCustomer(quest, 'nps', params, 'orderdelivered');
}
