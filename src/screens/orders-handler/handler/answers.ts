import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type ChooseOptionParams } from '@/model/routeParams/marketplace';
import { trustedNow } from '@/services/device/time';
import { getCurrentLocation } from '@/services/location/location';
import { openFromPage } from '@/services/navigation/navigation';
import { onQuestsScreenEventDispatch } from '@/services/quests/events';
import { countdownOf } from '../shared/invitationRules';
import { type AnswerKind, postAnswer } from './controlTower';
import { type Desk, tellFailure, trackOrders } from './desk';
import { loadOrders } from './loadOrders';
import { type Ring } from './ring';

const LONGEST_LOADER_MS = 10_000;
const LIST_RELOADS_MS = 800;
/** The channel says much sooner that an order is reserved, unless its connection is lost. */
const RESERVED_AT_LATEST_MS = 5000;

/** Seconds. An offer may lapse in those of a better position. */
const POSITION_PATIENCE = 5;

type Offers = {
  /** Takes the offer off the screen. */
  drop: () => void;
  lapse: () => void;
  /** There may be another offer, or still the same one. */
  lookAgain: () => void;
};

/** What a worker says to an offered order. */
export function createAnswers(desk: Desk, { stopSound }: Ring, offers: Offers) {
  const { get, set, later, list } = desk;
  const answered = new WeakSet<Quest>();

  async function replyWSOrder(quest: Quest, kind: AnswerKind, reason: string): Promise<void> {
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
    if (get().popupQuest?.id === quest.id) offers.drop();
    set({ replyingOH: false });
    if (!error && data && !data.error) {
      later(LIST_RELOADS_MS, () => {
        list.stopLoading();
        endLoader();
      });
      if (kind === 'invitation_accepted') later(RESERVED_AT_LATEST_MS, reloadIfWaiting);
      else offers.lookAgain();
      return;
    }
    endLoader();
    const code = error?.raw.response?.error ?? data?.error ?? '';
    const message = code === ':not_found' ? strings.invitationExpired : strings.networkServerError;
    tellFailure(`${message} - error ${code}`);
    offers.lookAgain();
  }

  const reloadIfWaiting = () => {
    if (list.isFocused() && !list.hasFailed()) void loadOrders(desk);
  };

  /** The first answer counts: a second one would only be told that the offer is gone. */
  function answer(quest: Quest, kind: AnswerKind, reason?: string) {
    if (answered.has(quest)) return;
    answered.add(quest);
    trackOrders(desk, kind, {
      userTypeId: list.params().userTypeId,
      quest: quest.id,
      orderId: quest.pickingAndDelivery?.externalOrderId,
      ...(reason && { reason }),
    });
    void replyWSOrder(quest, kind, reason ?? '');
  }

  /** The task starts once the channel says that it is reserved. */
  async function accept(quest: Quest): Promise<void> {
    stopSound();
    if (await list.isSplitHybrid(quest)) return askFirst(quest);
    answer(quest, 'invitation_accepted');
    onQuestsScreenEventDispatch('SELECT_START_TASK', 'ORDER_HANDLER_SCREEN', quest, true);
  }

  function askFirst(quest: Quest) {
    set({ isInvitationHidden: true });
    // Out of sight its time runs on, and nobody else's offer may wait for a forgotten question.
    later(countdownOf(get().invitation, quest.type, trustedNow()) * 1000, () => {
      if (get().popupQuest === quest && get().isInvitationHidden) offers.lapse();
    });
    const onFailed = () => {
      offers.drop();
      offers.lookAgain();
    };
    list.askDelivery(quest, () => answer(quest, 'invitation_accepted'), onFailed);
  }

  function askReason(
    quest: Quest,
    kind: AnswerKind,
    texts: Omit<ChooseOptionParams, 'quest' | 'onChooseOption'>,
  ) {
    const onChooseOption = (reason: string) => answer(quest, kind, reason);
    const params: ChooseOptionParams = { ...texts, quest, onChooseOption };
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
