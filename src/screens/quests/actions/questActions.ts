/*
 * Decides what a press on a task card or in a notice leads to. The returned handler finds the
 * task, applies the training shortcut and the check-in rule, sets the brand's domain and then runs
 * the branch for the action. A branch may change the status on the server, open a form, app or
 * screen, or show a notice that asks the worker first. Tasks are read afresh through list.get(),
 * because a status change can reload the list and leave the object in hand outdated.
 */
import { strings } from '@/locales';
import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { requireCheckInTo } from '@/screens/orders-handler/shared/checkinRules';
import { syncPresence } from '@/services/checkin/presence';
import { onQuestsScreenEventDispatch, trackContinueTask } from '@/services/quests/events';
import { isBatch, resumesInWebForm } from '@/services/quests/taskKinds';
import { type QuestAction } from '@/services/quests/types';
import { setBrandDomainByQuest } from '@/store/domain';
import { store } from '@/store/store';
import {
  analyticsTrack,
  isSoftReject,
  k,
  openFromPage,
  reservationsOverlap,
  STAGES_ERP,
  updateStageInERP,
  updateUserBusy,
} from '@/utils';
import { type ShowNotice } from '../notices.types';
import { findByReference, orderedBatchQuests } from '../shared/batches';
import { cancelQuestHandler } from '../shared/cancelQuestHandler';
import {
  isFree,
  ownShifts,
  serverStartedTypes,
  questFromPayload,
  penaltyTypes,
} from './actionRules';
import { ensureCheckedIn, type ActionContext } from './ensureCheckedIn';
import { type DeliveryQuestion } from './useDeliveryQuestion';
import { type OpenQuest } from './useOpenQuest';
import { type ChangeStatus } from './useStatusChange';

const T = QUEST_TYPES;

const trackEvent = (name: string, quest: Quest) =>
  onQuestsScreenEventDispatch(name, 'STORE_SCREEN', quest);

/**
 * Includes ActionContext because the whole object is handed on to ensureCheckedIn.
 */
type Dependencies = ActionContext & {
  open: OpenQuest;
  changeStatus: ChangeStatus;
  delivery: DeliveryQuestion;
  show: ShowNotice;
};

