/*
 * Combines a dropdown and a free-text input that share one string answer, which holds an option's
 * value and not its id. `resolveOtherOption` derives from the answer what the dropdown shows and
 * whether the text is open; `answerForOption` turns a choice into the next answer.
 */
import { useState } from 'react';
import { Dropdown } from '@/app-components/form/Dropdown';
import { Input } from '@/app-components/form/Input';
import { type AnswerInputProps } from '@/model/Form';
import { answerForOption, resolveOtherOption } from './choiceRules';
import { dropdownProps } from './DropDownInput';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

/** A dropdown whose last option ("other") opens a free-text input. */
export const DropDownInputText = memoInput(function DropDownInputText(
  props: AnswerInputProps<string>,
) {
  const { question, answer, error, onChange } = props;
  const { question_options: options, title } = question;
  // A missing flag counts as false, so the free text is offered by default.
  const hideOther = Boolean(question.hideOther);
  // With the options Pan, Leche and Otro, "Pan" shows itself, whereas "Panela" shows Otro and
  // opens the input.
  const { shown, isTyped } = resolveOtherOption(options, answer, hideOther);
  // Typing "Panela" briefly matches the option "Pan", which must not hide the input.
  const [isTyping, setTyping] = useState(false);
  // While focused, the input stays open for any answer but null. After the blur the answer alone
  // decides, so a typed "Leche" turns into that option. The error goes to whichever control is
  // being used.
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
