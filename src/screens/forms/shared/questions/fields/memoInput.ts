import { type ComponentType, memo } from 'react';
import { type FormQuestion } from '@/model/Form';

type Drawn = { question: FormQuestion; answer?: unknown; error?: string };

/** An input looks different only for its question, answer or error; its handlers stay good. */
export const memoInput = <Props extends Drawn>(Input: ComponentType<Props>) =>
  memo(
    Input,
    (before, now) =>
      before.question === now.question &&
      before.answer === now.answer &&
      before.error === now.error,
  );
