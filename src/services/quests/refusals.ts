import { TASK_STATUS } from '@/model/cardStatus';
import { type ApiError } from '@/services/api/clients';
import { isBellvo } from './cards';

/** What a refused action means for the worker. */
export type Refusal =
  /** The card says why, until the list is loaded again. */
  | { kind: 'card'; status: string }
  | { kind: 'inProgressLimit' }
  | { kind: 'alreadyInProgress' }
  /** The orders of the batch have changed: only a new list tells which they are. */
  | { kind: 'batchGone' }
  /** Nobody knows whether the server has carried it out. */
  | { kind: 'unanswered' }
  | { kind: 'failed' };

/** Of a proxy that had no answer itself. */
const noAnswer = [502, 504];

export function refusalOf(error: ApiError, brandId?: string | number | null): Refusal {
  if (error.raw.type !== 'response' || noAnswer.includes(error.statusCode)) {
    return { kind: 'unanswered' };
  }
  // An object for every other refusal, but a text for this one.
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