/** Handles the actions of task cards and notices. */
export function createQuestActions(deps: Dependencies) {
  const { params, list, handler, open, changeStatus, delivery, show } = deps;

  /** The task after the latest reload. */
  const latestOf = (quest: Quest): Quest => findByReference(list.get().quests, quest.id) ?? quest;

  async function questActionHandler({ type, payload }: QuestAction): Promise<void> {
    // The list's copy wins over the payload, so a press on an outdated card acts on the current
    // status. A task found in neither place ends the press silently.
    const quest =
      list.get().quests.find(({ id }) => id === payload.id) ?? questFromPayload(payload);
    if (!quest) return;

    // Training needs a check-in but no distance test, so it branches off before ensureCheckedIn. A
    // DUMMY_START that does not qualify goes on to the check-in rule and has no case in runAction.
    const canTrain = handler.getState().userCheckedIn && isFree(quest);
    if (type === 'DUMMY_START' && canTrain) return startTraining(quest);

    // A supervisor can assign tasks without a check-in.
    const asksForCheckin = type !== 'ASSIGN' && requireCheckInTo(type, quest);
    if (asksForCheckin && !(await ensureCheckedIn(quest, deps))) return;
    // Comes after the check-in rule, so a press that was turned down leaves the domain as it was.
    if (quest.meta?.brand) store.dispatch(setBrandDomainByQuest(quest.meta.brand));
    await runAction(type, quest);
  }

  /** Tries each training task in turn until one starts. */
  async function startTraining(quest: Quest): Promise<void> {
    const isOther = (task: Quest) => task.type === T.Dummy && task !== quest && isFree(task);
    const others = list.get().quests.filter(isOther);
    // With A pressed and B and C also free, A and B are tried with isSilent and C without it. If
    // no other task is free, A itself is the last.
    const last = others.at(-1) ?? quest;
    for (const task of [quest, ...others]) {
      const isSilent = task !== last;
      const failure = await changeStatus(task.id, 'START', task, { isSilent });
      if (!failure) {
        // Not awaited, so the form opens without waiting for the report.
        void updateStageInERP(STAGES_ERP.DUMMY_STARTED);
        return open.startQuestHandler(latestOf(task));
      }
      // These failures would apply to the remaining tasks too.
      if (!isSilent || failure === 'unanswered' || failure === 'inProgressLimit') return;
      // Clears the refusal of this task alone, since the next one may still start.
      list.set({ refused: { ...list.get().refused, [task.id]: null } });
    }
  }

  async function runAction(type: QuestAction['type'], quest: Quest) {
    switch (type) {
      case 'GO_TO_TRAINING':
        return openFromPage('TrainingsListScreen', {
          brandId: quest.brand?.id,
          product: quest.brand?.name,
        });
      case 'ASSIGN':
        return show({ kind: 'assign', quest });
      case 'RESERVE':
        return reserve(quest);
      case 'ACCEPT_AND_RESERVE':
        return accept(quest);
      case 'OPEN_DEEP_LINK':
        return continueTask(quest);
      case 'UPLOAD_EVIDENCE':
      case 'CONTINUE_BATCH':
        return open.goToForm(quest);
      case 'START':
        return start(quest);
      case 'CANCEL':
      case 'MANUAL_END':
        return cancel(quest, type === 'MANUAL_END');
    }
  }

  /** Returns the kind of failure, or null on success. */
  async function startOnServer(quest: Quest) {
    const failure = await changeStatus(quest.id, 'START', quest);
    // The worker goes on in the client's app, so no form of this one reports them as busy.
    if (!failure && quest.type === T.BELLVO_SHOPPER) {
      // Uses the reloaded task, so a batch is reported with its current orders.
      void updateUserBusy(params.userId, orderedBatchQuests(latestOf(quest)));
    }
    return failure;
  }

  async function reserve(quest: Quest): Promise<void> {
    if (quest.type === T.BELLVO_SHOPPER) {
      // Stops before any request, so the order's status stays untouched.
      if (k.device.PLATFORM === 'ios') return show({ kind: 'androidOnly' });
      trackEvent('SELECT_START_TASK', quest);
      await startOnServer(quest);
      return;
    }
    // Compared with the worker's own booked shifts only. A shift that starts when a booked one
    // ends does not count as an overlap.
    if (quest.type === T.RESERVATION && reservationsOverlap(quest, ownShifts(list.get().quests))) {
      return showAlert(strings.errorOops, strings.reservationsOverlapCopy);
    }
    trackEvent('SELECT_TAKE_TASK', quest);
    // Nothing is sent yet for these types: the request belongs to ACCEPT_AND_RESERVE, once the
    // worker knows the penalty.
    if (penaltyTypes.includes(quest.type)) return show({ kind: 'penalty', quest });
    await changeStatus(quest.id, 'RESERVE');
  }

  async function accept(quest: Quest): Promise<void> {
    trackEvent('SELECT_ACCEPT_TASK', quest);
    // Accepting a batch starts it at once, while a single order is only reserved.
    const action = isBatch(quest) ? 'START' : 'RESERVE';
    const isSplit = await delivery.isSplitHybrid(quest);
    // Kept as a function because a split order first needs an answer about the delivery. In that
    // case accept returns while the question is still open, and askDelivery holds on to send.
    const send = () => {
      // Fields are picked by name because the whole quest can carry the customer's name and phone
      // number, which must stay out of analytics.
      const { id, type, status, batching } = quest;
      analyticsTrack('DEBUG_QUEST_STATUS', {
        source: isSplit ? 'QUESTS_SCREEN_HYBRID' : 'QUESTS_SCREEN_HYBRID_ELSE',
        action,
        quest: { id, type, status, batchId: batching?.batchId ?? '' },
      });
      return action === 'START' ? startOnServer(quest) : changeStatus(id, action, quest);
    };
    if (isSplit) delivery.askDelivery(quest, send);
    else await send();
  }

  async function start(quest: Quest): Promise<void> {
    if (quest.status === QUEST_STATUS.IN_PROGRESS) return open.startQuestHandler(quest);
    // DELIVERY_SHOPPER is in both type lists. Leaving it out here sends it to the server-started
    // branch, which does not open a form.
    const isPicking = penaltyTypes.includes(quest.type) && quest.type !== T.DELIVERY_SHOPPER;
    trackEvent(isPicking ? 'SELECT_START_PICKING' : 'SELECT_START_TASK', quest);
    if (isPicking) {
      // With skipOpen, changeStatus leaves the opening to the next line, so a batch is not opened
      // twice. It then also reports a batch that could not be confirmed as a failure.
      const failed = await changeStatus(quest.id, 'START', quest, { skipOpen: true });
      if (!failed) await open.startQuestHandler(latestOf(quest));
    } else if (serverStartedTypes.includes(quest.type)) {
      await startOnServer(quest);
    } else {
      await open.startQuestHandler(quest);
    }
  }

  async function continueTask(quest: Quest): Promise<void> {
    // Not awaited: the client's app opens while the training task is still being marked as
    // delivered.
    if (quest.type === T.Dummy) void changeStatus(quest.id, 'DELIVERED', quest);
    // A softly rejected order is corrected through a form, so it does not go back to the client's
    // app.
    const isInClientApp = quest.type === T.BELLVO_SHOPPER && !isSoftReject(quest.countSoftReject);
    if (quest.type === T.Dummy || isInClientApp) return open.openClientApp(quest);
    trackContinueTask(quest);
    if (resumesInWebForm(quest)) return open.startQuestHandler(quest);
    open.goToForm(quest);
  }

  // The shared dialog picks the status action: a reserved task sends CANCEL_RESERVATION and one in
  // progress sends ABORT. Client and penalised orders get a screen of their own, and SHOPPER
  // orders a notice.
  function cancel(quest: Quest, manually: boolean): void {
    if (quest.type === T.SHOPPER) return show({ kind: 'cancelOrder', quest });
    const forBellvo = quest.type === T.BELLVO_SHOPPER;
    if (!forBellvo && !penaltyTypes.includes(quest.type)) {
      return cancelQuestHandler(quest, (action) => void changeStatus(quest.id, action));
    }
    trackEvent('SELECT_CANCEL_TASK', quest);
    if (forBellvo) {
      const onNavigateBack = () => {};
      const origin = 'quests';
      return openFromPage('CancelBellvoScreen', {
        quest,
        manually,
        origin,
        onNavigateBack,
      });
    }
    openFromPage('CancelGenericScreen', {
      quest,
      source: 'QUESTS_SCREEN',
      // The order may have been cancelled on that screen, so presence is synced on the way back.
      onNavigateBack: () => void syncPresence(),
    });
  }

  return questActionHandler;
}
