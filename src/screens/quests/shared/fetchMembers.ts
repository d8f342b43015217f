import { type Quest } from '@/model/Quest';
import { getQuestById } from '@/services/api/graphqlApi';
import { addMembers, missingMembers } from './batches';

/** Completes the list with the batch members that it refers to. Failed lookups are skipped. */
export async function withMissingMembers(quests: readonly Quest[], userId: string) {
  const responses = await Promise.all(
    missingMembers(quests).map((questId) => getQuestById({ questId })),
  );
  const members = responses.flatMap(({ data }) => (data ? [data] : []));
  return addMembers(quests, members, userId);
}
