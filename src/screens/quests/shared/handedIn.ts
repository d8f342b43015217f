import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { cancelledAt } from '@/screens/picking-review/shared/sendCancellation';

/**
 * Updates a list that was loaded before `time` with what the worker has ended since. Drops submitted
 * and cancelled tasks; a cancelled order of a batch stays on its card. A task submitted earlier and
 * sent back stays too.
 */
export const withoutEndedSince = (
  time: number,
  quests: readonly Quest[],
  records: Readonly<Record<string, SubmissionRecord | undefined>>,
): Quest[] => {
  const isCancelled = ({ id }: Quest) => (cancelledAt.get(id) ?? 0) >= time;
  const isLeft = (quest: Quest) =>
    !isCancelled(quest) && (records[quest.id]?.submissionTimestamp ?? 0) < time;
  return quests.flatMap((quest) => {
    const { batchedQuests } = quest;
    if (!batchedQuests?.length) return isLeft(quest) ? quest : [];
    if (!batchedQuests.some(isLeft)) return [];
    const members = batchedQuests.map((order) =>
      isCancelled(order) ? { ...order, status: QUEST_STATUS.CANCELLED } : order,
    );
    return { ...quest, batchedQuests: members };
  });
};
