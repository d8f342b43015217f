/*
 * Asks whether to cancel a task and answers through `onDismiss`: with the task for yes, with
 * nothing for going back or closing the sheet.
 */
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { color } from '@/theme/color';
import { ChoiceButton, ChoiceSheet } from './ChoiceSheet';

type Props = {
  quest: Quest;
  /** Receives the task only if the worker chose to cancel it. */
  onDismiss: (cancelled?: Quest) => void;
};

export function ModalCancelTask({ quest, onDismiss }: Props) {
  // The arrow functions keep a press event from reaching `onDismiss` as its argument, where it
  // would count as a cancelled task.
  return (
    <ChoiceSheet onDismiss={() => onDismiss()}>
      <ChoiceButton
        text={strings.cancel_order}
        backgroundColor={color.negative.x700}
        onPress={() => onDismiss(quest)}
      />
      <ChoiceButton text={strings.goBack} onPress={() => onDismiss()} />
    </ChoiceSheet>
  );
}
