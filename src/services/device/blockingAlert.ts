import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';

/** An alert that only its "OK" closes, so that `onPress` cannot be skipped. */
export const showBlockingAlert = (title: string, message: string, onPress?: () => void) =>
  showAlert(title, message, [{ text: strings.ok, onPress }], { cancelable: false });
