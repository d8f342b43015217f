/*
 * Shows a single-choice question as a dropdown. The answer is the id of an option, while the
 * picker displays its value, so the option is looked up on each render.
 */
import { Dropdown } from '@/app-components/form/Dropdown';
import { type AnswerInputProps, type FormQuestion } from '@/model/Form';
import { k } from '@/services/config';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

/** The picker's button labels are the same in every locale. */
export const dropdownProps = ({ question_options: options }: FormQuestion) => ({
  selectOptions: options,
  withSearchBar: (options?.length ?? 0) > k.searchBarTriggerLength,
  leftButtonText: 'Cancelar',
  rightButtonText: 'Ok',
});

export const DropDownInput = memoInput(function DropDownInput(props: AnswerInputProps<string>) {
  const { question, answer, error, onChange } = props;
  // An answer that matches no option shows as nothing chosen. Confirming the picker without a
  // choice reports null, since `||` also replaces an empty id.
  const chosen = question.question_options?.find(({ id }) => id === answer);
  return (
    <Dropdown
      {...questionTexts(question)}
      {...dropdownProps(question)}
      dropdownValue={chosen?.value ?? ''}
      error={error}
      onSelect={({ payload }) => onChange(payload.id || null)}
    />
  );
});
