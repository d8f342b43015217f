/*
 * Handles the extra question about delivery for tasks whose picking and delivery are split.
 * `isSplitHybrid` tells whether a task qualifies, and `askDelivery` hands the pending action to
 * the notice. `onConfirmDeliveryUserSubmition` then posts the split and runs that action only if
 * the server accepts.
 */
import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { postRequestApiClient } from '@/services/api/clients';
import { useSession } from '@/services/session';
import { centralizeFeatureFlags, getCheckin } from '@/utils';
import { type ShowNotice } from '../notices.types';
import { type QuestList } from '../useQuestList';

const FAILURE_DELAY_MS = 500;

/** Asks whether the worker will deliver too, when picking and delivery are paid separately. */
export function useDeliveryQuestion(list: QuestList, show: ShowNotice) {
  const { userTypeData } = useSession();

  async function isSplitHybrid(quest: Quest): Promise<boolean> {
    const { ordersHandler } = await getCheckin();
    // With an orders handler, only a worker in HYBRID mode can get the question; without one, the
    // operation mode is not looked at.
    if (ordersHandler && userTypeData.meta?.operationMode !== 'HYBRID') return false;
    return (
      quest.pickingAndDelivery?.splittedFlow === true &&
      centralizeFeatureFlags(quest).brand.splitHybrid &&
      quest.type !== QUEST_TYPES.DELIVERY_SHOPPER
    );
  }

  function askDelivery(quest: Quest, action: () => unknown, onFailed?: () => void): void {
    show({ kind: 'delivery', quest, action, onFailed });
  }

  /** Runs `action` only after the server has confirmed that this worker delivers too. */
  async function onConfirmDeliveryUserSubmition(
    quest: Quest,
    action: () => unknown,
    onFailed?: () => void,
  ): Promise<void> {
    show(null);
    list.set({ isFullScreenLoading: true });
    const path = `quorvi/transform/split/${encodeURIComponent(quest.id)}`;
    const { data, error } = await postRequestApiClient<{ error?: unknown } | null>(path);
    // A response can arrive without a request error and still have no body or carry its own
    // `error`; both count as failures. On success the loading overlay is left on, so `action` has
    // to clear it.
    if (!error && data && !data.error) return void action();
    setTimeout(() => {
      list.set({ isFullScreenLoading: false });
      showAlert('', strings.networkServerError);
      onFailed?.();
    }, FAILURE_DELAY_MS);
  }

  return { isSplitHybrid, askDelivery, onConfirmDeliveryUserSubmition };
}

export type DeliveryQuestion = ReturnType<typeof useDeliveryQuestion>;
