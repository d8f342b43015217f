import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiResult } from '@/services/api/result';
import { endIfRefused } from '@/services/batch/refusals';
import { withTraceId } from '@/services/format/formatters';
import { getStringLanguage } from './deliveryHelpers';

/** On iOS an alert that opens while the loading overlay closes is dismissed with it. */
export const ALERT_DELAY_MS = 500;

/**
 * Alerts with the backend's own error, unless `text` is given, and the trace id. If the request was
 * refused because the order is over, the worker is told that instead.
 */
export async function showFailureAlert(order: Quest, result: ApiResult, text?: string) {
  const { error, traceId } = await endIfRefused(order, result);
  if (error?.isOrderOver) return;
  const code: unknown = error?.raw.response?.error;
  const reason = code && typeof code === 'string' ? getStringLanguage(code) : strings.errorMessage;
  const message = withTraceId(text ?? reason, traceId);
  setTimeout(() => showAlert(strings.errorTitle, message), ALERT_DELAY_MS);
}
