import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { k } from '@/services/config';
import { syncNetworkTime } from '@/services/device/time';
import { openFromPage } from '@/services/navigation/navigation';
import { kvstorage, storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { type Invitation, refusalOf, SHOWN_AGAIN_AFTER } from '../shared/invitationRules';
import { createAnswers } from './answers';
import { checkSummary, getActiveInvitations, getOffered, getRoom } from './controlTower';
import { type Desk, tellFailure, trackOrders } from './desk';
import { type Ring } from './ring';

const { QUEST_HANDLER_IDS_AND_TS, INJECTING_QUEST } = k.storageKeys;

const RING_MS = 7500;
const WHILE_BUSY_MS = 5100;
const NEXT_MS = 1000;
/** Lookups that fail in a row before the next event has to start another. */
const MOST_FAILURES = 3;

/** Offers the tasks that the control tower holds ready for the worker, one at a time. */
export function createInvitations(desk: Desk, ring: Ring) {
  const { get, set, later, list, session } = desk;
  let isLookingUp = false;
  /** Something was said to be new while a lookup was under way. */
  let isDueAgain = false;
  let failures = 0;
  /** An offer on its way to the list, which is covered, and what the control tower said of it. */
  let found: { quest: Quest; invitation: Invitation } | null = null;

  const lookAfter = (ms: number) => void later(ms, checkPendingInvitations);

  /** An answer or a check-out is being settled with the control tower. */
  const isBusy = () => get().replyingOH || get().checkinStep === 'detecting';

  const drop = () =>
    set({
      popupQuest: null,
      invitation: null,
      invitationTimeout: false,
      isInvitationHidden: false,
    });

  const lapse = () => {
    ring.stopSound();
    set({ invitationTimeout: true });
  };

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
    ring.notifyPopup(RING_MS);
    const shown = await readJson<Record<string, number>>(QUEST_HANDLER_IDS_AND_TS);
    await storage.set(QUEST_HANDLER_IDS_AND_TS, JSON.stringify({ ...shown, [id]: Date.now() }));
  }

  function retry() {
    failures += 1;
    if (failures < MOST_FAILURES) lookAfter(WHILE_BUSY_MS);
  }

  /** Answers whether the worker has something to look at now. */
  async function offer(invitation: Invitation): Promise<boolean> {
    const reference = invitation.quest_id;
    trackOrders(desk, 'invitation_received', { quest: reference });
    const quest = await getOffered(desk, reference);
    const shown = await readJson<Record<string, number>>(QUEST_HANDLER_IDS_AND_TS);
    if (get().isLeaving) return true;
    const shownAt = shown?.[quest?.id ?? ''];
    const reason = refusalOf(quest, session().userId, shownAt, Date.now());
    if (!quest || reason) {
      const more = reason === 'QUEST_ALREADY_SHOWED' ? { timestamp_showed: shownAt } : {};
      trackOrders(desk, 'invitation_received_failed', { quest: reference, reason, ...more });
      // The app was closed with the offer on screen, or an answer did not get through.
      if (reason === 'QUEST_ALREADY_SHOWED') {
        lookAfter(SHOWN_AGAIN_AFTER - Math.abs(Date.now() - (shownAt ?? 0)));
      }
      if (reason === 'QUEST_NO_EXIST') retry();
      if (reason === 'QUEST_ASSIGNED_TO_SAME_USER') await list.fetchQuests();
      if (reason === 'QUEST_ASSIGNED_TO_OTHER_USER') tellFailure(strings.taskAlreadyTaken);
      return false;
    }
    failures = 0;
    if (isBusy()) {
      lookAfter(WHILE_BUSY_MS);
    } else if (list.isFocused()) {
      await show(quest, invitation);
    } else {
      found = { quest, invitation };
      openFromPage('QuestsScreen', { ...list.params(), popupQuest: quest });
    }
    return true;
  }

  async function checkPendingInvitations(): Promise<void> {
    if (!(await getRoom(desk)) || get().isLeaving) return;
    void checkSummary(desk);
    if (isBusy()) return lookAfter(WHILE_BUSY_MS);
    if (isLookingUp) {
      isDueAgain = true;
      return;
    }
    const { popupQuest, invitationTimeout } = get();
    if (popupQuest && !invitationTimeout) return;
    isLookingUp = true;
    isDueAgain = false;
    // The countdown goes by it, and must not wait for it.
    void syncNetworkTime();
    try {
      const { data, error } = await getActiveInvitations(session().userId);
      const invitations = Array.isArray(data) ? data : [];
      if (error) retry();
      else if (!invitations.length) failures = 0;
      for (const invitation of invitations) {
        if (await offer(invitation)) break;
      }
    } finally {
      isLookingUp = false;
      if (isDueAgain) lookAfter(NEXT_MS);
    }
  }

  return {
    checkPendingInvitations,
    /** The countdown has come to its end. */
    lapse,

    /** The list was opened with the offer, or came back into view for it. */
    showFromRoute: (quest: Quest) => {
      const invitation = found?.quest === quest ? found.invitation : null;
      found = null;
      void show(quest, invitation);
    },

    ...createAnswers(desk, ring, { drop, lapse, lookAgain: () => lookAfter(NEXT_MS) }),
  };
}
