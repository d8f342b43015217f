import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';

/** Drops tasks submitted since `time`. A task submitted earlier and sent back stays. */
export const notHandedInSince = (
  time: number,
  quests: readonly Quest[],
  records: Readonly<Record<string, SubmissionRecord | undefined>>,
) =>
  quests.filter((quest) => {
    const members = quest.batchedQuests?.length ? quest.batchedQuests : [quest];
    return members.some(({ id }) => (records[id]?.submissionTimestamp ?? 0) < time);
  });
