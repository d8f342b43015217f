import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';

/** Asks whether to close a web form and lose its answers. */
export const confirmExit = (): Promise<boolean> =>
  new Promise((resolve) =>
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
