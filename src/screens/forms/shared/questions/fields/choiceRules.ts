import { type QuestionOption } from '@/model/Form';

type Options = QuestionOption[] | null | undefined;

/** The ids are in the order of the options, since conditions compare the whole list, as in '1,3'. */
export function toggleOption(
  options: Options,
  answer: string[] | null | undefined,
  id: string,
): string[] | null {
  const isTicked = (each: string) => (each === id) !== (answer?.includes(each) ?? false);
  const ticked = (options ?? []).map((option) => option.id).filter(isTicked);
  return ticked.length > 0 ? ticked : null;
}

/** The last option stands for "other". An answer that matches no option is its free text. */
export function resolveOtherOption(
  options: Options,
  answer: string | null | undefined,
  hideOther: boolean,
) {
  const last = options?.at(-1);
  const found = options?.find(({ value }) => value === answer);
  const isListed = answer == null || (found !== undefined && found !== last);
  // With the text input hidden, an empty string means nothing is selected.
  if (isListed || (hideOther && answer === '')) {
    return { shown: found?.value ?? '', isTyped: false };
  }
  return { shown: last?.value ?? '', isTyped: !hideOther };
}

/** Choosing "other" starts with an empty string. */
export function answerForOption(options: Options, value: string, hideOther: boolean): string {
  return !hideOther && value === options?.at(-1)?.value ? '' : value;
}
