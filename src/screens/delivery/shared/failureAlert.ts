import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiResult } from '@/services/api/result';
import { withTraceId } from '@/services/format/formatters';
import { getStringLanguage } from './deliveryHelpers';

/** On iOS an alert that opens while the loading overlay closes is dismissed with it. */
export const ALERT_DELAY_MS = 500;

/** Alerts with the backend's own error, unless `text` is given, and the trace id. */
export function showFailureAlert({ error, traceId }: ApiResult, text?: string): void {
  if (error?.isOrderOver) return;
  const code: unknown = error?.raw.response?.error;
  const reason = code && typeof code === 'string' ? getStringLanguage(code) : strings.errorMessage;
  const message = withTraceId(text ?? reason, traceId);
  setTimeout(() => showAlert(strings.errorTitle, message), ALERT_DELAY_MS);
}
