/*
 * Shows the network error alert, with the failed request's trace id.
 */
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { withTraceId } from '@/services/format/formatters';

export const alertNetworkError = (traceId: string) =>
  showAlert(withTraceId(strings.networkError, traceId));
