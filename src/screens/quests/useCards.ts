import { useDeferredValue, useMemo, useState } from 'react';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { QUEST_BY_USER_TYPE } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { type OrdersHandlerState } from '@/screens/orders-handler/shared/types';
import { getFormattedQuest } from '@/services/quests/cards';
import { type QuestsScreenState } from '@/services/quests/listState';
import { filterFormattedQuestsByType, type TabDefinition, tabsFor } from '@/services/quests/tabs';
import { useSession } from '@/services/session';
import { searchCards, sortCards } from './sorting';

/** A tab with its cards. */
export type TaskTab = TabDefinition & { cards: readonly FormattedQuest[] };

/** The cards of the loaded tasks. Each step is done again only when something that it reads changes. */
export function useCards(
  params: QuestsScreenParams,
  state: QuestsScreenState,
  { showOrderHandlersLayout, supervisorSession }: OrdersHandlerState,
) {
  const { reservationLimit, reservationExpirationTime, userTypeId } = useSession();
  const { quests, storeIds, refused, search, isReservationsActive, isUserInReservation } = state;

  const built = useMemo(() => {
    const worker = { reservationLimit, reservationExpirationTime };
    const situation = { supervisorSession, isReservationsActive, isUserInReservation };
    const build = (list: typeof quests) =>
      list.map((quest) => getFormattedQuest(quest, worker, situation));
    return showOrderHandlersLayout
      ? build(quests.filter(({ store }) => !store || storeIds.includes(store.id)))
      : sortCards(build(quests));
  }, [
    quests,
    storeIds,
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
            if (status === null) return [];
            return [status === undefined ? card : { ...card, status }];
          }),
    [built, refused],
  );

  const definitions = useMemo(() => tabsFor(built, params.userTypeId), [built, params.userTypeId]);
  // Typing goes first; the cards follow.
  const wanted = useDeferredValue(search);
  const tabs = useMemo((): TaskTab[] => {
    const found = searchCards(cards, wanted);
    return definitions.map((tab) => ({
      ...tab,
      cards: filterFormattedQuestsByType(tab.key, found, userTypeId),
    }));
  }, [cards, definitions, wanted, userTypeId]);

  return { cards, tabs };
}

/**
 * The tab in view. It stays when a load brings the tabs in another order, and makes room for its
 * neighbour when it is gone. At first it is the one for the worker's kind of tasks.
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
  const own = chosen || first > 0 ? -1 : indexOf(QUEST_BY_USER_TYPE[userType]);
  const near = Math.max(0, Math.min(chosen?.index ?? first, last));
  const index = found >= 0 ? found : own >= 0 ? own : near;

  const choose = (next: number) => {
    const key = tabs[next]?.key;
    if (key) setChosen({ key, index: next });
  };
  // What the first list has settled holds for those that follow.
  if (!chosen && last >= 0) choose(index);
  return [index, choose];
}
