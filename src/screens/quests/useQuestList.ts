/*
 * Loads a store's quests into live state and decides what a failed, empty or outdated load does to
 * the screen. Each load takes a turn in `loads`, and after its awaits it stops if a newer one has
 * begun. A successful answer also updates the handler's layout flags, which can require a second
 * load with a different request. Loads with a loader report their errors to the worker, while
 * silent ones leave that to the caller.
 */
import { useRef } from 'react';
import { awaitLatest } from '@/lib/awaitLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useLiveState } from '@/lib/useLiveState';
import { useStable } from '@/lib/useStable';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type OrdersHandler } from '@/screens/orders-handler/shared/types';
import { releaseCancelled } from '@/services/batch/releaseOrder';
import { alertServerError } from '@/services/device/alerts';
import { defaultQuestsScreenState, type QuestsScreenState } from '@/services/quests/listState';
import { useSession } from '@/services/session';
import { errorTrack, getCheckin, setShowCrossCheckin } from '@/utils';
import { evaluateQuestsRequest, prepareQuests } from './loadQuests';
import { mergeLayoutFlags, layoutFlagsOf } from './shared/storeSettings';

export type QuestList = {
  state: QuestsScreenState;
  /**
   * For code that runs after an await, when `state` from the render may be out of date.
   */
  get: () => QuestsScreenState;
  set: (changes: Partial<QuestsScreenState>) => void;
  fetchQuests: (isLoading?: boolean, keepsSearch?: boolean) => Promise<void>;
  /**
   * Reloads silently: without a loader or an alert, and keeping the search. Returns whether it
   * succeeded.
   */
  refresh: () => Promise<boolean>;
  stopLoading: () => void;
};

type Loader = 'inline' | 'fullScreen' | 'none';

export function useQuestList(params: QuestsScreenParams, handler: OrdersHandler): QuestList {
  const { hasInternet, userTypeData } = useSession();
  const { state, get, set } = useLiveState<QuestsScreenState>(defaultQuestsScreenState);
  const loads = useLatestRequest();
  const latestLoad = useRef<Promise<boolean>>(undefined);

  /** Returns whether it succeeded, or was replaced by a newer load. */
  async function load(loader: Loader, keepsSearch = false): Promise<boolean> {
    const isLatest = loads.begin();
    const { isFirstRequest, isLoading: isInline, isFullScreenLoading } = get();
    // True if a list was on screen with no loader running. Must be read before the loaders are set
    // below.
    const isShown = !isFirstRequest && !isInline && !isFullScreenLoading;
    if (loader !== 'none') {
      const isLoading = loader === 'inline';
      // The two loaders exclude each other, so switching one on switches the other off.
      set({ isLoading, isFullScreenLoading: !isLoading, ...(!keepsSearch && { search: '' }) });
    }

    const { store, userId, userTypeId } = params;
    const request = { id: store.id, userId, userTypeId };
    const { showOrderHandlersLayout, userCheckedIn, supervisorSession } = handler.getState();
    const isBooking = !userCheckedIn && get().showBookingTasks;
    const { eventType, evaluatedQuests } = await evaluateQuestsRequest(request, {
      showOrderHandlersLayout,
      isBooking,
    });
    const { store: checkinStore, storeIds } = await getCheckin();
    const clusterId = checkinStore?.clusterId ?? 0;
    // The newer load now owns the state and its loader, so this one writes nothing and does not
    // count as failed.
    if (!isLatest()) return true;

    const { data, error, traceId } = evaluatedQuests;
    if (error) {
      // What is shown stays, unless this has replaced a load that somebody waits for.
      if (loader === 'none') {
        // If this silent load replaced a visible one, nobody else will report the failure, so
        // `hasFailed` is set.
        stopLoading(isShown ? {} : { hasFailed: true });
        return false;
      }
      stopLoading({ hasFailed: true });
      errorTrack(new Error(eventType), { error, userId, params: request, traceId });
      alertServerError(traceId);
      return false;
    }
    const loaded = { refused: {}, hasFailed: false };
    // An empty answer says nothing about the layout, so the handler's flags, `storeIds` and
    // `clusterId` stay as they are.
    if (!data?.length) {
      stopLoading({ ...loaded, quests: [], asksForCheckin: false });
      return true;
    }

    const { meta } = userTypeData;
    const found = layoutFlagsOf(data, { userTypeId, userTypeMeta: meta, supervisorSession });
    // Read again, as the flags may have changed during the request.
    const before = handler.getState();
    const flags = mergeLayoutFlags(before, found);
    const hasCheckin =
      found.showCrossCheckinLayout ||
      flags.showOrderHandlersLayout ||
      meta?.supportOrdersHandler === true;
    const quests = await prepareQuests(data, userId, hasCheckin);
    if (!isLatest()) return true;

    // Must come before the repeated load below, which reads the layout from the handler to build
    // its request.
    handler.applyLayoutFlags(flags);
    if (flags.showCrossCheckinLayout && !before.showCrossCheckinLayout) {
      void setShowCrossCheckin(true);
    }
    // These are the store's tasks, but the layout that they turned on lists the worker's own.
    if (flags.showOrderHandlersLayout && !showOrderHandlersLayout) return load(loader, keepsSearch);
    const asksForCheckin = found.showCrossCheckinLayout && flags.showCrossCheckinLayout;
    // Without stores from the check-in, the list covers just the store of this screen.
    stopLoading({ ...loaded, quests, asksForCheckin, storeIds: storeIds ?? [store.id], clusterId });
    // Not awaited, so the list shows at once. The callback reloads silently through `stable`.
    void releaseCancelled(data, () => void stable.refresh());
    return true;
  }

  // Also ends the first request, after which a failed silent load can keep what is shown.
  function stopLoading(changes: Partial<QuestsScreenState> = {}) {
    set({ ...changes, isFullScreenLoading: false, isLoading: false, isFirstRequest: false });
  }

  const stable = useStable({
    async fetchQuests(isLoading = false, keepsSearch = false) {
      // Offline nothing is loaded and the state stays untouched, including a loader the caller has
      // switched on.
      if (!hasInternet) return;
      // Stored in the ref before waiting, so that `awaitLatest` can see a load that replaces this
      // one.
      latestLoad.current = load(isLoading ? 'inline' : 'fullScreen', keepsSearch);
      await awaitLatest(latestLoad);
    },
    async refresh() {
      if (!hasInternet) return false;
      const request = load('none');
      latestLoad.current = request;
      // Answers for this request alone, whereas `fetchQuests` waits by way of the ref.
      return request;
    },
    stopLoading: () => stopLoading(),
  });

  return { state, get, set, ...stable };
}
