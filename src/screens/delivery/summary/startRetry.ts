import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { GEOFENCE_STATUS, SUBMISSION_FLAGS } from '@/model/Submission';
import { addDropOffFences } from '@/services/fences/dropOffFences';
import { type SessionFunctions } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { geofenceQuestionsOf } from '../problems/problemRules';

/** Clears what the last visit left: the next one has its own arrival, and its own reasons. */
export function startRetry(
  order: Quest,
  schema: FormSchema,
  addGeoFence: SessionFunctions['addGeoFence'],
): void {
  const { id } = order;
  const answers = { ...readRecord(id)?.footerAnswers };
  for (const question of geofenceQuestionsOf(schema)) delete answers[question.id];
  store.dispatch(SubmissionActions.setFooterAnswer(answers, id));
  store.dispatch(SubmissionActions.setStartedNavigation(false, id));
  store.dispatch(SubmissionActions.setAtDropOff(false, id));
  store.dispatch(SubmissionActions.removeQuestStatusFlag(SUBMISSION_FLAGS.QUEST_REATTEMPT, id));
  store.dispatch(SubmissionActions.setGeofenceAtDropoff(GEOFENCE_STATUS.NONE, id));
  store.dispatch(SubmissionActions.setGeofenceTimestamp(id, null));
  // The arrival removed them.
  addDropOffFences(order, addGeoFence);
}
