import { SUBMISSION_FLAGS, type SubmissionStep } from '@/model/Submission';
import { addDropOffFences, sendCustomerPin } from '@/screens/delivery/shared/dropOff';
import { type SessionFunctions } from '@/services/session';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { type Order, reportReadyForDelivery, trackWithTotals } from '../shared/orderReports';

export const REVIEW_SOURCE = 'PROCEED_TO_REVIEW_SCREEN';

const { removeQuestStatusFlag, setCurrentStep, setPickedOut } = actions.SubmissionActions;

/** Takes the orders out for delivery. The requests run in parallel and outlive the screen. */
export async function startDelivery(
  orders: Order[],
  nextStep: SubmissionStep,
  addGeoFence: SessionFunctions['addGeoFence'],
): Promise<void> {
  // A failed status must not keep the worker at the store. The orders move on together: an app that
  // is killed meanwhile resumes at one order's step, and would leave the others without their PIN.
  await Promise.all(orders.map((order) => reportReadyForDelivery(order, order === orders.at(-1))));
  for (const order of orders) {
    const { quest } = order;
    store.dispatch(setPickedOut(true, quest.id));
    store.dispatch(removeQuestStatusFlag(SUBMISSION_FLAGS.CLIENT_NOT_AVAILABLE, quest.id));
    store.dispatch(setCurrentStep(nextStep, quest.id));
    trackWithTotals(order, 'SELECT_READY_FOR_DELIVERY', REVIEW_SOURCE);
    sendCustomerPin(quest);
    addDropOffFences(quest, addGeoFence);
  }
}
