import { type ComponentType, memo } from 'react';
import { type FormQuestion } from '@/model/Form';

type ComparedProps = { question: FormQuestion; answer?: unknown; error?: string };

/** Re-renders only when the question, answer or error changes. Handlers must be stable. */
export const memoInput = <Props extends ComparedProps>(Input: ComponentType<Props>) =>
  memo(
    Input,
    (prev, next) =>
      prev.question === next.question && prev.answer === next.answer && prev.error === next.error,
  );
