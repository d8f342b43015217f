/*
 * Turns the loaded quests into display cards and tabs, and tracks which tab is selected. Quests
 * are formatted into cards, cards the server refused are then restyled or dropped, and what
 * remains is searched and split by tab. Tab definitions come from the cards before refusals are
 * applied, so a refusal changes what a tab holds but not which tabs exist. The tab hook takes the
 * finished tabs and remembers just a key and an index, from which it works out the position anew
 * on each render.
 */
import { useDeferredValue, useMemo, useState } from 'react';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { type Quest, QUEST_BY_USER_TYPE } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type OrdersHandlerState } from '@/screens/orders-handler/shared/types';
import { getFormattedQuest } from '@/services/quests/cards';
import { type QuestsScreenState } from '@/services/quests/listState';
import { filterFormattedQuestsByType, type TabDefinition, tabsFor } from '@/services/quests/tabs';
import { useSession } from '@/services/session';
import { searchQuests, sortCards } from './sorting';

export type TaskTab = TabDefinition & { cards: readonly FormattedQuest[] };

/** Builds the cards and tabs. Each step is memoised separately. */
export function useCards(
  params: QuestsScreenParams,
  state: QuestsScreenState,
  { showOrderHandlersLayout, supervisorSession }: OrdersHandlerState,
) {
  const { reservationLimit, reservationExpirationTime, userTypeId } = useSession();
  const { quests, storeIds, clusterId, refused, search } = state;
  const { isReservationsActive, isUserInReservation } = state;

  const built = useMemo(() => {
    const worker = { reservationLimit, reservationExpirationTime };
    const flags = { supervisorSession, isReservationsActive, isUserInReservation };
    const build = (list: typeof quests) =>
      list.map((quest) => getFormattedQuest(quest, worker, flags));
    // A quest without a store is kept. Cluster 0 stands for no cluster and matches nothing: with
    // storeIds [1] and clusterId 0, a quest of store 2 is left out even if its store has clusterId
    // 0.
    const isCovered = ({ store }: Quest) =>
      !store || storeIds.includes(store.id) || (clusterId !== 0 && store.clusterId === clusterId);
    return showOrderHandlersLayout ? build(quests.filter(isCovered)) : sortCards(build(quests));
  }, [
    quests,
    storeIds,
    clusterId,
    reservationLimit,
    reservationExpirationTime,
    supervisorSession,
    isReservationsActive,
    isUserInReservation,
    showOrderHandlersLayout,
  ]);

  const cards = useMemo(
    () =>
      Object.keys(refused).length === 0
        ? built
        : built.flatMap((card) => {
            const status = refused[card.id];
            // Null removes the card and undefined means it was not refused. Another status goes
            // onto a copy, so the memoised card in `built` stays as it was.
            if (status === null) return [];
            return [status === undefined ? card : { ...card, status }];
          }),
    [built, refused],
  );

  const definitions = useMemo(() => tabsFor(built, params.userTypeId), [built, params.userTypeId]);
  // Deferred, so that filtering does not block typing.
  const deferredSearch = useDeferredValue(search);
  const tabs = useMemo((): TaskTab[] => {
    const found = searchQuests(cards, deferredSearch);
    return definitions.map((tab) => ({
      ...tab,
      cards: filterFormattedQuestsByType(tab.key, found, userTypeId),
    }));
  }, [cards, definitions, deferredSearch, userTypeId]);

  return { cards, tabs };
}

/**
 * The selected tab, tracked by key so that it survives reordering. Falls back to the nearest index
 * if the tab disappears. Starts on the tab for the worker's user type.
 */
export function useTabIndex(
  tabs: readonly TaskTab[],
  first = 0,
): [number, (index: number) => void] {
  const { userType } = useSession();
  const [chosen, setChosen] = useState<{ key: string; index: number }>();
  const indexOf = (key: string | undefined) => tabs.findIndex((tab) => tab.key === key);
  const last = tabs.length - 1;

  const found = indexOf(chosen?.key);
  // The user type counts just until a tab is chosen, and a `first` above 0 takes precedence over
  // it.
  const userTypeIndex = chosen || first > 0 ? -1 : indexOf(QUEST_BY_USER_TYPE[userType]);
  // With index 3 chosen and two tabs left, `last` is 1 and so is the result. Without tabs `last`
  // is -1, which is raised to 0.
  const nearestIndex = Math.max(0, Math.min(chosen?.index ?? first, last));
  const index = found >= 0 ? found : userTypeIndex >= 0 ? userTypeIndex : nearestIndex;

  const choose = (next: number) => {
    const key = tabs[next]?.key;
    // An index outside the tabs has no key and leaves the choice unchanged.
    if (key) setChosen({ key, index: next });
  };
  // Pin the initial tab, so that later loads don't change it.
  if (!chosen && last >= 0) choose(index);
  return [index, choose];
}
