/*
 * Loads the worker's held tasks and ranking, turns the tasks into cards and keeps both current.
 * Focus, a returning network and a retry lead to a load; a timer only rebuilds the cards from the
 * quests already held. Tasks and ranking load independently, each with its own request tracker, so
 * neither makes the other stale. Refs carry what has to outlive a render without causing one: the
 * newest load, the time of the last blur and whether loading was impossible.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { awaitLatest } from '@/lib/awaitLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useLiveState } from '@/lib/useLiveState';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { withMissingMembers } from '@/screens/quests/shared/fetchMembers';
import { getUserRanking, type UserRanking } from '@/screens/stores/shared/ranking';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { releaseCancelled } from '@/services/batch/releaseOrder';
import { withoutEndedSince } from '@/services/batch/workingOrders';
import { alertServerError } from '@/services/device/alerts';
import { useReloadOnReturn } from '@/services/navigation/useReloadOnReturn';
import { useSession } from '@/services/session';
import { store } from '@/store/store';
import { analyticsTrack, isConnectedUser, isUserCheckedIn, showCrossCheckin } from '@/utils';
import { type LoadStatus } from '../views';
import { prepareHeldQuests, rebuildCards } from './taskRules';

/** Cards show whether an order is on time, so they follow the clock. */
const REBUILD_INTERVAL_MS = 60_000;

type State = {
  status: LoadStatus;
  quests: readonly Quest[];
  /**
   * Derived from quests. The two are set together through withCards, so that they do not drift
   * apart.
   */
  cards: readonly FormattedQuest[];
  /** False dims the buttons: the worker has yet to check in. */
  isConnected: boolean;
  ranking?: UserRanking;
};

/**
 * The worker's own tasks and ranking, reloaded whenever their tab comes into view and when the network
 * is back.
 */
