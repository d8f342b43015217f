/*
 * Checks the analytics service against a mocked vendor client. One test tracks events before the
 * client is loaded and follows them through the queue; the other sends a task event and inspects
 * the merged properties. The client lives in module state, so the queueing test has to run before
 * anything calls `startAnalytics`.
 */
import { type Quest } from '@/model/Quest';
import { analyticsTaxonomies, analyticsTrack, startAnalytics } from '.';

const mockTrack = jest.fn();
jest.mock('@/platform/vendors/analytics', () => ({
  analytics: { start: jest.fn(), track: (...event: unknown[]) => mockTrack(...event) },
}));

test('queues events until the client loads, keeping their order and timestamps', async () => {
  // One reading for each of the two events. Reading the clock at flush time instead would break
  // the expected timestamps.
  jest.spyOn(Date, 'now').mockReturnValueOnce(1000).mockReturnValueOnce(2000);
  analyticsTrack('first', null);
  analyticsTrack('second', { source: 'MAP' });
  expect(mockTrack).not.toHaveBeenCalled();

  await startAnalytics();
  expect(mockTrack.mock.calls).toEqual([
    ['first', undefined, 1000],
    ['second', { source: 'MAP' }, 2000],
  ]);
});

test('a task event has the task properties, which the caller can extend', async () => {
  await startAnalytics();
  const quest = {
    id: '7',
    type: 'MERCHANDISING',
    status: 'OPEN',
    batching: { batched: null, batchSize: 2 },
    brand: { name: null },
  } as unknown as Quest;
  const extra = { source: 'LIST', timestamp: 1, step: 3 };
  analyticsTaxonomies(quest, 'SELECT_TASK', 'MAP', extra);
  const [name, properties] = mockTrack.mock.lastCall as [string, { timestamp: number }];
  expect(name).toBe('SELECT_TASK');
  expect(properties).toMatchObject({
    source: 'LIST',
    taskId: '7',
    orderId: '',
    clientName: '',
    brandName: null,
    batched: false,
    batchSize: 2,
    typeOfTask: 'MERCHANDISING',
    step: 3,
  });
  // The caller passed 1, so a larger value shows that the service's own clock wins.
  expect(properties.timestamp).toBeGreaterThan(1);
});
