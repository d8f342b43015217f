import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';

let answer: Promise<boolean> | undefined;

const ask = () =>
  new Promise<boolean>((resolve) =>
    showAlert(
      strings.exitTaskTitle,
      strings.exitTaskMessage,
      [
        { text: strings.yes, style: 'destructive', onPress: () => resolve(true) },
        { text: strings.no, onPress: () => resolve(false) },
      ],
      { cancelable: false },
    ),
  );

/**
 * Asks whether to close a web form and lose its answers. A link that is followed while the question
 * is open shares its answer.
 */
export function confirmExit(): Promise<boolean> {
  answer ??= ask().finally(() => {
    answer = undefined;
  });
  return answer;
}
