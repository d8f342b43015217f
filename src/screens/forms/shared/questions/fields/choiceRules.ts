import { type QuestionOption } from '@/model/Form';

type Options = QuestionOption[] | null | undefined;

/** Ids stay in the order they were ticked. */
export function toggleOption(answer: string[] | null | undefined, id: string): string[] | null {
  const ticked = answer ?? [];
  if (!ticked.includes(id)) return [...ticked, id];
  const remaining = ticked.filter((each) => each !== id);
  return remaining.length > 0 ? remaining : null;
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
