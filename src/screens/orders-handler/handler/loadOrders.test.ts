import { type Desk } from './desk';
import { loadOrders } from './loadOrders';

let mockIsDown = true;
jest.mock('@/services/api/graphqlApi', () => ({
  getQuestsByUser: async () => (mockIsDown ? { error: {} } : { data: [] }),
}));

test('an accepted order comes into the list after an outage, which is told once', async () => {
  jest.useFakeTimers();
  let hasFailed = false;
  const fetchQuests = jest.fn(async () => {
    hasFailed = mockIsDown;
  });
  const list = { fetchQuests, hasFailed: () => hasFailed };
  const later = (ms: number, action: () => unknown) => setTimeout(action, ms);
  const desk = { list, later, session: () => ({ userId: '7' }) } as unknown as Desk;

  const loaded = loadOrders(desk);
  await jest.advanceTimersByTimeAsync(25_000);
  expect(fetchQuests).toHaveBeenCalledTimes(1);
  mockIsDown = false;
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(loaded).resolves.toBe(true);
  expect(fetchQuests).toHaveBeenCalledTimes(2);
});
