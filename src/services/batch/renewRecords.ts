import { type Quest } from '@/model/Quest';
import { CURRENT_FLOW_STATUS } from '@/model/Submission';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { startsAnew, workLeft } from './workLeft';

/**
 * Call before a task opens. An order that starts anew gets a new record, and keeps only its place on
 * the route. Returns the ids of these orders.
 */
export function renewRecords(quests: readonly Quest[]): string[] {
  const { setCurrentFlowStatus, setNewSubmission } = SubmissionActions;
  const isLeft = (order: Quest) => workLeft(order, readRecord(order.id)) !== 'nothing';
  const renewed = quests.filter(
    (order) => isLeft(order) && startsAnew(order, readRecord(order.id)),
  );
  for (const { id, inProgressStatus: outdatedStatus } of renewed) {
    const { sort, previousQuestId } = readRecord(id) ?? {};
    const record = { ...createSubmissionRecord(id), sort, previousQuestId, outdatedStatus };
    store.dispatch(setNewSubmission(record));
  }
  for (const { id, inProgressStatus } of quests) {
    const record = readRecord(id);
    if (!record?.outdatedStatus || record.outdatedStatus === inProgressStatus) continue;
    store.dispatch(setNewSubmission({ ...record, outdatedStatus: undefined }));
  }
  // Still set if the app was killed on the success screen.
  if (!quests.some(isLeft)) {
    const { RESET } = CURRENT_FLOW_STATUS;
    quests.forEach(({ id }) => store.dispatch(setCurrentFlowStatus(RESET, id)));
  }
  return renewed.map(({ id }) => id);
}
