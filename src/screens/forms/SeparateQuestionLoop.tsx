import { type Answers, type FormQuestion, type FormSchema } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { actions, selectors } from '@/store/storeIndex';
import { Questions } from './shared/questions/Questions';

type Props = { schema: FormSchema; quest: Quest; onNext: () => void };

const { setSeparateAnswer, setSeparateQuestionAnswer } = actions.SubmissionActions;
const none: FormQuestion[] = [];

export function SeparateQuestionLoop({ schema, quest, onNext }: Props) {
  const { userId } = useSession();
  const dispatch = useAppDispatch();
  const answers = useAppSelector(
    (state) => selectors.SubmissionSelector.getCurrentSubmission(state)?.separateAnswers,
  );
  const onSubmit = (accepted: Answers) => {
    dispatch(setSeparateAnswer(accepted));
    onNext();
  };
  return (
    <Questions
      userId={userId}
      questId={quest.id}
      quest={quest}
      questions={schema.questions ?? none}
      answers={answers}
      // The same word in every language.
      buttonTitle="FINALIZAR"
      isTaskPage
      onSubmit={onSubmit}
      // A photo may arrive when the worker is at another task.
      onSave={(questionId, answer) =>
        dispatch(setSeparateQuestionAnswer(questionId, answer, quest.id))
      }
    />
  );
}
