import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { hasField } from '@/services/api/responseChecks';
import { k } from '@/services/config';
import { syncNetworkTime } from '@/services/device/time';
import { openFromPage } from '@/services/navigation/navigation';
import { isWebFormOpen, isWorkOpen } from '@/services/navigation/taskStack';
import { MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION } from '@/services/quests/constants';
import { kvstorage, storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { type Invitation, skipReasonOf } from '../shared/invitationRules';
import { type OrdersHandlerContext, showErrorAlert, trackOrdersEvent } from './context';
import { checkSummary, getActiveInvitations, getOfferedQuest, getRoom } from './controlTower';
import { createInvitationReplies } from './invitationReplies';
import { type Ringer } from './ringer';

const { QUEST_HANDLER_IDS_AND_TS, INJECTING_QUEST } = k.storageKeys;

const RING_MS = 7500;
const LOOKUP_RETRY_MS = 5100;
const NEXT_LOOKUP_MS = 1000;
/**
 * After this many failed lookups in a row, stop retrying until the next event. They take as long as an
 * invitation is valid.
 */
const MAX_FAILURES = 35;

/** Looks up the worker's pending invitations and shows them one at a time. */
export function createInvitations(context: OrdersHandlerContext, ringer: Ringer) {
  const { get, set, schedule, list, session } = context;
  let isLookingUp = false;
  let lookup = Promise.resolve();
  /** Another lookup was requested while one was in flight. */
  let isLookupQueued = false;
  let failures = 0;
  /** Holds the invitation while its task is passed to an unfocused list as a route param. */
  let pendingOffer: { quest: Quest; invitation: Invitation } | null = null;
  /** Invitations that were reported as lost. The control tower may go on listing them. */
  const reportedLost = new Set<string>();

  const scheduleLookupIn = (ms: number) => void schedule(ms, checkPendingInvitations);

  /**
   * An invitation reply, a check-in or a check-out is in progress, or a web form is open, which the
   * invitation would close.
   */
  const isBusy = () => get().replyingOH || get().checkinStep === 'detecting' || isWebFormOpen();

  let cancelDeferred = () => {};

  /** One timer for all events: a web form can stay open, and the network fail, for long. */
  function defer(): void {
    cancelDeferred();
    cancelDeferred = schedule(LOOKUP_RETRY_MS, checkPendingInvitations);
  }

  const dismiss = () =>
    set({
      popupQuest: null,
      invitation: null,
      invitationTimeout: false,
      isInvitationHidden: false,
    });

  const expire = () => {
    ringer.stopSound();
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
      countdownId: get().countdownId + 1,
      invitationTimeout: false,
      isInvitationHidden: false,
    });
    ringer.notifyPopup(RING_MS);
    const shown = await readJson<Record<string, number>>(QUEST_HANDLER_IDS_AND_TS);
    await storage.set(QUEST_HANDLER_IDS_AND_TS, JSON.stringify({ ...shown, [id]: Date.now() }));
  }

  function reportLost({ quest_id, updated_at }: Invitation) {
    const key = `${quest_id} ${updated_at}`;
    if (reportedLost.has(key)) return;
    reportedLost.add(key);
    showErrorAlert(strings.taskAlreadyTaken);
  }

  function retry() {
    failures += 1;
    if (failures < MAX_FAILURES) defer();
    else failures = 0;
  }

  /** Returns false if the invitation was skipped. */
  async function offer(invitation: Invitation): Promise<boolean> {
    const reference = invitation.quest_id;
    trackOrdersEvent(context, 'invitation_received', { quest: reference });
    const quest = await getOfferedQuest(context, reference);
    const shown = await readJson<Record<string, number>>(QUEST_HANDLER_IDS_AND_TS);
    // A list that has opened above this one looks it up itself.
    if (get().isLeaving || !(await getRoom(context))) return true;
    const shownAt = shown?.[quest?.id ?? ''];
    const reason = skipReasonOf(quest, session().userId, shownAt, Date.now());
    if (!quest || reason) {
      const extra = reason === 'QUEST_ALREADY_SHOWED' ? { timestamp_showed: shownAt } : {};
      trackOrdersEvent(context, 'invitation_received_failed', {
        quest: reference,
        reason,
        ...extra,
      });
      // The app was closed while it was on screen, or the reply failed.
      if (reason === 'QUEST_ALREADY_SHOWED') {
        scheduleLookupIn(
          MIN_TIME_TO_SHOW_HANDLER_NOTIFICATION - Math.abs(Date.now() - (shownAt ?? 0)),
        );
      }
      if (reason === 'QUEST_NO_EXIST') retry();
      if (reason === 'QUEST_ASSIGNED_TO_SAME_USER') await list.fetchQuests();
      if (reason === 'QUEST_ASSIGNED_TO_OTHER_USER') reportLost(invitation);
      return false;
    }
    failures = 0;
    if (isBusy()) {
      defer();
    } else if (list.isFocused()) {
      await show(quest, invitation);
    } else {
      pendingOffer = { quest, invitation };
      openFromPage('QuestsScreen', { ...list.params(), popupQuest: quest });
    }
    return true;
  }

  /** Resolves once the lookup has ended, also one that was already in flight. */
  async function checkPendingInvitations(): Promise<void> {
    if (!(await getRoom(context)) || get().isLeaving) return;
    if (isBusy()) return defer();
    void checkSummary(context);
    if (isLookingUp) {
      isLookupQueued = true;
      return lookup;
    }
    const { popupQuest, invitationTimeout } = get();
    if (popupQuest && !invitationTimeout) return;
    // Syncs the clock for the countdown, without delaying the invitation.
    void syncNetworkTime();
    lookup = lookUp();
    return lookup;
  }

  async function lookUp(): Promise<void> {
    isLookingUp = true;
    isLookupQueued = false;
    try {
      const { data, error } = await getActiveInvitations(session().userId);
      const invitations = (data ?? []).filter(hasField('quest_id'));
      if (error) retry();
      else if (!invitations.length) failures = 0;
      for (const invitation of invitations) {
        if (await offer(invitation)) break;
      }
    } finally {
      isLookingUp = false;
      if (isLookupQueued) scheduleLookupIn(NEXT_LOOKUP_MS);
    }
  }

  /** For an invitation's push. The invitation may be on screen already, but covered by another tab. */
  function onPush(): void {
    const { popupQuest, invitationTimeout, isInvitationHidden } = get();
    const isShown = popupQuest && !invitationTimeout && !isInvitationHidden;
    if (!isShown) return void checkPendingInvitations();
    if (!list.isFocused() && !isBusy() && !isWorkOpen()) {
      openFromPage('QuestsScreen', list.params());
    }
  }

  return {
    checkPendingInvitations,
    onPush,
    /** Called when the countdown ends. */
    expire,

    /** Otherwise an order that is accepted there would be called lost here. */
    leaveToOtherList: async () => {
      if (!get().popupQuest || (await getRoom(context))) return;
      ringer.stopSound();
      dismiss();
    },

    /** Shows an invitation passed as a route param. */
    showFromRoute: (quest: Quest) => {
      const invitation = pendingOffer?.quest === quest ? pendingOffer.invitation : null;
      pendingOffer = null;
      void show(quest, invitation);
    },

    ...createInvitationReplies(context, ringer, {
      dismiss,
      expire,
      scheduleLookup: () => scheduleLookupIn(NEXT_LOOKUP_MS),
    }),
  };
}
