import { type Quest, type QuestMeta } from '@/model/Quest';
import { type UserTypeMeta } from '@/model/User';
import { type LayoutFlags } from '@/screens/orders-handler/shared/types';
import { centralizeFeatureFlags, settingAt } from '@/services/submission/taskSettings';

type Worker = {
  /** From the list's route params. */
  userTypeId: number;
  userTypeMeta: UserTypeMeta | null | undefined;
  supervisorSession: boolean;
};

/** Returns a predicate: whether a flag is true at any level of any task's settings. */
function flagReaderFor(quests: readonly Quest[]): (name: string) => boolean {
  const text = JSON.stringify(quests.map(({ meta }) => meta));
  return (name) => text.includes(`"${name}":true`);
}

/** Derives the layout flags from the store's tasks. */
export function layoutFlagsOf(quests: readonly Quest[], worker: Worker): LayoutFlags {
  const { userTypeId, userTypeMeta, supervisorSession } = worker;
  const hasUserTypes = quests.every(({ userTypes }) => Array.isArray(userTypes));
  const isOn = flagReaderFor(quests.filter(({ userTypes }) => userTypes?.includes(userTypeId)));

  const ordersHandler = hasUserTypes
    ? !isOn('ordersHandlerFallback') && isOn('ordersHandler')
    : userTypeMeta?.ordersHandler === true;
  return {
    showCrossCheckinLayout: hasUserTypes
      ? isOn('requireCheckin')
      : userTypeMeta?.requireCheckin === true,
    showOrderHandlersLayout:
      ordersHandler && !supervisorSession && userTypeMeta?.supportOrdersHandler === true,
    requireCheckout: hasUserTypes && isOn('requireCheckout') && !supervisorSession,
    requireGeofence: flagReaderFor(quests)('requireGeofence'),
    ordersHandlerSummary: hasUserTypes && isOn('ordersHandlerSummary'),
  };
}

/** Tasks can turn these flags on but never off, so the rules don't change during a check-in. */
export function mergeLayoutFlags(current: LayoutFlags, found: LayoutFlags): LayoutFlags {
  const { showCrossCheckinLayout, showOrderHandlersLayout, requireCheckout } = current;
  return {
    ...found,
    showCrossCheckinLayout:
      showCrossCheckinLayout || (!showOrderHandlersLayout && found.showCrossCheckinLayout),
    showOrderHandlersLayout: showOrderHandlersLayout || found.showOrderHandlersLayout,
    requireCheckout: requireCheckout || found.requireCheckout,
  };
}

/** Resolves a task's settings. The check-in ones apply only if the store requires a check-in. */
export function withSettings(quest: Quest, asksForCheckin: boolean): Quest {
  const { store, task, brand } = centralizeFeatureFlags(quest);
  const rawMeta = quest.meta;
  const meta: QuestMeta = {
    store,
    task,
    brand: asksForCheckin
      ? { ...brand, ...checkinOf(rawMeta) }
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

function checkinOf(rawMeta: QuestMeta | null | undefined) {
  const requiringLevel = [rawMeta?.task, rawMeta?.store, rawMeta?.brand].find(
    (level) => level?.requireCheckin === true,
  );
  return {
    requireCheckin: !!requiringLevel,
    requireCheckinTo: settingAt('requireCheckinTo', requiringLevel, 'RESERVE'),
  };
}
