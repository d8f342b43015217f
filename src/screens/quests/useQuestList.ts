import { useEffect, useRef } from 'react';
import { useLiveState } from '@/lib/useLiveState';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { showAlert } from '@/platform/dialogs/alert';
import { type OrdersHandler } from '@/screens/orders-handler/shared/types';
import { defaultQuestsScreenState, type QuestsScreenState } from '@/services/quests/listState';
import { useSession } from '@/services/session';
import { errorTrack, getCheckin, setShowCrossCheckin, withTraceId } from '@/utils';
import { evaluateQuestsRequest, prepareQuests } from './loadQuests';
import { raiseSwitches, switchesOf } from './shared/storeSettings';

export type QuestList = {
  state: QuestsScreenState;
  get: () => QuestsScreenState;
  set: (changes: Partial<QuestsScreenState>) => void;
  fetchQuests: (isLoading?: boolean) => Promise<void>;
  stopLoading: () => void;
};

/** Loads the tasks of one store. */
export function useQuestList(params: QuestsScreenParams, handler: OrdersHandler): QuestList {
  const { hasInternet, userTypeData } = useSession();
  const { state, get, set } = useLiveState<QuestsScreenState>(defaultQuestsScreenState);
  const loads = useRef(0);
  const newest = useRef<Promise<void>>(undefined);

  async function load(isLoading: boolean): Promise<void> {
    const turn = ++loads.current;
    const isNewest = () => turn === loads.current;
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
    if (!isNewest()) return;

    const { data, error, traceId } = evaluatedQuests;
    if (error) {
      stopLoading({ hasFailed: true });
      errorTrack(new Error(eventType), { error, userId, params: request, traceId });
      showAlert('', withTraceId(strings.networkServerError, traceId));
      return;
    }
    const loaded = { refused: {}, hasFailed: false };
    if (!data?.length) return stopLoading({ ...loaded, quests: [], asksForCheckin: false });

    const { meta } = userTypeData;
    const found = switchesOf(data, { userTypeId, userTypeMeta: meta, supervisorSession });
    const before = handler.getState();
    const switches = raiseSwitches(before, found);
    const hasCheckin =
      found.showCrossCheckinLayout ||
      switches.showOrderHandlersLayout ||
      meta?.supportOrdersHandler === true;
    const quests = await prepareQuests(data, userId, hasCheckin);
    if (!isNewest()) return;

    handler.applySwitches(switches);
    if (switches.showCrossCheckinLayout && !before.showCrossCheckinLayout) {
      void setShowCrossCheckin(true);
    }
    const asksForCheckin = found.showCrossCheckinLayout && switches.showCrossCheckinLayout;
    stopLoading({ ...loaded, quests, asksForCheckin, storeIds: storeIds ?? [store.id] });
  }

  function stopLoading(changes: Partial<QuestsScreenState> = {}) {
    set({ ...changes, isFullScreenLoading: false, isLoading: false, isFirstRequest: false });
  }

  const stable = useStable({
    async fetchQuests(isLoading = false) {
      if (!hasInternet) return;
      let awaited: Promise<void> | undefined;
      newest.current = load(isLoading);
      // Whoever waits for the list wants the one that counts, if others have begun meanwhile.
      while (awaited !== newest.current) {
        awaited = newest.current;
        await awaited;
      }
    },
    stopLoading: () => stopLoading(),
  });

  // An answer for a list that was left is nobody's concern any more.
  useEffect(
    () => () => {
      loads.current += 1;
    },
    [],
  );

  return { state, get, set, ...stable };
}
