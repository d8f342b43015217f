/*
 * Runs loadOrders on fake timers with a fake list whose load fails while mockIsDown is set, to
 * count how often fetchQuests, the call that alerts, is made.
 */
import { type OrdersHandlerContext } from './context';
import { loadOrders } from './loadOrders';

let mockIsDown = true;
jest.mock('@/services/api/graphqlApi', () => ({
  getQuestsByUser: async () => (mockIsDown ? { error: {} } : { data: [] }),
}));

test('loads an accepted order after an outage, and alerts only once', async () => {
  jest.useFakeTimers();
  let hasFailed = false;
  const fetchQuests = jest.fn(async () => {
    hasFailed = mockIsDown;
  });
  const list = { fetchQuests, hasFailed: () => hasFailed };
  const schedule = (ms: number, action: () => unknown) => setTimeout(action, ms);
  const context = {
    list,
    schedule,
    session: () => ({ userId: '7' }),
  } as unknown as OrdersHandlerContext;

  const loaded = loadOrders(context);
  // The silent probes at 10 and 20 s fail, so fetchQuests stays at one call; the probe at 30 s
  // succeeds and leads to the second.
  await jest.advanceTimersByTimeAsync(25_000);
  expect(fetchQuests).toHaveBeenCalledTimes(1);
  mockIsDown = false;
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(loaded).resolves.toBe(true);
  expect(fetchQuests).toHaveBeenCalledTimes(2);
});
