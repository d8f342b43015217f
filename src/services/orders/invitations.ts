import { type Quest } from '@/model/Quest';
import { strings } from '@/locales';
import { k } from '@/services/config';
import { getCurrentLocation } from '@/services/location';
import { navigateWithParams, navigation } from '@/services/navigation';
import { kvstorage, storage } from '@/services/storage';
import { readJson } from '@/services/storedJson';
import { onQuestsScreenEventDispatch } from '@/services/tasks/events';
import {
  type AnswerKind,
  checkSummary,
  getActiveInvitations,
  getOffered,
  getRoom,
  postAnswer,
} from './controlTower';
import { type ChooseOptionParams } from './chooser.types';
import { type Desk, tellFailure, trackOrders } from './desk';
import { type Invitation, refusalOf } from './invitationRules';
import { type Ring } from './ring';

const { QUEST_HANDLER_IDS_AND_TS, INJECTING_QUEST } = k.storageKeys;

const RING_MS = 7500;
const AFTER_ANSWER_MS = 5100;
const LONGEST_LOADER_MS = 10_000;
const LIST_RELOADS_MS = 800;

/** Seconds. An offer may lapse in those of a better position. */
const POSITION_PATIENCE = 5;

/** Offers the tasks that the control tower holds ready for the worker, one at a time. */
export function createInvitations(desk: Desk, { notifyPopup, stopSound }: Ring) {
  const { get, set, later, list, session } = desk;
  let isLookingUp = false;
  /** What the control tower said of an offer that is shown once the list is back in view. */
  let found: Invitation | null = null;

  const drop = () =>
    set({
      popupQuest: null,
      invitation: null,
      invitationTimeout: false,
      isInvitationHidden: false,
    });

  async function show(quest: Quest, invitation: Invitation | null): Promise<void> {
    const { id } = quest;
    if (invitation?.injecting) {
      invitation.quest_id.split(',').forEach((part) => kvstorage.set(INJECTING_QUEST + part, '1'));
    }
    set({
      popupQuest: quest,
      invitation,
      invitationTimeout: false,
      isInvitationHidden: false,
    });
    notifyPopup(RING_MS);
    const shown = await readJson<Record<string, number>>(QUEST_HANDLER_IDS_AND_TS);
    await storage.set(QUEST_HANDLER_IDS_AND_TS, JSON.stringify({ ...shown, [id]: Date.now() }));
  }

  async function offer(invitation: Invitation): Promise<void> {
    const reference = invitation.quest_id;
    trackOrders(desk, 'invitation_received', { quest: reference });
    const quest = await getOffered(desk, reference);
    const shown = await readJson<Record<string, number>>(QUEST_HANDLER_IDS_AND_TS);
    const shownAt = shown?.[quest?.id ?? ''];
    const reason = refusalOf(quest, session().userId, shownAt, Date.now());
    if (reason) {
      const more = reason === 'QUEST_ALREADY_SHOWED' ? { timestamp_showed: shownAt } : {};
      trackOrders(desk, 'invitation_received_failed', { quest: reference, reason, ...more });
      if (reason === 'QUEST_ASSIGNED_TO_SAME_USER') await list.fetchQuests();
      if (reason === 'QUEST_ASSIGNED_TO_OTHER_USER') tellFailure(strings.taskAlreadyTaken);
      return;
    }
    if (!quest || get().isLeaving) return;
    if (list.isFocused()) return show(quest, invitation);
    found = invitation;
    navigateWithParams(navigation, 'QuestsScreen', { ...list.params(), popupQuest: quest });
  }

  async function checkPendingInvitations(): Promise<void> {
    const { replyingOH, popupQuest, invitationTimeout, isLeaving } = get();
    if (isLeaving || !(await getRoom())) return;
    void checkSummary(desk);
    if (replyingOH) return void later(AFTER_ANSWER_MS, checkPendingInvitations);
    if ((popupQuest && !invitationTimeout) || isLookingUp) return;
    isLookingUp = true;
    try {
      const { data } = await getActiveInvitations(session().userId);
      const [first] = Array.isArray(data) ? data : [];
      if (first) await offer(first);
    } finally {
      isLookingUp = false;
    }
  }

  async function replyWSOrder(quest: Quest, kind: AnswerKind, reason = ''): Promise<void> {
    stopSound();
    set({ replyingOH: true });
    list.setFullScreenLoading(true);
    const endLoader = () => list.setFullScreenLoading(false);
    const cancelLoader = later(LONGEST_LOADER_MS, endLoader);

    const position = await getCurrentLocation({ timeout: POSITION_PATIENCE }).catch(() => null);
    if (position) set({ location: position.location });
    const { data, error } = await postAnswer(desk, quest, kind, reason);

    cancelLoader();
    // Another one may have taken the place of an offer that had lapsed.
    if (get().popupQuest?.id === quest.id) drop();
    set({ replyingOH: false });
    if (!error && data && !data.error) {
      later(LIST_RELOADS_MS, () => {
        list.stopLoading();
        endLoader();
      });
      return;
    }
    endLoader();
    const code = error?.raw.response?.error ?? data?.error ?? '';
    const message = code === ':not_found' ? strings.invitationExpired : strings.networkServerError;
    tellFailure(`${message} - error ${code}`);
  }

  const trackAnswer = (event: AnswerKind, quest: Quest, more?: object) =>
    trackOrders(desk, event, {
      userTypeId: list.params().userTypeId,
      quest: quest.id,
      orderId: quest.pickingAndDelivery?.externalOrderId,
      ...more,
    });

  /** The task starts once the channel says that it is reserved. */
  async function accept(quest: Quest): Promise<void> {
    const act = () => {
      trackAnswer('invitation_accepted', quest);
      void replyWSOrder(quest, 'invitation_accepted');
    };
    if (await list.isSplitHybrid(quest)) {
      set({ isInvitationHidden: true });
      return list.askDelivery(quest, act, drop);
    }
    act();
    onQuestsScreenEventDispatch('SELECT_START_TASK', 'ORDER_HANDLER_SCREEN', quest, true);
  }

  function askReason(
    quest: Quest,
    kind: AnswerKind,
    texts: Omit<ChooseOptionParams, 'quest' | 'onChooseOption'>,
  ) {
    const params: ChooseOptionParams = {
      ...texts,
      quest,
      onChooseOption: (reason) => {
        trackAnswer(kind, quest, { reason });
        void replyWSOrder(quest, kind, reason);
      },
    };
    navigateWithParams(navigation, 'ModalChooseOption', params);
  }

  return {
    checkPendingInvitations,

    /** The list was opened with the offer, or came back into view for it. */
    showFromRoute: (quest: Quest) => {
      const invitation = found;
      found = null;
      void show(quest, invitation);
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

    /** The countdown has come to its end. */
    lapse: () => {
      stopSound();
      set({ invitationTimeout: true });
    },
  };
}
