import { useCallback, useEffect, useRef, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type Quest, QUEST_STATUS, QUEST_TYPES, SUBMITTED_STATUS } from '@/model/Quest';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';
import { showAlert } from '@/platform/dialogs/alert';
import { resendFinalOrder } from '@/screens/picking-review/shared/finalOrderRequest';
import { completeTraining, isTrainee, storeTrainingTask } from '@/services/account/training';
import { postForSubmission } from '@/services/api/clients';
import { getQuestById } from '@/services/api/graphqlApi';
import { isRefusal } from '@/services/api/result';
import { markAsSubmitted, showOver } from '@/services/batch/endOrder';
import { nextOpenOrder } from '@/services/batch/orders';
import { standingAfter, textIfLost } from '@/services/batch/refusals';
import { readWorkingOrders } from '@/services/batch/useBatch';
import { getTaskStart, removeTaskStart } from '@/services/checkin/taskStart';
import { isReservedBy } from '@/services/quests/questRules';
import { questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';
import { type Session, useSession } from '@/services/session';
import {
  type Attempt,
  readAttempts,
  removeAttempts,
  storeAttempts,
} from '@/services/submission/attempts';
import { persistor, store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import {
  errorTrack,
  getCheckin,
  getCheckinId,
  isSoftReject,
  k,
  sendNPSNotification,
  storage,
  updateQuestInProgressStatus,
  updateUserStatus,
  withTraceId,
} from '@/utils';
import { clearKeptPages } from '../shared/questions/keptPages';
import { getLastSubmission } from './getLastSubmission';
import {
  buildPayload,
  type CheckinData,
  findAccepted,
  isCancelled,
  isDuplicateSubmission,
  isFirstHandover,
  isRepeatable,
  isSplitPicking,
  splitFlowData,
  submissionComparison,
  type SubmissionPayload,
  withoutUnsentPhotos,
} from './submissionRules';

export type SubmissionProgress =
  | { kind: 'sending' }
  | { kind: 'failed'; text: string }
  /** `next` is the batch's next open order, if any. */
  | { kind: 'done'; next?: BatchedQuest };

const { getSubmission, getSubmissions, inHistorySubmission } = selectors.SubmissionSelector;
const { SubmissionActions, CommsActions } = actions;

async function checkinData(
  quest: Quest,
  { userId, userTypeId }: Session,
  now: number,
): Promise<CheckinData | undefined> {
  const startTask = await getTaskStart(userId, quest);
  const record = await getCheckin();
  if (!startTask || !record.store) return undefined;
  const checkinId = await getCheckinId(record, userTypeId);
  await storage.set(k.storageKeys.CHECKIN_ID, JSON.stringify(checkinId));
  return { startTask, endTask: now, checkinId };
}

/** Whether the server's copy, which came from this phone, is the submission of the open task. */
async function isOfThisTask(
  { quest, schema }: SubmissionParams,
  record: SubmissionRecord,
  copy: SubmissionRecord,
): Promise<boolean> {
  const isSame = () => submissionComparison(schema, record, copy);
  if (isRepeatable(quest)) return isSame();
  if (questIsPickingAndDeliveryLayout(quest)) return true;
  // A visit is offered again under its old id, and the copy is then of the last one.
  const { data } = await getQuestById({ questId: quest.id });
  return data ? SUBMITTED_STATUS.includes(data.status) : isSame();
}

/** Any earlier attempt may have succeeded with only its response lost. */
async function acceptedAttempt(
  params: SubmissionParams,
  record: SubmissionRecord,
  attempts: Attempt[],
  copy: SubmissionPayload | null,
): Promise<Attempt | undefined> {
  const attempt = findAccepted(attempts, params.quest, copy);
  return copy && attempt && (await isOfThisTask(params, record, copy)) ? attempt : undefined;
}

/** Other tasks than orders need no reservation, so two workers can fill in the same one. */
async function isTakenByOther(quest: Quest, userId: string): Promise<boolean> {
  if (questIsPickingAndDeliveryLayout(quest)) return false;
  const { data } = await getQuestById({ questId: quest.id });
  if (!data?.reservation?.userId || data.status === QUEST_STATUS.OPEN) return false;
  return !isReservedBy(data, userId);
}

/** Repeats a failed request once by itself. Resolves to an error text if both got lost. */
async function reportReadyForDelivery(quest: Quest, schema: FormSchema, record: SubmissionRecord) {
  const data = splitFlowData(schema, record);
  const send = () => updateQuestInProgressStatus(quest, 'READY_FOR_DELIVERY', schema, data);
  const first = await send();
  return textIfLost(first.error ? await send() : first);
}

/** Updates local state after a successful submission. Returns the batch's next order. */
function closeTask(params: SubmissionParams, session: Session, time: number) {
  const { quest } = params;
  const batchedQuests = readWorkingOrders(params.batchedQuests ?? []);
  const records = getSubmissions(store.getState());
  const { dispatch } = store;
  clearKeptPages(quest.id);
  // A cancelled order must not look submitted: the same worker may take it again.
  if (!isCancelled(quest)) {
    markAsSubmitted(quest, time);
    if (isFirstHandover(quest, records[quest.id])) {
      sendNPSNotification(quest, `${session.name} ${session.lastname1}`);
    }
    if (quest.type === QUEST_TYPES.BELLVO_SHOPPER) {
      dispatch(SubmissionActions.setLocalState(SUBMISSION_STEP.DELIVERED, quest.id));
    } else {
      dispatch(SubmissionActions.setLocalState(SUBMISSION_STEP.SUBMITTED, quest.id));
      dispatch(CommsActions.removeMessagesByQuest(quest.id));
    }
    dispatch(SubmissionActions.addHistorySubmission(quest.id));
  }
  void updateUserStatus(quest);
  void session.updateUserData();
  if (batchedQuests.length > 1) return nextOpenOrder(batchedQuests, records, quest.id);
  dispatch(SubmissionActions.setCurrentStep('', quest.id));
  return undefined;
}

/** Submits the task on mount and on every retry. */
export function useSubmission(params: SubmissionParams) {
  const session = useSession();
  const [progress, setProgress] = useState<SubmissionProgress>({ kind: 'sending' });
  const latest = useLatest({ params, session });
  /** Requests that succeeded are not repeated when a later one fails. */
  const done = useRef({ isFinalOrderRetried: false, isStatusReported: false, isSent: false });
  /** The attempts that got no success response, also before a restart. */
  const attempts = useRef<Attempt[]>(undefined);
  const acceptedAt = useRef<number>(undefined);

  const send = useCallback(async (): Promise<SubmissionProgress> => {
    const { params: current, session: worker } = latest.current;
    const { quest, schema } = current;
    const state = store.getState();
    const stored = getSubmission(state, quest.id);
    const fail = (text: string): SubmissionProgress => ({ kind: 'failed', text });
    if (!stored) return fail(strings.incorrectForm);
    const record = withoutUnsentPhotos(stored);
    if (isDuplicateSubmission(quest, inHistorySubmission(state, quest.id))) {
      return fail(strings.you_have_already_submitted_this_task_previously);
    }

    const close = async (time: number): Promise<SubmissionProgress> => {
      acceptedAt.current = time;
      const failure = await current.onSubmitted?.();
      if (failure) return fail(failure);
      done.current.isSent = true;
      const next = closeTask(current, worker, time);
      void removeTaskStart(worker.userId, quest.id);
      // Not before the closed task is on disk, or a crash in between would submit it again.
      void persistor.saved().then(() => removeAttempts(worker.userId, quest.id));
      return { kind: 'done', next };
    };
    if (acceptedAt.current) return close(acceptedAt.current);
    const lostFinalOrder = isCancelled(quest) ? undefined : await resendFinalOrder(quest);
    // A retailer's service that is down must not keep the worker here.
    if (lostFinalOrder && !done.current.isFinalOrderRetried) {
      done.current.isFinalOrderRetried = true;
      return fail(lostFinalOrder);
    }
    attempts.current ??= await readAttempts(worker.userId, quest.id);
    if (attempts.current.length > 0) {
      const { data } = await getLastSubmission(quest);
      const accepted = await acceptedAttempt(current, record, attempts.current, data);
      if (accepted) return close(accepted.time);
    }

    const isCorrection = isSoftReject(quest.countSoftReject);
    const isForCourier = isSplitPicking(quest) && !isCorrection && !isCancelled(quest);
    const reportStatus = isForCourier
      ? () => reportReadyForDelivery(quest, schema, record)
      : current.reportStatus;
    if (reportStatus && !done.current.isStatusReported) {
      const failure = await reportStatus();
      if (failure !== undefined) return fail(failure);
      done.current.isStatusReported = true;
    }
    const now = Date.now();
    const checkin = await checkinData(quest, worker, now).catch(() => undefined);
    const submission = buildPayload(record, quest, worker, now, checkin);
    if (isCorrection) {
      const { data, error, traceId } = await getLastSubmission(quest);
      if (error) errorTrack(new Error('get-submission-cache'), { error, submission, traceId });
      // The first look-up may have failed.
      const accepted = await acceptedAttempt(current, record, attempts.current, data);
      if (accepted) return close(accepted.time);
      // A soft-rejected task must be changed before it is resubmitted.
      if (data && submissionComparison(schema, submission, data)) {
        return fail(strings.please_correct_submission);
      }
    }
    const { type, countSoftReject } = submission;
    const reservation = quest.reservation?.date;
    attempts.current.push({ time: now, type, countSoftReject, reservation });
    // On disk before the request leaves: the app may be killed before the response.
    await storeAttempts(worker.userId, quest.id, attempts.current);
    if (isTrainee(worker)) await storeTrainingTask(worker.userId, quest, true);
    const { error, traceId } = await postForSubmission(k.api.FORM_SUBMISSION, submission, schema);
    if (error) {
      errorTrack(new Error('quest-submission'), { error, submission, traceId });
      const standing = await standingAfter(error, quest);
      if (standing === 'submitted' && !isCancelled(quest)) return close(now);
      if (standing !== 'expected') showOver(quest, standing);
      if (isRefusal(error) && (await isTakenByOther(quest, worker.userId))) {
        return fail(strings.taskAlreadyTaken);
      }
      return fail(withTraceId(error.statusText, traceId));
    }
    return close(now);
  }, [latest]);

  const { runExclusive } = useExclusive();
  const process = useCallback(async () => {
    setProgress({ kind: 'sending' });
    let result: SubmissionProgress = done.current.isSent ? { kind: 'done' } : await send();
    if (result.kind === 'done' && isTrainee(latest.current.session)) {
      const { params: current, session: worker } = latest.current;
      const failedTrace = await completeTraining(worker.userId, current.quest);
      if (failedTrace !== undefined) {
        const text = withTraceId(strings.networkError, failedTrace);
        showAlert(strings.errorTitle, text);
        result = { kind: 'failed', text };
      }
    }
    setProgress(result);
  }, [latest, send]);

  useEffect(() => void runExclusive(process), [runExclusive, process]);
  return { progress, onPressRetry: () => void runExclusive(process) };
}
