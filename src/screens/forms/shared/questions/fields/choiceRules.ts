import { type QuestionOption } from '@/model/Form';

type Options = QuestionOption[] | null | undefined;

/** In the order in which they were ticked. */
export function toggleOption(answer: string[] | null | undefined, id: string): string[] | null {
  const ticked = answer ?? [];
  if (!ticked.includes(id)) return [...ticked, id];
  const left = ticked.filter((each) => each !== id);
  return left.length > 0 ? left : null;
}

/**
 * The last option of a choice with a free text stands for "other". Any text that is no option was
 * typed, and so belongs to it.
 */
export function resolveOtherOption(
  options: Options,
  answer: string | null | undefined,
  hideOther: boolean,
) {
  const last = options?.at(-1);
  const found = options?.find(({ value }) => value === answer);
  const isListed = answer == null || (found !== undefined && found !== last);
  // Without a place to type in, an empty text is no choice at all.
  if (isListed || (hideOther && answer === '')) {
    return { shown: found?.value ?? '', isTyped: false };
  }
  return { shown: last?.value ?? '', isTyped: !hideOther };
}

/** Choosing "other" opens an empty text. */
export function answerForOption(options: Options, value: string, hideOther: boolean): string {
  return !hideOther && value === options?.at(-1)?.value ? '' : value;
}
