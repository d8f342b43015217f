/*
 * Shows the footer questions of a task page by page, saves the answers under the id of its quest
 * and calls onNext after the last page. The record is read once on mount, and the pages are
 * derived from that reading, so answers saved along the way cannot change which pages follow.
 * Without pages, onNext runs with no input from the worker.
 */
import { useEffect, useRef, useState } from 'react';
import { strings } from '@/locales';
import { type Answers } from '@/model/Form';
import { type TaskPageParams } from '@/model/routeParams/task';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTrack, getAnswersForAnalytics, isShopperTaskType } from '@/utils';
import { footerPages, footerQuestions, isFooterResumed } from './footerRules';
import { Questions } from './shared/questions/Questions';
import { usePagination } from './usePagination';

type Props = Pick<TaskPageParams, 'schema' | 'quest' | 'splittedFlow'> & {
  /** Called after the last page is submitted. The button stays busy until it resolves. */
  onNext: () => Promise<void>;
};

const { setFooterAnswer, setFooterQuestionAnswer } = actions.SubmissionActions;

export function FooterQuestionLoop({ schema, quest, splittedFlow, onNext }: Props) {
  const { pageIndex, isDoubleTap, nextPage } = usePagination();
  const [opened] = useState(() => readRecord(quest.id));
  const [pages] = useState(() => footerPages(schema, quest, opened, splittedFlow));
  const [isResumed] = useState(() => isFooterResumed(schema, quest, opened));
  const { userId } = useSession();
  const dispatch = useAppDispatch();
  const answers = useAppSelector(
    (state) => selectors.SubmissionSelector.getSubmission(state, quest.id)?.footerAnswers,
  );

  // The effect runs again if onNext is a new function at the next render; the flag still keeps an
  // empty footer from finishing twice.
  const hasSkipped = useRef(false);
  useEffect(() => {
    if (pages.length > 0 || hasSkipped.current) return;
    hasSkipped.current = true;
    void onNext();
  }, [onNext, pages]);
  // Stands after the hooks, which must run in the same order at every render.
  if (pages.length === 0) return null;

  const isLast = pageIndex === pages.length - 1;
  const onSubmit = async (pageAnswers: Answers) => {
    if (isDoubleTap()) return;
    dispatch(setFooterAnswer(pageAnswers, quest.id));
    if (!isLast) return nextPage();
    // If this rejects, the event below is not tracked.
    await onNext();
    if (!isShopperTaskType(quest.type)) return;
    const questions = footerQuestions(schema, quest, opened, splittedFlow);
    const properties = getAnswersForAnalytics(pageAnswers, questions);
    analyticsTrack('finish_order', { ...properties, questId: quest.id });
  };

  // The key mounts the questions anew for each page, so no input state carries over from the page
  // before.
  return (
    <Questions
      key={pageIndex}
      userId={userId}
      questId={quest.id}
      quest={quest}
      questType={quest.type}
      isFooter
      section="footerAnswers"
      keepsHiddenInputs={isResumed}
      questions={pages[pageIndex] ?? []}
      answers={answers}
      buttonTitle={isLast ? strings.endTask : strings.nextScreen}
      onSubmit={onSubmit}
      onSave={(questionId, answer) =>
        dispatch(setFooterQuestionAnswer(questionId, answer, quest.id))
      }
    />
  );
}
