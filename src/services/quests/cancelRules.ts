import { type FormattedQuest } from '@/model/FormattedQuest';
import { INVALID_CANCEL_STATUS, type Quest, QUEST_STATUS } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { isAtDoor, isPastDoor } from '@/services/batch/workLeft';
import { readRecord } from '@/store/readRecord';

/** An order that is at the drop-off or being returned can no longer be cancelled. */
export function getCancelEnabledByStatus(_card: FormattedQuest | null, quest: Quest): boolean {
  const allowed = quest.meta?.brand?.cancelEnabled;
  if (allowed !== undefined && !allowed) return false;
  const record = readRecord(quest.id);
  return (
    !INVALID_CANCEL_STATUS.includes(quest.inProgressStatus ?? '') &&
    !isAtDoor(quest, record) &&
    !isPastDoor(quest, record)
  );
}

/** Opening a task's form creates its record, and can leave its status at RESERVED. */
export const isBegun = (
  quest: Quest,
  records: Readonly<Record<string, SubmissionRecord | undefined>>,
): boolean =>
  [quest, ...(quest.batchedQuests ?? [])].some(
    ({ id, status }) => status === QUEST_STATUS.IN_PROGRESS || id in records,
  );
