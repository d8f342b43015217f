import { strings } from '@/locales';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { showAlert } from '@/platform/dialogs/alert';
import { type OrdersHandler } from '@/screens/orders-handler/shared/types';
import { alertNoPosition } from '@/services/location/findPosition';
import { isValidDistance } from '@/utils';
import { type QuestList } from '../useQuestList';

export type ActionContext = {
  params: QuestsScreenParams;
  list: QuestList;
  handler: OrdersHandler;
  ignoreLocation: () => boolean;
};

/**
 * Returns whether the action may proceed, and tells the worker why if not. The worker must be
 * checked in and, for an open task, also near the store.
 */
export async function ensureCheckedIn(
  quest: Quest,
  actionContext: ActionContext,
): Promise<boolean> {
  const { params, list, handler } = actionContext;
  const { userCheckedIn, checkinDistance } = handler.getState();
  const mustBeNearStore = !userCheckedIn || quest.status === QUEST_STATUS.OPEN;
  if (mustBeNearStore && !actionContext.ignoreLocation()) {
    list.set({ isFullScreenLoading: true, isLocating: true });
    const place = params.location ?? quest.location;
    const result = await isValidDistance(place, false, checkinDistance).catch(() => 'failed');
    list.set({ isFullScreenLoading: false, isLocating: false });
    if (result === 'failed') {
      alertNoPosition('notFound');
      return false;
    }
    if (typeof result !== 'object') {
      alertNoPosition('off');
      return false;
    }
    if (!result.success) {
      handler.showFarFromStore();
      return false;
    }
  }
  if (userCheckedIn) return true;
  // The store's settings may not have asked for a check-in, and the text points to the switch.
  handler.applyLayoutFlags({ showCrossCheckinLayout: true });
  showAlert(strings.checkin_required_title, strings.checkin_required_copy, [{ text: strings.ok }]);
  return false;
}
