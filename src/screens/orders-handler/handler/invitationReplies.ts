import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { type ChooseOptionParams } from '@/model/routeParams/marketplace';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { markAsTaken } from '@/services/batch/takenOrders';
import { trustedNow } from '@/services/device/time';
import { getCurrentLocation } from '@/services/location/location';
import { openFromPage } from '@/services/navigation/navigation';
import { onQuestsScreenEventDispatch } from '@/services/quests/events';
import { countdownOf, isHeldBy } from '../shared/invitationRules';
import { type OrdersHandlerContext, showErrorAlert, trackOrdersEvent } from './context';
import { type ReplyKind, postInvitationReply } from './controlTower';
import { loadOrders } from './loadOrders';
import { type Ringer } from './ringer';

const LOADER_TIMEOUT_MS = 10_000;
const LOADER_HIDE_DELAY_MS = 800;
/** Fallback for a lost socket; normally `quest_reserved` arrives much sooner. */
const RESERVED_EVENT_TIMEOUT_MS = 5000;
/** An order is reserved a moment after its invitation was accepted. */
const RESERVATION_DELAY_MS = 1000;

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
  const { get, set, schedule, list, session } = context;
  const replied = new WeakSet<Quest>();
  /** How many orders have started. */
  let starts = 0;

  async function replyWSOrder(quest: Quest, kind: ReplyKind, reason: string): Promise<void> {
    stopSound();
    set({ replyingOH: true });
    list.setFullScreenLoading(true);
    const startsBefore = starts;
    /** An order that starts needs the loader, or it could be pressed in the list meanwhile. */
    const ownsList = () => starts === startsBefore;
    const hideLoader = () => {
      if (ownsList()) list.setFullScreenLoading(false);
    };
    const cancelLoaderTimeout = schedule(LOADER_TIMEOUT_MS, hideLoader);

    const position = await getCurrentLocation({ timeout: POSITION_TIMEOUT_SECONDS }).catch(
      () => null,
    );
    if (position) set({ location: position.location });
    const { data, error } = await postInvitationReply(context, quest, kind, reason);
    const isAccept = kind === 'invitation_accepted';
    const hasFailed = !!error || !data || !!data.error;
    // Perhaps only the response was lost. If the phone has sent the request again by itself, the
    // second one is refused.
    const isHeld = hasFailed && isAccept && ownsList() && (await isReserved(quest));
    const isDone = !hasFailed || isHeld || (isAccept && !ownsList());

    cancelLoaderTimeout();
    // A new invitation may have replaced an expired one.
    if (get().popupQuest?.id === quest.id) invitations.dismiss();
    set({ replyingOH: false });
    if (isDone) {
      schedule(LOADER_HIDE_DELAY_MS, () => {
        if (!ownsList()) return;
        list.stopLoading();
        hideLoader();
      });
      if (isAccept) schedule(RESERVED_EVENT_TIMEOUT_MS, () => reloadIfWaiting(ownsList));
      else invitations.scheduleLookup();
      return;
    }
    hideLoader();
    const code = error?.raw.response?.error ?? data?.error ?? '';
    const message = code === ':not_found' ? strings.invitationExpired : strings.networkServerError;
    showErrorAlert(`${message} - error ${code}`);
    invitations.scheduleLookup();
  }

  const reloadIfWaiting = (isWaiting: () => boolean) => {
    if (isWaiting() && list.isFocused() && !list.hasFailed()) void loadOrders(context, isWaiting);
  };

  /** Whether the worker now holds the order, or one of its batch that they did not hold before. */
  async function isReserved({ id, batching, batchedQuests }: Quest): Promise<boolean> {
    const { userId } = session();
    const heldBefore = batchedQuests?.filter((order) => isHeldBy(order, userId)) ?? [];
    const offeredIds = new Set([id, batching?.batchId].flatMap(batchQuestIds));
    heldBefore.forEach((order) => offeredIds.delete(order.id));
    await new Promise<void>((resolve) => schedule(RESERVATION_DELAY_MS, resolve));
    const { data } = await getQuestsByUser({ userId });
    return !!data?.some((order) => offeredIds.has(order.id) && isHeldBy(order, userId));
  }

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
    /** Call when an order starts. The loader and the list are no longer an earlier reply's. */
    releaseList: () => {
      starts += 1;
      list.setFullScreenLoading(false);
    },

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
