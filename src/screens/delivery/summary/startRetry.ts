/*
 * Resets an order's record for another visit and sets up its drop-off fences again.
 */
import { type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { GEOFENCE_STATUS, SUBMISSION_FLAGS } from '@/model/Submission';
import { addDropOffFences } from '@/services/fences/dropOffFences';
import { type SessionFunctions } from '@/services/session';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { forgetVisit } from '../shared/forgetVisit';

/** Clears what the last visit left: the next one has its own arrival, and its own reasons. */
export function startRetry(
  order: Quest,
  schema: FormSchema,
  addGeoFence: SessionFunctions['addGeoFence'],
): void {
  const { id } = order;
  forgetVisit(order, schema);
  // startNavigation notes a departure just while this is false; left true, the second trip would
  // not count as a new start.
  store.dispatch(SubmissionActions.setStartedNavigation(false, id));
  const { QUEST_REATTEMPT, DELIVERY_NOTIFIED } = SUBMISSION_FLAGS;
  store.dispatch(SubmissionActions.removeQuestStatusFlag(QUEST_REATTEMPT, id));
  store.dispatch(SubmissionActions.removeQuestStatusFlag(DELIVERY_NOTIFIED, id));
  // An ENTER left from the first visit would pass for the arrival of the second one.
  store.dispatch(SubmissionActions.setGeofenceAtDropoff(GEOFENCE_STATUS.NONE, id));
  store.dispatch(SubmissionActions.setGeofenceTimestamp(id, null));
  // The arrival removed them.
  addDropOffFences(order, addGeoFence);
}
