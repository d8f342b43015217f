import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { withTraceId } from '@/services/format/formatters';

/** An alert that only its "OK" closes, so that `onPress` cannot be skipped. */
export const showBlockingAlert = (title: string, message: string, onPress?: () => void) =>
  showAlert(title, message, [{ text: strings.ok, onPress }], { cancelable: false });

export const alertServerError = (traceId: string) =>
  showAlert('', withTraceId(strings.networkServerError, traceId));