export function useHeldTasks(isOpen: boolean) {
  const { error, hasInternet, phone, userId, updateError, updateUserData } = useSession();
  /** Right after a login the profile, and so the worker, is not known yet. */
  const canLoad = !!hasInternet && !!userId;
  const { state, get, set } = useLiveState<State>({
    status: 'loading',
    quests: [],
    cards: [],
    isConnected: true,
  });
  const taskLoads = useLatestRequest();
  const rankingLoads = useLatestRequest();
  const latestLoad = useRef<Promise<boolean>>(undefined);
  // Infinity stands for "not left yet": no task can have ended after it.
  const blurredAt = useRef(Infinity);
  const wasOffline = useRef(false);

  const withCards = (quests: readonly Quest[]) => ({
    quests,
    cards: rebuildCards(quests, get().cards),
  });

  /** Returns whether it succeeded, or was replaced by a newer load. */
  async function load(isSilent = false): Promise<boolean> {
    const isLatest = taskLoads.begin();
    // Gives a retry after a failure its loading view. A loaded list keeps its status, so its cards
    // stay visible during the reload.
    if (get().status === 'failed' && !isSilent) set({ status: 'loading' });
    const [isCheckedIn, needsCheckin] = await Promise.all([isUserCheckedIn(), showCrossCheckin()]);
    const { data, error } = await getQuestsByUser({ userId });
    // Becomes false when the data is not an array. An empty array is truthy and ends as "loaded"
    // with no cards.
    const quests = Array.isArray(data) && (await withMissingMembers(data, userId));
    // Checked after the last await and before any alert or state change, so an overtaken load
    // leaves no trace.
    if (!isLatest()) return true;

    if (error && !isSilent) showAlert('', strings.networkServerError);
    if (quests) {
      const isConnected = isConnectedUser(isCheckedIn, needsCheckin);
      set({ status: 'loaded', isConnected, ...withCards(prepareHeldQuests(quests)) });
    } else if (get().status === 'loading') {
      // Only a first load or a retry can end as failed. If cards are already shown, a failed
      // reload leaves them in place.
      set({ status: 'failed' });
    }
    // Works on the raw answer, even if fetching the missing members failed. The callback reloads
    // silently, since the worker did not ask for it.
    if (Array.isArray(data)) void releaseCancelled(data, () => void reloadSilently());
    return !!quests;
  }

  // Also records the load in latestLoad. fetchQuests hands awaitLatest the ref, not the promise,
  // so a load started here in the meantime can be seen there.
  const reloadSilently = () => (latestLoad.current = load(true));

  async function loadRanking(isSilent = false): Promise<boolean> {
    const isLatest = rankingLoads.begin();
    const { data: ranking, error, traceId } = await getUserRanking(phone);
    if (!isLatest()) return true;
    if (error && !isSilent) alertServerError(traceId);
    if (error || !ranking) return !error;
    // Must come before the ranking is set, because an empty ranking is what marks the first view.
    // Later reloads are therefore not tracked again.
    if (!get().ranking) trackView(ranking, get().quests.length);
    set({ ranking });
    return true;
  }

  /** The reload may be slow or fail, and an ended task must not be started again meanwhile. */
  function dropHandedIn() {
    const { quests } = get();
    if (quests.length === 0) return;
    const rest = withoutEndedSince(blurredAt.current, quests, store.getState().submission.quests);
    // When nothing is left the status goes back to "loading" instead of showing the empty notice,
    // because only the reload can tell whether other tasks are held.
    set({ ...withCards(rest), status: rest.length ? 'loaded' : 'loading' });
  }

  const actions = useStable({
    async fetchQuests() {
      if (!canLoad) return;
      latestLoad.current = load();
      await awaitLatest(latestLoad);
    },
    async rankingUserInfoRequest() {
      if (canLoad) await loadRanking();
    },
    reload() {
      // Without a worker there is nothing to load by, so the profile is requested instead.
      // Clearing the error turns the failed view back into loading, and once the userId arrives
      // canLoad changes and the focus effect below loads the tasks.
      if (!userId) {
        updateError(null);
        return void updateUserData();
      }
      void actions.fetchQuests();
      void actions.rankingUserInfoRequest();
    },
    dropHandedIn,
    update: () => set(withCards(get().quests)),
    getQuests: () => get().quests,
  });

  const reloadOnReturn = useReloadOnReturn(async () => {
    if (!canLoad) return false;
    // Both loads run silently side by side, and the result is true only if neither failed.
    return (await Promise.all([reloadSilently(), loadRanking(true)])).every(Boolean);
  }, isOpen);

  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return undefined;
      // Has to run before the reload starts, so that tasks handed in elsewhere are gone from the
      // cards while the answer is awaited.
      actions.dropHandedIn();
      // What is shown stays if the network that returns is still weak.
      const staysShown = wasOffline.current && get().status === 'loaded';
      // Updated only after staysShown has read the old value. Going offline stores true and loads
      // nothing; when the network is back, a loaded list is reloaded silently, while one that
      // never loaded gets a full reload with alerts.
      wasOffline.current = !canLoad;
      if (canLoad) void (staysShown ? reloadOnReturn() : actions.reload());
      // The cleanup runs on blur, but also whenever a dependency such as canLoad changes, so the
      // time is not strictly that of leaving the screen.
      return () => void (blurredAt.current = Date.now());
    }, [actions, canLoad, get, isOpen, reloadOnReturn]),
  );

  useEffect(() => {
    // Rebuilds every 60 seconds without a request. Unchanged cards keep their identity, so a tick
    // on which nothing changes leaves the rows alone.
    const timer = setInterval(actions.update, REBUILD_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [actions]);

  // Without a userId no load ever starts and the state would stay "loading", so an error of the
  // session is shown as a failure, whose retry button calls reload.
  const status = !userId && error ? 'failed' : state.status;
  return { ...state, ...actions, status };
}

const trackView = (ranking: UserRanking, openTasks: number) =>
  analyticsTrack('view_reservations', {
    completedBookings: ranking.completed,
    rewardLevel: ranking.rankTitle,
    reservedBookings: ranking.reserved,
    limitOfBookings: ranking.limitOfBookings,
    openTasks,
  });

export type HeldTasks = ReturnType<typeof useHeldTasks>;
