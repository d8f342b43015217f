/*
 * Shows the pages that useFormStart provides, passes its onPagesDone to the question loop as
 * onNext, and leaves an empty view when there is nothing to ask.
 */
import { View } from 'react-native';
import { HeaderQuestionLoop } from './HeaderQuestionLoop';
import { type FormStart, useFormStart } from './useFormStart';

/** Renders the task's header questions, if it has any. */
export function FormHeader(start: FormStart) {
  const { pages, onPagesDone } = useFormStart(start);
  if (pages.length === 0) return <View />;
  return (
    <HeaderQuestionLoop
      pages={pages}
      schema={start.schemas[start.quest.index] ?? {}}
      quest={start.quest}
      batchedQuests={start.batchedQuests}
      onNext={onPagesDone}
    />
  );
}
