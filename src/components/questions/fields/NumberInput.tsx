import { Input } from '@/app-components/form/Input';
import { type AnswerInputProps } from '@/model/Form';
import { parseFloatString } from '@/services/submission/small';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';
import { useEntry } from './useEntry';

const written = (answer: number | null) => (answer === null ? '' : String(answer));

export const NumberInput = memoInput(function NumberInput(props: AnswerInputProps<number>) {
  const [text, change] = useEntry(props.answer, written, props.onChange);
  return (
    <Input
      {...questionTexts(props.question)}
      value={text}
      onChangeText={(typed) => change(typed, parseFloatString(typed))}
      onFocus={props.onFocus}
      keyboardType="numeric"
      placeholder="0"
      error={props.error}
    />
  );
});
