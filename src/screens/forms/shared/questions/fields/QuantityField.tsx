/*
 * Edits a quantity, which may have a fraction, and reports each change as a number or null.
 */
import { PickingInput } from '@/app-components/form/PickingInput';
import { type AnswerInputProps } from '@/model/Form';
import { memoInput } from './memoInput';
import { parseNumberInput } from './parseNumberInput';
import { questionTexts } from './questionTexts';

/** Shelf counts can be far higher than order quantities. */
const MAX_QUANTITY = 100_000;

/**
 * The country plays no part here: "1,255" is 1.255, whereas `NumberInput` reads it as 1255 in MX.
 * An absent quantity becomes null.
 */
export const QuantityField = memoInput(function QuantityField(props: AnswerInputProps<number>) {
  return (
    <PickingInput
      {...questionTexts(props.question)}
      value={props.answer ?? undefined}
      maxValue={MAX_QUANTITY}
      error={props.error}
      onChangeText={(quantity) => props.onChange(parseNumberInput(String(quantity ?? '')))}
    />
  );
});
