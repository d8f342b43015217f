import { useState } from 'react';
import { Dropdown } from '@/app-components/form/Dropdown';
import { Input } from '@/app-components/form/Input';
import { type AnswerInputProps } from '@/model/Form';
import { answerForOption, resolveOtherOption } from './choiceRules';
import { dropdownProps } from './DropDownInput';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

/** A choice whose last option opens a text of the worker's own. */
export const DropDownInputText = memoInput(function DropDownInputText(
  props: AnswerInputProps<string>,
) {
  const { question, answer, error, onChange } = props;
  const { question_options: options, title } = question;
  const hideOther = Boolean(question.hideOther);
  const { shown, isTyped } = resolveOtherOption(options, answer, hideOther);
  // Whoever types "Panela" passes the option "Pan": the text must not vanish under the finger.
  const [isTyping, setTyping] = useState(false);
  const isTextShown = isTyped || (isTyping && answer != null);
  return (
    <>
      <Dropdown
        {...questionTexts(question)}
        {...dropdownProps(question)}
        dropdownValue={isTextShown ? options?.at(-1)?.value : shown}
        placeholder={`Selecciona ${title ?? ''}`}
        error={isTextShown ? '' : error}
        onSelect={({ payload }) => onChange(answerForOption(options, payload.value, hideOther))}
      />
      {isTextShown ? (
        <Input
          isDark
          value={answer ?? ''}
          onChangeText={onChange}
          onFocus={() => setTyping(true)}
          onBlur={() => setTyping(false)}
          placeholder={`Describe ${title ?? ''}`}
          error={error}
        />
      ) : null}
    </>
  );
});
