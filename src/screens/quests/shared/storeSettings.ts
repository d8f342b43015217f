import { type Quest, type QuestMeta } from '@/model/Quest';
import { type UserTypeMeta } from '@/model/User';
import { type LayoutSwitches } from '@/screens/orders-handler/shared/types';
import { centralizeFeatureFlags } from '@/services/submission/taskSettings';

type Worker = {
  /** Of the list's route. */
  userTypeId: number;
  userTypeMeta: UserTypeMeta | null | undefined;
  supervisorSession: boolean;
};

/** Whether any level of any task's settings turns the switch on. */
function turnedOnIn(quests: readonly Quest[]): (name: string) => boolean {
  const text = JSON.stringify(quests.map(({ meta }) => meta));
  return (name) => text.includes(`"${name}":true`);
}

/** What a store asks of its workers, as far as its tasks tell. */
export function switchesOf(quests: readonly Quest[], worker: Worker): LayoutSwitches {
  const { userTypeId, userTypeMeta, supervisorSession } = worker;
  const isTold = quests.every(({ userTypes }) => Array.isArray(userTypes));
  const isOn = turnedOnIn(quests.filter(({ userTypes }) => userTypes?.includes(userTypeId)));

  const ordersHandler = isTold
    ? !isOn('ordersHandlerFallback') && isOn('ordersHandler')
    : userTypeMeta?.ordersHandler === true;
  return {
    showCrossCheckinLayout: isTold ? isOn('requireCheckin') : userTypeMeta?.requireCheckin === true,
    showOrderHandlersLayout:
      ordersHandler && !supervisorSession && userTypeMeta?.supportOrdersHandler === true,
    requireCheckout: isTold && isOn('requireCheckout') && !supervisorSession,
    requireGeofence: turnedOnIn(quests)('requireGeofence'),
    ordersHandlerSummary: isTold && isOn('ordersHandlerSummary'),
  };
}

/** The tasks can turn these on, never off: a check-in that began under them ends under them. */
export function raiseSwitches(current: LayoutSwitches, found: LayoutSwitches): LayoutSwitches {
  const { showCrossCheckinLayout, showOrderHandlersLayout, requireCheckout } = current;
  return {
    ...found,
    showCrossCheckinLayout:
      showCrossCheckinLayout || (!showOrderHandlersLayout && found.showCrossCheckinLayout),
    showOrderHandlersLayout: showOrderHandlersLayout || found.showOrderHandlersLayout,
    requireCheckout: requireCheckout || found.requireCheckout,
  };
}

/** Resolves a task's settings; which of them concern the check-in depends on the store. */
export function withSettings(quest: Quest, asksForCheckin: boolean): Quest {
  const { store, task, brand } = centralizeFeatureFlags(quest);
  const served = quest.meta;
  const meta: QuestMeta = {
    store,
    task,
    brand: asksForCheckin
      ? { ...brand, ...checkinOf(served) }
      : {
          ...brand,
          requireCheckout: false,
          ordersHandler: false,
          requireGeofence: false,
          maxTimeToReturn: null,
        },
  };
  return { ...quest, meta };
}

function checkinOf(served: QuestMeta | null | undefined) {
  const asking = [served?.task, served?.store, served?.brand].find(
    (level) => level?.requireCheckin === true,
  );
  return { requireCheckin: !!asking, requireCheckinTo: asking?.requireCheckinTo ?? 'RESERVE' };
}
