import { TASK_STATUS } from '@/model/cardStatus';
import { type ApiError } from '@/services/api/clients';
import { isBellvo } from './cards';

/** How the UI should handle a failed task action. */
export type Refusal =
  /** Show the reason on the card until the list reloads. */
  | { kind: 'card'; status: string }
  | { kind: 'inProgressLimit' }
  | { kind: 'alreadyInProgress' }
  /** The batch's orders have changed: reload the list. */
  | { kind: 'batchGone' }
  /** No response, so the action may or may not have gone through. */
  | { kind: 'unanswered' }
  | { kind: 'failed' };

/** The proxy got no response from the service. */
const GATEWAY_ERRORS = [502, 504];

/** The request may or may not have been carried out. */
export const isUnanswered = (error: ApiError): boolean =>
  error.raw.type !== 'response' || GATEWAY_ERRORS.includes(error.statusCode);

export function refusalOf(error: ApiError, brandId?: string | number | null): Refusal {
  if (isUnanswered(error)) return { kind: 'unanswered' };
  // `errors` is a string for this error and an object for all others.
  const errors: unknown = error.raw.response?.errors;
  if (errors === 'batch_id_mismatch') return { kind: 'batchGone' };
  switch (error.status) {
    case 'RESERVE_LIMIT_REACHED':
      return {
        kind: 'card',
        status: isBellvo(brandId) ? TASK_STATUS.limitBellvo : TASK_STATUS.limit,
      };
    case 'QUEST_ALREADY_RESERVED':
      return { kind: 'card', status: TASK_STATUS.justReservedByOther };
    case 'IN_PROGRESS_LIMIT_REACHED':
      return { kind: 'inProgressLimit' };
    case 'QUEST_ALREADY_IN_PROGRESS':
      return { kind: 'alreadyInProgress' };
    default:
      return { kind: 'failed' };
  }
}
