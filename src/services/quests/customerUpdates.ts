import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { sendOstrelNotification } from '@/services/api/restApi';

/** Tells the customer how the order comes along. Nobody waits for it and nobody hears of it. */
function tell(quest: Quest, messageId: string, params: object, template: string) {
  void sendOstrelNotification(
    quest.pickingAndDelivery?.customerInfo?.phoneNumber,
    `${quest.id}-${messageId}`,
    messageId,
    params,
    template,
  );
}

const wantsUpdates = ({ meta }: Quest) => meta?.brand?.whatsappUpdates === true;

function tellProgress(quest: Quest, messageId: string, action: string) {
  if (!wantsUpdates(quest)) return;
  const params = {
    user: quest.pickingAndDelivery?.customerInfo?.name,
    order_number: quest.pickingAndDelivery?.externalOrderId,
    store: [quest.store?.retailer?.name, quest.store?.name].filter(Boolean).join(' '),
    action,
    confirmation_required: strings.some_change,
  };
  tell(quest, messageId, params, 'updateorder1');
}

export const sendPickingStartedNotification = (quest: Quest): void =>
  tellProgress(quest, 'picking-started', strings.ready_to_be_picked);

export const sendCashierNotification = (quest: Quest): void =>
  tellProgress(quest, 'cashier', strings.ready_to_checkout);

export const sendDeliveryNotification = (quest: Quest): void =>
  tellProgress(quest, 'delivery', strings.ready_to_be_delivered);

/** Asks the customer what the service was like, where the brand wants to know. */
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
  tell(quest, 'nps', params, 'orderdelivered');
}
