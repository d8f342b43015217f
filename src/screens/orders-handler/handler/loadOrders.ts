import { getQuestsByUser } from '@/services/api/graphqlApi';
import { type Desk } from './desk';

const RETRY_MS = 10_000;

/**
 * Loads the list for an order that the worker has accepted. It must not stay out of sight because of
 * one bad moment, so this goes on until the list is there. Answers whether it was this load that
 * brought it, and not one that the worker has asked for meanwhile.
 */
export async function loadOrders({ list, later, session }: Desk): Promise<boolean> {
  await list.fetchQuests(true);
  while (list.hasFailed()) {
    await new Promise<void>((resolve) => later(RETRY_MS, resolve));
    if (!list.hasFailed()) return false;
    // The list tells of each failure. Asked like this, the worker hears of it once.
    const { error } = await getQuestsByUser({ userId: session().userId });
    if (!error) await list.fetchQuests(true);
  }
  return true;
}
