/*
 * Runs the end of a failed delivery attempt for its evidence screen. `onSubmit` parks the answers
 * and their page in state, which opens the confirmation; `onConfirm` takes them out and reports a
 * retry or, after the last attempt, a return to the store. Once the report is accepted, the draft
 * ends, the record is updated and the screen gives way to the summary. A refused report stops
 * before all of that, so the same evidence can be sent again.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { type Answers } from '@/model/Form';
import { DELIVERY_STATUS } from '@/model/Quest';
import { SUBMISSION_FLAGS, SUBMISSION_STEP } from '@/model/Submission';
import { endDraft } from '@/screens/forms/shared/questions/keptPages';
import { type Page } from '@/screens/forms/shared/questions/page';
import { useDrawerButton } from '@/screens/picking-review/shared/useDrawerButton';
import { useUpdateQuestStatus } from '@/services/hooks/requestHooks';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { depthOf } from '@/services/navigation/taskStack';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { SubmissionSelector } from '@/store/selectors/submission';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies } from '@/utils';
import {
  countAttempt,
  createFormDataPayload,
  createRetryingPayload,
} from '../shared/deliveryHelpers';
import { showFailureAlert } from '../shared/failureAlert';
import { useAttemptsPerDay } from '../shared/useAttemptsPerDay';
import { leaveInView, markAsReturning, problemParamsOf, useProblemForm } from './failedDelivery';
import { attemptsLeftAfter } from './problemRules';

const SOURCE = 'UPLOAD_REATTEMPT_SCREEN';
const { DELIVERY_SUMMARY } = SUBMISSION_STEP;

type Evidence = { answers: Answers; page: Page };

export function useAttemptEnd({
  navigation,
  route,
}: ScreenProps<'UploadEvidenceReattemptsScreen'>) {
  const params = problemParamsOf(route.params);
  const { quest } = params;
  const questId = quest.id;
  const dispatch = useAppDispatch();
  const { mutate } = useUpdateQuestStatus();
  const { isBusy, runExclusive } = useExclusive();
  const record = useAppSelector((state) => SubmissionSelector.getSubmission(state, questId));
  const { numberReattempts = 0, cancellationReason: reason = '' } = record ?? {};
  // With three attempts a day and one ended before, 3 - (1 + 1) leaves 1; with two ended before it
  // leaves 0, and this attempt is the last.
  const attemptsLeft = attemptsLeftAfter(numberReattempts, useAttemptsPerDay());
  /** Set while the confirmation is open. */
  const [evidence, setEvidence] = useState<Evidence>();

  useDrawerButton(navigation, () => {});

  // This screen must leave the stack, or the next attempt would reopen it with these photos.
  function leaveForSummary() {
    // The alert about a form that failed to load can be dismissed after the worker has moved on,
    // and must not move them again.
    if (!navigation.isFocused()) return;
    // With no summary on the stack, `navigate` would push one above this screen and keep it
    // underneath; `replace` takes its place.
    if (depthOf(navigation, DELIVERY_SUMMARY) > 0) navigation.navigate(DELIVERY_SUMMARY, params);
    else navigation.replace(DELIVERY_SUMMARY, params);
  }
  const form = useProblemForm(quest, leaveForSummary);

  async function report({ answers: entered, page }: Evidence) {
    analyticsTaxonomies(quest, 'SELECT_REATTEMPT_UPLOAD_EVIDENCE', SOURCE, {
      source: 'EVIDENCE_SCREEN',
    });
    const userId = quest.reservation?.userId ?? '';
    const counter = countAttempt(record);
    const { header_questions, footer_questions } = form ?? {};
    const [header, footer] = [header_questions ?? [], footer_questions ?? []];
    // The page also holds what was answered at the cashier.
    const answers = Object.fromEntries(
      Object.entries(entered).filter(([id]) =>
        footer.some((question) => String(question.id) === id),
      ),
    );
    // The reason was chosen on an earlier screen, so it is added here as the answer to the first
    // header question.
    const formData = createFormDataPayload([...header, ...footer], {
      ...answers,
      ...(header[0] && { [header[0].id]: reason }),
    });
    const earlier = record?.reattemptsReason ?? [];
    // The last entry goes out as the attempt being reported; the whole list goes into the record
    // once the report is accepted.
    const retryingPayload = createRetryingPayload({ userId, answers, reason }, counter, earlier);
    const isLast = attemptsLeft === 0;
    const result = await mutate({
      userId,
      questId,
      quest,
      action: isLast ? DELIVERY_STATUS.BACK_FOR_PROBLEM : DELIVERY_STATUS.RETRYING,
      additionalData: { attemptData: retryingPayload.at(-1), formData, reason },
    });
    if (result.error) return showFailureAlert(quest, result);
    endDraft(page);

    dispatch(SubmissionActions.updateReattempts({ questId, retryingPayload }));
    // A return keeps the reason in the record, where the finish event of the store evidence reads
    // it. A retry clears it, so that the next attempt starts without one.
    if (isLast) {
      markAsReturning(quest);
    } else {
      dispatch(SubmissionActions.setQuestStatusFlag(SUBMISSION_FLAGS.QUEST_REATTEMPT, questId));
      dispatch(SubmissionActions.setCancellationReason('', questId));
    }
    leaveInView(navigation, leaveForSummary);
  }

  return {
    form,
    isBusy,
    attempt: numberReattempts + 1,
    attemptsLeft,
    isConfirming: !!evidence,
    onSubmit(answers: Answers, page: Page) {
      setEvidence({ answers, page });
      analyticsTaxonomies(quest, 'SELECT_RETURN_ORDER', SOURCE);
    },
    onCancel: () => setEvidence(undefined),
    onConfirm: () =>
      void runExclusive(async () => {
        if (!evidence) return;
        const { page } = evidence;
        // Closes the dialog first; `evidence` is a constant of this render, so the report below
        // still has it.
        setEvidence(undefined);
        page.set({ isBusy: true });
        // `finally` frees the page after a failure too, or it would stay busy for the next try.
        await report(evidence).finally(() => page.set({ isBusy: false }));
      }),
  };
}
