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
  get: () => QuestsScreenState;
  set: (changes: Partial<QuestsScreenState>) => void;
  fetchQuests: (isLoading?: boolean) => Promise<void>;
  stopLoading: () => void;
};

export function useQuestList(params: QuestsScreenParams, handler: OrdersHandler): QuestList {
  const { hasInternet, userTypeData } = useSession();
  const { state, get, set } = useLiveState<QuestsScreenState>(defaultQuestsScreenState);
  const loads = useLatestRequest();
  const latestLoad = useRef<Promise<void>>(undefined);

  async function load(isLoading: boolean): Promise<void> {
    const isLatest = loads.begin();
    set({ search: '', isLoading, isFullScreenLoading: !isLoading });

    const { store, userId, userTypeId } = params;
    const request = { id: store.id, userId, userTypeId };
    const { showOrderHandlersLayout, userCheckedIn, supervisorSession } = handler.getState();
    const isBooking = !userCheckedIn && get().showBookingTasks;
    const { eventType, evaluatedQuests } = await evaluateQuestsRequest(request, {
      showOrderHandlersLayout,
      isBooking,
    });
    const { storeIds } = await getCheckin();
    if (!isLatest()) return;

    const { data, error, traceId } = evaluatedQuests;
    if (error) {
      stopLoading({ hasFailed: true });
      errorTrack(new Error(eventType), { error, userId, params: request, traceId });
      alertServerError(traceId);
      return;
    }
    const loaded = { refused: {}, hasFailed: false };
    if (!data?.length) return stopLoading({ ...loaded, quests: [], asksForCheckin: false });

    const { meta } = userTypeData;
    const found = layoutFlagsOf(data, { userTypeId, userTypeMeta: meta, supervisorSession });
    const before = handler.getState();
    const flags = mergeLayoutFlags(before, found);
    const hasCheckin =
      found.showCrossCheckinLayout ||
      flags.showOrderHandlersLayout ||
      meta?.supportOrdersHandler === true;
    const quests = await prepareQuests(data, userId, hasCheckin);
    if (!isLatest()) return;

    handler.applyLayoutFlags(flags);
    if (flags.showCrossCheckinLayout && !before.showCrossCheckinLayout) {
      void setShowCrossCheckin(true);
    }
    // These are the store's tasks, but the layout that they turned on lists the worker's own.
    if (flags.showOrderHandlersLayout && !showOrderHandlersLayout) return load(isLoading);
    const asksForCheckin = found.showCrossCheckinLayout && flags.showCrossCheckinLayout;
    stopLoading({ ...loaded, quests, asksForCheckin, storeIds: storeIds ?? [store.id] });
    void releaseCancelled(data, () => void stable.fetchQuests(true));
  }

  function stopLoading(changes: Partial<QuestsScreenState> = {}) {
    set({ ...changes, isFullScreenLoading: false, isLoading: false, isFirstRequest: false });
  }

  const stable = useStable({
    async fetchQuests(isLoading = false) {
      if (!hasInternet) return;
      latestLoad.current = load(isLoading);
      await awaitLatest(latestLoad);
    },
    stopLoading: () => stopLoading(),
  });

  return { state, get, set, ...stable };
}
