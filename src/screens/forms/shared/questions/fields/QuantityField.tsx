import { PickingInput } from '@/app-components/form/PickingInput';
import { type AnswerInputProps } from '@/model/Form';
import { memoInput } from './memoInput';
import { parseNumberInput } from './parseNumberInput';
import { questionTexts } from './questionTexts';

/** Pieces counted on a shelf may be many more than an order ever has. */
const MOST = 100_000;

export const QuantityField = memoInput(function QuantityField(props: AnswerInputProps<number>) {
  return (
    <PickingInput
      {...questionTexts(props.question)}
      value={props.answer ?? 0}
      maxValue={MOST}
      error={props.error}
      onChangeText={(quantity) => props.onChange(parseNumberInput(String(quantity ?? '')))}
    />
  );
});
