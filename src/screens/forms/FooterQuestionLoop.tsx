import { useEffect, useRef, useState } from 'react';
import { strings } from '@/locales';
import { type Answers } from '@/model/Form';
import { type TaskPageParams } from '@/model/routeParams/task';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTrack, getAnswersForAnalytics, isShopperTaskType } from '@/utils';
import { footerPages, footerQuestions } from './footerRules';
import { Questions } from './shared/questions/Questions';
import { usePagination } from './usePagination';

type Props = Pick<TaskPageParams, 'schema' | 'quest' | 'splittedFlow'> & {
  /** The last page was accepted; its button stays busy until this has ended. */
  onNext: () => Promise<void>;
};

const { setFooterAnswer, setFooterQuestionAnswer } = actions.SubmissionActions;

export function FooterQuestionLoop({ schema, quest, splittedFlow, onNext }: Props) {
  const { number, isDoubleTap, turn } = usePagination();
  const [pages] = useState(() => footerPages(schema, quest, splittedFlow));
  const { userId } = useSession();
  const dispatch = useAppDispatch();
  const answers = useAppSelector(
    (state) => selectors.SubmissionSelector.getSubmission(state, quest.id)?.footerAnswers,
  );

  const hasLeft = useRef(false);
  useEffect(() => {
    if (pages.length > 0 || hasLeft.current) return;
    hasLeft.current = true;
    void onNext();
  }, [onNext, pages]);
  if (pages.length === 0) return null;

  const isLast = number === pages.length - 1;
  const onSubmit = async (accepted: Answers) => {
    if (isDoubleTap()) return;
    dispatch(setFooterAnswer(accepted, quest.id));
    if (!isLast) return turn();
    await onNext();
    if (!isShopperTaskType(quest.type)) return;
    const asked = footerQuestions(schema, quest, splittedFlow);
    const properties = getAnswersForAnalytics(accepted, asked);
    analyticsTrack('finish_order', { ...properties, questId: quest.id });
  };

  return (
    <Questions
      key={number}
      userId={userId}
      questId={quest.id}
      quest={quest}
      questType={quest.type}
      isFooter
      isTaskPage
      questions={pages[number] ?? []}
      answers={answers}
      buttonTitle={isLast ? strings.endTask : strings.nextScreen}
      onSubmit={onSubmit}
      onSave={(questionId, answer) =>
        dispatch(setFooterQuestionAnswer(questionId, answer, quest.id))
      }
    />
  );
}
