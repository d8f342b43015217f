/*
 * Edits a plain number. `useDraftValue` keeps the typed text, so "1." stays visible while the
 * answer is 1, and `parseNumberAnswer` reads it by the session's country.
 */
import { Input } from '@/app-components/form/Input';
import { type AnswerInputProps } from '@/model/Form';
import { useSession } from '@/services/session';
import { memoInput } from './memoInput';
import { parseNumberAnswer } from './parseNumberInput';
import { questionTexts } from './questionTexts';
import { useDraftValue } from './useDraftValue';

/**
 * Zero must show as "0", hence the test for null.
 */
const toText = (answer: number | null) => (answer === null ? '' : String(answer));

export const NumberInput = memoInput(function NumberInput(props: AnswerInputProps<number>) {
  const { country } = useSession();
  // Text without a number, such as "abc", stays visible while the answer becomes null.
  const [text, change] = useDraftValue(props.answer, toText, props.onChange);
  return (
    <Input
      {...questionTexts(props.question)}
      value={text}
      onChangeText={(typed) => change(typed, parseNumberAnswer(typed, country))}
      onFocus={props.onFocus}
      keyboardType="numeric"
      placeholder="0"
      error={props.error}
    />
  );
});
