/*
 * Wires the task list screen together: the list, the orders handler, the actions on a task and the
 * events that cause a reload. The handler and the list need each other, so the handler gets a host
 * object whose functions look up the list when called. Focus drives the main path: ended tasks are
 * dropped, the check-in is validated, the layout is settled, and then tasks and shift are loaded.
 * Refs carry what must outlast a render, such as the time of the last blur and whether an action
 * is running. Reconnects, app events, deep links and presses enter the same path at different
 * points.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { type TaskListHost } from '@/screens/orders-handler/shared/types';
import { useOrdersHandler } from '@/screens/orders-handler/shared/useOrdersHandler';
import { isTrainingAt, resumeTraining } from '@/services/account/training';
import { withoutEndedSince } from '@/services/batch/workingOrders';
import { onAppEvent } from '@/services/events';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useReloadOnReturn } from '@/services/navigation/useReloadOnReturn';
import { type QuestAction } from '@/services/quests/types';
import { useSession } from '@/services/session';
import { readJson } from '@/services/storage/storedJson';
import { store } from '@/store/store';
import { selectors } from '@/store/storeIndex';
import { k, syncNetworkTime } from '@/utils';
import { createQuestActions } from './actions/questActions';
import { useDeliveryQuestion } from './actions/useDeliveryQuestion';
import { useOpenQuest } from './actions/useOpenQuest';
import { useReservation } from './actions/useReservation';
import { useStatusChange } from './actions/useStatusChange';
import { type Notice } from './notices.types';
import { cartaPorteModalState, getValidationForCartaPorteModal } from './shared/cartaPorte';
import { useBookingBanner } from './useBookingBanner';
import { useCards } from './useCards';
import { useInvitationEvents } from './useInvitationEvents';
import { useQuestList } from './useQuestList';
import { useTrainingExit } from './useTrainingExit';

const { getSubmissions } = selectors.SubmissionSelector;

const INVITATIONS_DELAY_MS = 500;
const MINUTE_MS = 60_000;

/** State and actions of a store's task list. */
export function useQuestsScreen(navigation: ScreenNavigation, params: QuestsScreenParams) {
  const session = useSession();
  const { hasInternet, ignoreLocation: sessionIgnoresLocation } = session;
  const [notice, show] = useState<Notice | null>(null);
  const [cartaPorte, setCartaPorte] = useState<string>(cartaPorteModalState.idle);
  const [isFocused, setFocused] = useState(false);
  /** A deep link from support can turn off the distance check for a while. */
  const ignoreLocationUntil = useRef(0);
  // Each focus run takes a turn here, so an older run stops after its next await once a newer one
  // has begun.
  const focusRuns = useLatestRequest();
  // Infinity until the first blur, so that no time counts as later than it.
  const blurredAt = useRef(Infinity);
  // Set by the first online focus, or by the effect below that prepares the layout while the
  // screen is out of view. Either one keeps that effect from running later.
  const wasConnected = useRef(false);
  const isActionPending = useRef(false);

  // The initial 0 lies in the past, so the distance check applies until a later time has been read
  // from storage.
  const needsNoPosition = () => Date.now() < ignoreLocationUntil.current;
  const ignoreLocation = () => sessionIgnoresLocation === true || needsNoPosition();

  // These closures use values declared below; the handler only calls them after render.
  const host = useStable<TaskListHost>({
    params: () => params,
    isFocused: () => navigation.isFocused(),
    ignoreLocation,
    needsNoPosition,
    quests: () => list.get().quests,
    fetchQuests: (isLoading) => list.fetchQuests(isLoading),
    refresh: () => list.refresh(),
    hasFailed: () => list.get().hasFailed,
    questActionHandler: (action) => questActionHandler(action),
    goToBatchForm: (reference) => open.goToBatchForm(reference),
    setFullScreenLoading: (on) => list.set({ isFullScreenLoading: on }),
    stopLoading: () => list.stopLoading(),
    isSplitHybrid: (quest) => delivery.isSplitHybrid(quest),
    askDelivery: (quest, action, onFailed) => delivery.askDelivery(quest, action, onFailed),
  });
  const handler = useOrdersHandler(host);
  const list = useQuestList(params, handler);
  const { cards, tabs } = useCards(params, list.state, handler.state);
  const open = useOpenQuest(params, list, handler);
  const reservation = useReservation(navigation, params, list, handler);
  const changeStatus = useStatusChange(params, list, open, reservation);
  const delivery = useDeliveryQuestion(list, show);
  const questActionHandler = createQuestActions({
    params,
    list,
    handler,
    open,
    changeStatus,
    delivery,
    show,
    ignoreLocation,
  });

  /** A trainee's list stays empty once the task is submitted, even if the backend was not told. */
  async function leaveCompletedTraining() {
    if (!isTrainingAt(session, params.store.id)) return;
    // The worker may have left the screen during the request, so focus is checked once more before
    // navigating.
    if (!(await resumeTraining(session)) || !navigation.isFocused()) return;
    navigation.navigate('SignupTrainingStepScreen', { finishedTraining: true });
  }

  // Reads the live state, so it is also right after an await.
  const isLoading = () => list.get().isLoading || list.get().isFullScreenLoading;

  /** Loads the tasks and the worker's shift. */
  async function load(isInline: boolean, keepsSearch = false) {
    // Both run side by side. The reservation answers with a trace ID if it failed, which the alert
    // shows.
    const [failure] = await Promise.all([
      reservation.getActiveReservation(),
      list.fetchQuests(isInline, keepsSearch),
    ]);
    // If the list failed too, it has already shown an alert.
    if (failure && !list.get().hasFailed) showAlert(strings.errorOops, `TraceId: ${failure}`);
  }

  /** For a press. First loads the store's settings, if that has failed. */
  async function reload(isInline: boolean) {
    // Offline this step is skipped, as the settings could not be fetched.
    if (hasInternet && handler.getState().hasDefaultSettings) {
      const loader = isInline ? 'isLoading' : 'isFullScreenLoading';
      // Shows the same loader that the following load uses, so the worker sees one continuous
      // wait.
      list.set({ [loader]: true });
      await handler.showCrossCheckinLayout(list.get().asksForCheckin, true);
      // The load shows it again, unless the worker is offline by now.
      list.set({ [loader]: false });
    }
    await loadNow(isInline);
  }

  const { loadNow, onFocus, onReturn, onBlur, onMinute, checkCartaPorte, ...actions } = useStable({
    /** Knows whether the worker is still online, also after a request. */
    loadNow: (isInline: boolean) => load(isInline),
    // `isReconnect` is true if the connection or the user type changed while the screen stayed in
    // focus. The order matters: the layout has to be settled before the load, because the load
    // builds its request from it.
    async onFocus(isReconnect = false) {
      wasConnected.current = true;
      const isCurrent = focusRuns.begin();
      // Drop ended tasks now: the reload may be slow or fail, and they must not be restarted.
      const { quests } = list.get();
      const records = getSubmissions(store.getState());
      // `blurredAt` marks when the worker left, so what ended on another screen in the meantime is
      // removed here.
      list.set({ quests: withoutEndedSince(blurredAt.current, quests, records) });
      void syncNetworkTime();
      void leaveCompletedTraining();
      // Read before the check-in is validated, so that the handler already gets the right answer
      // from `ignoreLocation`. Without a stored value it becomes 0, which turns the exception off.
      ignoreLocationUntil.current = Number((await readJson(k.storageKeys.CHECKIN_FALLBACK)) ?? 0);
      await handler.validateCheckinState();
      if (!isCurrent()) return;
      await handler.showCrossCheckinLayout(list.get().asksForCheckin, isReconnect);
      if (!isCurrent()) return;
      // The timer is not cancelled. It checks its turn when it fires, so a focus run begun within
      // the 500 ms makes it do nothing.
      setTimeout(() => {
        if (isCurrent()) void handler.checkPendingInvitations();
      }, INVITATIONS_DELAY_MS);
      // What is shown stays if the network is still weak.
      if (isReconnect && !list.get().isFirstRequest && !isLoading()) await reloadSilently();
      else await load(true, true);
    },
    /** Returns whether everything is up to date. */
    async onReturn() {
      // A load or check-in under way means that the state is not settled, so the answer is no and
      // nothing is requested.
      if (isLoading() || handler.isCheckingInOrOut()) return false;
      // All three are asked at once, and a failure of one is enough for the result to be false.
      const [isCheckinKnown, failure, isLoaded] = await Promise.all([
        handler.revalidateCheckin(),
        reservation.getActiveReservation(),
        list.refresh(),
      ]);
      return isCheckinKnown && !failure && isLoaded;
    },
    onBlur() {
      // The next `onFocus` compares ended tasks with this time.
      blurredAt.current = Date.now();
      setFocused(false);
      reservation.hideToast();
    },
    /** Ignores presses while an action is running. */
    async onPressAction(action: QuestAction) {
      // A ref takes effect at once, so a second press before the next render is caught too.
      if (isActionPending.current) return;
      isActionPending.current = true;
      // Cleared in `finally`, as an action that throws would otherwise block all later presses.
      await questActionHandler(action).finally(() => {
        isActionPending.current = false;
      });
    },
    onPressCallHandler({ phoneNumber }: { phoneNumber: string }) {
      // Keeps a leading plus but no other sign: ' +52 (1) 23-45' becomes '+5212345'. Text without
      // digits opens nothing.
      const digits = phoneNumber.replace(/\D/g, '');
      const number = phoneNumber.trim().startsWith('+') ? `+${digits}` : digits;
      if (digits) void links.open(`tel:${number}`).catch(() => {});
    },
    onRefresh: () => reload(true),
    onPressRefresh: () => reload(false),
    onMinute: () => void reservation.confirmShift(),
    onPressBooking() {
      // Must be set before the fetch, which reads it to decide whether to ask for booking tasks.
      list.set({ showBookingTasks: true });
      void list.fetchQuests(true);
    },
    onChangeSearch: (search: string) => list.set({ search }),
    async onAssign(quest: Quest, phoneNumber: string) {
      list.set({ isFullScreenLoading: true });
      await handler.assignTask(quest, phoneNumber);
      // Ends the full-screen loader, so that the reload shows the inline one. That reload also
      // clears the search.
      list.stopLoading();
      await list.fetchQuests(true);
    },
    async checkCartaPorte() {
      // The brand of the first quest decides for the whole list, and an empty list passes an empty
      // ID.
      const [first] = list.get().quests;
      setCartaPorte(await getValidationForCartaPorteModal(first?.brand?.id ?? ''));
    },
    onDismissCartaPorte: () => setCartaPorte(cartaPorteModalState.close),
  });

  // Before the load, which also runs on reconnect, and then keeps what the worker has typed.
  const { set: setList } = list;
  // Tells a new focus from a reconnect. The effect below sets it on focus, and the loading effect
  // clears it once it has run online. After a focus without a connection it is still true, so the
  // first load then counts as a new focus and not as a reconnect.
  const isNewFocus = useRef(false);
  useFocusEffect(
    useCallback(() => {
      isNewFocus.current = true;
      setList({ search: '' });
    }, [setList]),
  );
  const reloadSilently = useReloadOnReturn(onReturn);
  // Also runs on reconnect, as a list opened offline is still empty, and for a new type of worker.
  const loadsFor = hasInternet ? params.userTypeId : null;
  // The cleanup also runs when `loadsFor` changes in focus, so losing the connection or getting it
  // back acts like a short blur: `onBlur` notes the time and hides the toast before the effect
  // runs again.
  useFocusEffect(
    useCallback(() => {
      setFocused(true);
      if (loadsFor !== null) {
        void onFocus(!isNewFocus.current);
        isNewFocus.current = false;
      }
      return onBlur;
    }, [loadsFor, onFocus, onBlur]),
  );
  useFocusEffect(
    useCallback(() => {
      // Runs just while the screen is in focus, as the cleanup stops it on blur.
      const timer = setInterval(onMinute, MINUTE_MS);
      return () => clearInterval(timer);
    }, [onMinute]),
  );
  // A link can open another tab first, where a checked-in worker gets offers too. The check-in itself
  // is validated on focus, as the app restarts if it has ended.
  const { showCrossCheckinLayout } = handler;
  useEffect(() => {
    // Applies to a screen that has not been in focus online yet. `onFocus` settles the layout
    // itself, so a focused screen is left out.
    if (!hasInternet || wasConnected.current || navigation.isFocused()) return;
    wasConnected.current = true;
    void showCrossCheckinLayout();
  }, [hasInternet, navigation, showCrossCheckinLayout]);
  useEffect(() => {
    // Out of view nothing needs to happen, because the next focus runs `onFocus` anyway.
    const reloadInView = () => void (navigation.isFocused() && onFocus());
    const events = ['checkedOut', 'storeRightsGranted'] as const;
    const subscriptions = events.map((name) => onAppEvent(name, reloadInView));
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [navigation, onFocus]);
  useEffect(() => {
    const { APP_DEEP_LINK_OH_ENABLED: enabled, APP_DEEP_LINK_OH_DISABLED: disabled } = k.device;
    // Unlike the events above, these run out of view too, so the stored time limit for the
    // distance check is read again right away.
    const subscriptions = [enabled, disabled].map((name) => onAppEvent(name, () => void onFocus()));
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [onFocus]);

  const hasCartaPorte = list.state.quests.some((quest) => quest.cartaPorte);
  useEffect(() => {
    // Runs again on each return to the screen, so a modal that was dismissed can open once more.
    if (isFocused && hasCartaPorte) void checkCartaPorte();
  }, [isFocused, hasCartaPorte, checkCartaPorte]);

  const trainingExit = useTrainingExit(!!params.isDummyTaskType, navigation, list);

  const { forceTabBar, userCheckedIn, isFarNoticeShown } = handler.state;
  useEffect(() => {
    // A missing param counts as false, so no update is sent while the handler's flag is false as
    // well.
    if (!!params.forceTabBar !== forceTabBar) navigation.setParams({ forceTabBar });
  }, [navigation, params.forceTabBar, forceTabBar]);

  useInvitationEvents(params, handler.state);
  const { isReservationsActive, showBookingTasks } = list.state;
  // Pressing the booking button turns on `showBookingTasks`, which hides the banner.
  const isBannerVisible = isFocused && isReservationsActive && !userCheckedIn && !showBookingTasks;
  const bannerInset = useBookingBanner(isBannerVisible, isFarNoticeShown, params);

  return {
    ...actions,
    ...trainingExit,
    state: list.state,
    handler,
    cards,
    tabs,
    notice,
    show,
    delivery,
    changeStatus,
    isFocused,
    bannerInset,
    isOffline: !hasInternet,
    userTypeId: session.userTypeId,
    needsCartaPorte: hasCartaPorte && cartaPorte === cartaPorteModalState.open,
  };
}

/**
 * Derived from the hook, so a change to what it returns reaches the users of this type by itself.
 */
export type QuestsScreenLogic = ReturnType<typeof useQuestsScreen>;
