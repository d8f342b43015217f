/*
 * Decides whether a worker may go ahead with an action on a task, first by position and then by
 * check-in. The location lookup runs only where nearness counts and isn't ignored, with the list's
 * loading flags set around it. Each refusal reports its own reason before returning false.
 */
import { strings } from '@/locales';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { showAlert } from '@/platform/dialogs/alert';
import { tellLocationIsOff } from '@/screens/orders-handler/shared/position';
import { type OrdersHandler } from '@/screens/orders-handler/shared/types';
import { isValidDistance } from '@/utils';
import { type QuestList } from './useQuestList';

/** The list that is open, and where its worker may act. */
export type Situation = {
  params: QuestsScreenParams;
  list: QuestList;
  handler: OrdersHandler;
  ignoreLocation: () => boolean;
};

/** An action is for workers who are checked in, and for open tasks also for those at the store. */
export async function mayAct(quest: Quest, situation: Situation): Promise<boolean> {
  const { params, list, handler } = situation;
  const { userCheckedIn, checkinDistance } = handler.getState();
  // A checked-in worker whose task is no longer open skips the lookup. One who isn't checked in is
  // located first, so being too far away is reported ahead of the missing check-in.
  const hasToBeNear = !userCheckedIn || quest.status === QUEST_STATUS.OPEN;
  if (hasToBeNear && !situation.ignoreLocation()) {
    list.set({ isFullScreenLoading: true, isLocating: true });
    const place = params.location ?? quest.location;
    // Turning a rejection into a string lets the next line clear the loading flags after a failure
    // too.
    const answer = await isValidDistance(place, false, checkinDistance).catch(() => 'failed');
    list.set({ isFullScreenLoading: false, isLocating: false });
    if (answer === 'failed') {
      showAlert(strings.errorOops, strings.errorMessage);
      return false;
    }
    if (typeof answer !== 'object') {
      tellLocationIsOff();
      return false;
    }
    if (!answer.success) {
      handler.showFarFromStore();
      return false;
    }
  }
  if (userCheckedIn) return true;
  showAlert(strings.checkin_required_title, strings.checkin_required_copy, [{ text: strings.ok }]);
  return false;
}
