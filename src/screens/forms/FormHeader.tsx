import { View } from 'react-native';
import { HeaderQuestionLoop } from './HeaderQuestionLoop';
import { type FormStart, useFormStart } from './useFormStart';

/** Shows what is asked before the work, if anything is. */
export function FormHeader(start: FormStart) {
  const { pages, onPagesDone } = useFormStart(start);
  if (pages.length === 0) return <View />;
  return (
    <HeaderQuestionLoop
      pages={pages}
      schema={start.schemas[0] ?? {}}
      quest={start.quest}
      batchedQuests={start.batchedQuests}
      onNext={onPagesDone}
    />
  );
}
