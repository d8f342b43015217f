/*
 * Renders a multiple-choice question as checkboxes. A press goes through `toggleOption`, which
 * returns the complete next list of ticked ids, or null once nothing is ticked.
 */
import { Checkbox } from '@/app-components/form/Checkbox';
import { type AnswerInputProps } from '@/model/Form';
import { toggleOption } from './choiceRules';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

export const CheckBoxInput = memoInput(function CheckBoxInput(props: AnswerInputProps<string[]>) {
  const { question, answer, error, onChange, onFocus } = props;
  // The tick is tested before the error, so ticked options stay ticked while an error shows.
  const items = question.question_options?.map((option) => ({
    ...option,
    status: answer?.includes(option.id) ? 'checked' : error ? 'error' : '',
  }));
  return (
    <Checkbox
      {...questionTexts(question)}
      checkItems={items}
      error={error}
      onCheckButtonPress={({ payload }) => {
        // With an error showing, `onFocus` runs before the new answer is reported.
        if (error) onFocus?.();
        onChange(toggleOption(question.question_options, answer, payload.id));
      }}
    />
  );
});
