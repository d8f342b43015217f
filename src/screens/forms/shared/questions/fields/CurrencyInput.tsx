/*
 * Edits money that is shown in units but answered in cents. One of two inputs is chosen by
 * `decimal`; both keep what was typed in `useDraftValue` and report it through `toCents`, so 12.5
 * is answered as 1250.
 */
import { Input } from '@/app-components/form/Input';
import { type AnswerInputProps } from '@/model/Form';
import { useSession } from '@/services/session';
import { toCents } from './cents';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';
import { useDraftValue } from './useDraftValue';

type Props = AnswerInputProps<number> & {
  /** Digits enter from the right, as on a cash register. Otherwise the amount is plain text. */
  decimal?: boolean;
};

/**
 * `memoInput` does not compare `decimal`, so a new value takes effect only together with a new
 * question, answer or error.
 */
export const CurrencyInput = memoInput(function CurrencyInput({ decimal = true, ...props }: Props) {
  return decimal ? <MoneyInput {...props} /> : <PlainInput {...props} />;
});

/**
 * Null becomes undefined and not 0, which keeps an unanswered question distinct from an amount of
 * zero.
 */
const amountOf = (cents: number | null) => (cents === null ? undefined : cents / 100);
/**
 * `??` lets zero through as "0"; a null answer alone gives an empty text.
 */
const toText = (cents: number | null) => String(amountOf(cents) ?? '');

/**
 * The input shifts the digits itself: a 3 typed after 0.50 arrives as 5.03 and is stored as 503.
 */
function MoneyInput({ question, answer, error, onChange }: AnswerInputProps<number>) {
  const [amount, change] = useDraftValue(answer, amountOf, onChange);
  return (
    <Input
      {...questionTexts(question)}
      currency
      value={amount}
      onChangeText={(typed) => change(typed, toCents(typed))}
      placeholder="0.00"
      error={error}
    />
  );
}

/**
 * The country settles what a separator means: "45.000" is 45 thousand in CL but 45 in MX.
 */
function PlainInput({ question, answer, error, onChange, onFocus }: AnswerInputProps<number>) {
  const { country } = useSession();
  const [text, change] = useDraftValue(answer, toText, onChange);
  return (
    <Input
      {...questionTexts(question)}
      value={text}
      onChangeText={(typed) => change(typed, toCents(typed, country))}
      onFocus={onFocus}
      keyboardType="numeric"
      placeholder="0"
      error={error}
    />
  );
}
