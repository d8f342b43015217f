import { type Answers, type FormQuestion, type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actions, selectors } from '@/store/storeIndex';
import { Questions } from './shared/questions/Questions';

type Props = { schema: FormSchema; quest: Quest; onNext: () => void };

const { setSeparateAnswer, setSeparateQuestionAnswer } = actions.SubmissionActions;
const NO_QUESTIONS: FormQuestion[] = [];

export function SeparateQuestionLoop({ schema, quest, onNext }: Props) {
  const { userId } = useSession();
  const dispatch = useAppDispatch();
  const answers = useAppSelector(
    (state) => selectors.SubmissionSelector.getCurrentSubmission(state)?.separateAnswers,
  );
  const onSubmit = (pageAnswers: Answers) => {
    dispatch(setSeparateAnswer(pageAnswers));
    onNext();
  };
  return (
    <Questions
      userId={userId}
      questId={quest.id}
      quest={quest}
      questions={schema.questions ?? NO_QUESTIONS}
      answers={answers}
      // Not translated: the label is the same in every locale.
      buttonTitle="FINALIZAR"
      section="separateAnswers"
      onSubmit={onSubmit}
      // Pass the task id: an upload may finish after the worker has opened another task.
      onSave={(questionId, answer) =>
        dispatch(setSeparateQuestionAnswer(questionId, answer, quest.id))
      }
    />
  );
}
