import { type FormattedQuest } from '@/model/FormattedQuest';
import { INVALID_CANCEL_STATUS, type Quest } from '@/model/Quest';

/** An order that is at the drop-off or being returned can no longer be cancelled. */
export function getCancelEnabledByStatus(_card: FormattedQuest | null, quest: Quest): boolean {
  const allowed = quest.meta?.brand?.cancelEnabled;
  if (allowed !== undefined && !allowed) return false;
  return !INVALID_CANCEL_STATUS.includes(quest.inProgressStatus ?? '');
}
