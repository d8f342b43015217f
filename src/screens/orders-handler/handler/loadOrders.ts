import { getQuestsByUser } from '@/services/api/graphqlApi';
import { type OrdersHandlerContext } from './context';

const RETRY_MS = 10_000;

/**
 * Reloads the list after an order is accepted, retrying until it succeeds so that a network error
 * cannot hide the order. Returns false if another load, such as a manual refresh, succeeded first, or
 * if the list is no longer needed.
 */
export async function loadOrders(
  { list, schedule, session }: OrdersHandlerContext,
  isNeeded = () => true,
): Promise<boolean> {
  await list.fetchQuests(true);
  while (list.hasFailed()) {
    await new Promise<void>((resolve) => schedule(RETRY_MS, resolve));
    if (!isNeeded() || !list.hasFailed()) return false;
    // `fetchQuests` alerts on every failure, so probe silently first.
    const { error } = await getQuestsByUser({ userId: session().userId });
    if (!error && isNeeded()) await list.fetchQuests(true);
  }
  return true;
}
