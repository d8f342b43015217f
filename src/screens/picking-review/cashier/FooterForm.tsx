/*
 * Connects a question form to one order's record in the store: the stored footer answers go in,
 * and saved or edited ones are dispatched back under the quest's id.
 */
import { type Answers } from '@/model/Form';
import { Questions, type QuestionsProps } from '@/screens/forms/shared/questions/Questions';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { readRecord } from '@/store/readRecord';
import { actions, selectors } from '@/store/storeIndex';

const { getSubmission } = selectors.SubmissionSelector;
const { setFooterAnswer, setFooterQuestionAnswer } = actions.SubmissionActions;

type Props = QuestionsProps & {
  questId: string;
  /** Stores each answer as it is entered. Otherwise only uploaded photos are stored. */
  savesDrafts?: boolean;
};

/** Some of an order's footer questions, with the answers in its record. */
export function FooterForm({ savesDrafts, ...props }: Props) {
  const { questId, questions } = props;
  const { userId } = useSession();
  const dispatch = useAppDispatch();
  const answers = useAppSelector((state) => getSubmission(state, questId)?.footerAnswers);

  // Reads the record anew for each question, because an earlier dispatch in the loop may have
  // changed it. If a and b are both cleared from {a, b, c}, the first pass sends {b, c} and the
  // second sends {c}. A single read before the loop would bring a back.
  function saveChanges(entered: Answers) {
    for (const { id } of questions) {
      const { [id]: stored, ...others } = readRecord(questId)?.footerAnswers ?? {};
      const answer = entered[id];
      // Values are compared by identity, so an untouched question causes no dispatch.
      if (answer === stored) continue;
      if (answer === undefined) dispatch(setFooterAnswer(others, questId));
      else dispatch(setFooterQuestionAnswer(id, answer, questId));
    }
  }

  return (
    <Questions
      {...props}
      section="footerAnswers"
      userId={userId}
      answers={answers}
      onSave={(id, answer) => dispatch(setFooterQuestionAnswer(id, answer, questId))}
      onChangeAnswers={savesDrafts ? saveChanges : undefined}
    />
  );
}
