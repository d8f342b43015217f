import { strings } from '@/locales';
import { type Answer, type Answers, type FormQuestion, type FormSchema } from '@/model/Form';
import { type BatchedQuest } from '@/model/routeParams/task';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTrack, getAnswersForAnalytics } from '@/utils';
import { Questions } from './shared/questions/Questions';
import { usePagination } from './usePagination';

type Props = {
  pages: FormQuestion[][];
  schema: FormSchema;
  /** The first order of the batch. */
  quest: BatchedQuest;
  batchedQuests: BatchedQuest[];
  onNext: () => void;
};

const { setHeaderAnswer, setHeaderQuestionAnswer } = actions.SubmissionActions;

/** The header questions, answered once for the whole batch. */
export function HeaderQuestionLoop({ pages, schema, quest, batchedQuests, onNext }: Props) {
  const { pageIndex, isDoubleTap, nextPage } = usePagination();
  const { userId } = useSession();
  const dispatch = useAppDispatch();
  const answers = useAppSelector(
    (state) => selectors.SubmissionSelector.getSubmission(state, quest.id)?.headerAnswers,
  );
  const isLast = pageIndex === pages.length - 1;

  const onSubmit = (pageAnswers: Answers) => {
    if (isDoubleTap()) return;
    for (const { id } of batchedQuests) dispatch(setHeaderAnswer(pageAnswers, id));
    if (!isLast) return nextPage();
    onNext();
    const properties = getAnswersForAnalytics(pageAnswers, schema.header_questions ?? []);
    analyticsTrack('start_task_instructions', { ...properties, questId: quest.id });
  };
  const onSave = (questionId: number, answer: Answer) => {
    for (const { id } of batchedQuests) dispatch(setHeaderQuestionAnswer(questionId, answer, id));
  };

  return (
    <Questions
      key={pageIndex}
      section="headerAnswers"
      userId={userId}
      questId={quest.id}
      quest={quest}
      questions={pages[pageIndex] ?? []}
      answers={answers}
      buttonTitle={isLast ? strings.beginTask : strings.nextScreen}
      onSubmit={onSubmit}
      onSave={onSave}
    />
  );
}
