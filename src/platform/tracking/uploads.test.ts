import axios from 'axios';
import { type Fix } from '@/platform/location/location.types';
import { changeAccount } from './accounts';
import { enqueue, upload } from './uploads';

const trackWorker = (worker: string) =>
  changeAccount({ url: '/positions', token: `${worker} at`, worker });

/** Queues one position for `first`, then one for Ana. */
async function queuePositions(first: string) {
  for (const [place, worker] of [first, 'Ana'].entries()) {
    trackWorker(worker);
    const fix = { coords: { latitude: place + 1 }, mock: false } as Fix;
    await enqueue({ worker, position: { ...fix, extras: {} } });
  }
}

const post = jest.spyOn(axios, 'post').mockResolvedValue({ status: 200, data: '' });
/** Drain the queue, or its retry timer would outlive the test. */
afterEach(() => upload(() => {}));

const sent = () =>
  post.mock.calls.map(([, body, options]) => {
    const { coords } = (body as { location: Fix }).location;
    return `${String(options?.headers?.Authorization)} ${coords.latitude}`;
  });

test.each([
  [
    'that is permanently rejected does not block the queue',
    'Ana',
    400,
    ['Bearer Ana at 1', 'Bearer Ana at 2'],
  ],
  ['rejected for an expired token stays queued', 'Ana', 401, ['Bearer Ana at 1']],
  ['of a logged-out worker uses their token', 'Leo', 200, ['Bearer Leo at 1', 'Bearer Ana at 2']],
  [
    'of a logged-out worker is dropped on a 401',
    'Leo',
    401,
    ['Bearer Leo at 1', 'Bearer Ana at 2'],
  ],
  ['stays queued after a server error', 'Leo', 503, ['Bearer Leo at 1']],
])('a position %s', async (_, first, status, expected) => {
  await queuePositions(first);
  post.mockClear().mockResolvedValueOnce({ status, data: '' });
  await upload(() => {});
  expect(sent()).toEqual(expected);
});
