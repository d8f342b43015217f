import { type IsLatest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { getReservationsByUser } from '@/services/api/graphqlApi';
import { requestForQuest } from '@/services/api/questActions';
import { errorTrack } from '@/utils';
import { hasSlot } from './shiftRules';

type Failure = { error: unknown; traceId?: string };

/** Reports the failure and alerts the worker. Only a failed request has a trace id. */
export function reportFailure(name: string, userId: string, { error, traceId }: Failure): void {
  errorTrack(new Error(name), { error, userId, ...(traceId && { traceId }) });
  showAlert(strings.errorOops, traceId && `TraceId: ${traceId}`);
}

export const unreadableResponse = (): Failure => ({ error: new Error('Unreadable response') });

/**
 * The worker's shifts, past ones included. Null for a stale response or a failure, which is reported
 * unless `isSilent`.
 */
export async function loadShifts(
  userId: string,
  isLatest: IsLatest,
  isSilent = false,
): Promise<Quest[] | null> {
  const result = await getReservationsByUser({ userId });
  if (!isLatest()) return null;
  if (Array.isArray(result.data)) return result.data.filter(hasSlot);
  if (isSilent) return null;
  if (result.error) reportFailure('get-reservations-by-user', userId, result);
  else reportFailure('get-reservations-by-store', userId, unreadableResponse());
  return null;
}

export const sendShiftAction = (
  action: 'RESERVE' | 'CANCEL_RESERVATION',
  shift: Quest,
  userId: string,
) => requestForQuest({ locale: strings.language, userId, action }, shift.id);
