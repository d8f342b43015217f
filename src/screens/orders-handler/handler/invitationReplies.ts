import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type ChooseOptionParams } from '@/model/routeParams/marketplace';
import { markAsTaken } from '@/services/batch/takenOrders';
import { trustedNow } from '@/services/device/time';
import { getCurrentLocation } from '@/services/location/location';
import { openFromPage } from '@/services/navigation/navigation';
import { onQuestsScreenEventDispatch } from '@/services/quests/events';
import { countdownOf } from '../shared/invitationRules';
import { type OrdersHandlerContext, showErrorAlert, trackOrdersEvent } from './context';
import { type ReplyKind, postInvitationReply } from './controlTower';
import { loadOrders } from './loadOrders';
import { type Ringer } from './ringer';

const LOADER_TIMEOUT_MS = 10_000;
const LOADER_HIDE_DELAY_MS = 800;
/** Fallback for a lost socket; normally `quest_reserved` arrives much sooner. */
const RESERVED_EVENT_TIMEOUT_MS = 5000;

/** Short, because the invitation can expire while waiting for a better fix. */
const POSITION_TIMEOUT_SECONDS = 5;

type InvitationControls = {
  dismiss: () => void;
  expire: () => void;
  /** Another invitation may be pending, or the same one still. */
  scheduleLookup: () => void;
};

/** Accepts or rejects an invitation, or reports why it timed out. */
export function createInvitationReplies(
  context: OrdersHandlerContext,
  { stopSound }: Ringer,
  invitations: InvitationControls,
) {
  const { get, set, schedule, list } = context;
  const replied = new WeakSet<Quest>();

  async function replyWSOrder(quest: Quest, kind: ReplyKind, reason: string): Promise<void> {
    stopSound();
    set({ replyingOH: true });
    list.setFullScreenLoading(true);
    const hideLoader = () => list.setFullScreenLoading(false);
    const cancelLoaderTimeout = schedule(LOADER_TIMEOUT_MS, hideLoader);

    const position = await getCurrentLocation({ timeout: POSITION_TIMEOUT_SECONDS }).catch(
      () => null,
    );
    if (position) set({ location: position.location });
    const { data, error } = await postInvitationReply(context, quest, kind, reason);

    cancelLoaderTimeout();
    // A new invitation may have replaced an expired one.
    if (get().popupQuest?.id === quest.id) invitations.dismiss();
    set({ replyingOH: false });
    if (!error && data && !data.error) {
      schedule(LOADER_HIDE_DELAY_MS, () => {
        list.stopLoading();
        hideLoader();
      });
      if (kind === 'invitation_accepted') schedule(RESERVED_EVENT_TIMEOUT_MS, reloadIfWaiting);
      else invitations.scheduleLookup();
      return;
    }
    hideLoader();
    const code = error?.raw.response?.error ?? data?.error ?? '';
    const message = code === ':not_found' ? strings.invitationExpired : strings.networkServerError;
    showErrorAlert(`${message} - error ${code}`);
    invitations.scheduleLookup();
  }

  const reloadIfWaiting = () => {
    if (list.isFocused() && !list.hasFailed()) void loadOrders(context);
  };

  /** Only the first reply is sent: a second would fail with "invitation expired". */
  function reply(quest: Quest, kind: ReplyKind, reason?: string) {
    if (replied.has(quest)) return;
    replied.add(quest);
    // The order can be listed before the response arrives. If it is refused, nothing changes.
    if (kind === 'invitation_accepted') markAsTaken(quest);
    trackOrdersEvent(context, kind, {
      userTypeId: list.params().userTypeId,
      quest: quest.id,
      orderId: quest.pickingAndDelivery?.externalOrderId,
      ...(reason && { reason }),
    });
    void replyWSOrder(quest, kind, reason ?? '');
  }

  /** The task starts when the `quest_reserved` event arrives. */
  async function accept(quest: Quest): Promise<void> {
    stopSound();
    if (await list.isSplitHybrid(quest)) return askDeliveryFirst(quest);
    reply(quest, 'invitation_accepted');
    onQuestsScreenEventDispatch('SELECT_START_TASK', 'ORDER_HANDLER_SCREEN', quest, true);
  }

  function askDeliveryFirst(quest: Quest) {
    set({ isInvitationHidden: true });
    // The countdown unmounts while hidden. Expire it here, or an ignored dialog blocks later
    // invitations.
    schedule(countdownOf(get().invitation, quest.type, trustedNow()) * 1000, () => {
      if (get().popupQuest === quest && get().isInvitationHidden) invitations.expire();
    });
    const onFailed = () => {
      invitations.dismiss();
      invitations.scheduleLookup();
    };
    list.askDelivery(quest, () => reply(quest, 'invitation_accepted'), onFailed);
  }

  function askReason(
    quest: Quest,
    kind: ReplyKind,
    texts: Omit<ChooseOptionParams, 'quest' | 'onClosing' | 'onChooseOption'>,
  ) {
    /** The reply follows a moment later. Until then the invitation must not reappear. */
    const onClosing = () => {
      if (get().popupQuest === quest) set({ isInvitationHidden: true });
    };
    const onChooseOption = (reason: string) => reply(quest, kind, reason);
    const params: ChooseOptionParams = { ...texts, quest, onClosing, onChooseOption };
    openFromPage('ModalChooseOption', params);
  }

  return {
    chooseRejectOption: (quest: Quest) => {
      stopSound();
      askReason(quest, 'invitation_rejected', {
        title: strings.reject,
        message: strings.choose_reject_reason,
        buttonText: strings.reject,
        options: strings.invitation_rejected_reason,
        testID: 'orderHandler-textOption',
      });
    },

    chooseTimeoutOption: (quest: Quest) => {
      if (!get().invitationTimeout) return void accept(quest);
      askReason(quest, 'invitation_timeout', {
        title: strings.order_lost,
        message: strings.choose_timeout_reason,
        buttonText: strings.endTask,
        options: strings.invitation_timeout_reasons,
      });
    },
  };
}
