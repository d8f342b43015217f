import { SUBMISSION_FLAGS, type SubmissionStep } from '@/model/Submission';
import { sendCustomerPin } from '@/screens/delivery/shared/dropOff';
import { isStopAhead } from '@/services/batch/workLeft';
import { addDropOffFences } from '@/services/fences/dropOffFences';
import { type SessionFunctions } from '@/services/session';
import { readRecord } from '@/store/readRecord';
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
  // A pickup order was handed in at the store. Others are ready since before the last one joined.
  const toDeliver = orders.filter(({ quest }) => {
    const record = readRecord(quest.id);
    return isStopAhead(quest, record) && !record?.pickedOut;
  });
  // A failed status must not keep the worker at the store. The orders move on together: an app that
  // is killed meanwhile resumes at one order's step, and would leave the others without their PIN.
  await Promise.all(
    toDeliver.map((order) => reportReadyForDelivery(order, order === toDeliver.at(-1))),
  );
  // The task resumes at the step of its first order, whether that is delivered or not.
  for (const { quest } of orders) store.dispatch(setCurrentStep(nextStep, quest.id));
  for (const order of toDeliver) {
    const { quest } = order;
    store.dispatch(setPickedOut(true, quest.id));
    store.dispatch(removeQuestStatusFlag(SUBMISSION_FLAGS.CLIENT_NOT_AVAILABLE, quest.id));
    trackWithTotals(order, 'SELECT_READY_FOR_DELIVERY', REVIEW_SOURCE);
    sendCustomerPin(quest);
    addDropOffFences(quest, addGeoFence);
  }
}
