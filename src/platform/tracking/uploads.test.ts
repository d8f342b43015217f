import axios from 'axios';
import { type Fix } from '@/platform/location/location.types';
import { changeAccount } from './accounts';
import { keep, upload } from './uploads';

const isTracked = (worker: string) =>
  changeAccount({ url: '/positions', token: `${worker} at`, worker });

/** Whoever was here before leaves the first position waiting; the second is Ana's. */
async function walk(first: string) {
  for (const [place, worker] of [first, 'Ana'].entries()) {
    isTracked(worker);
    const fix = { coords: { latitude: place + 1 }, mock: false } as Fix;
    await keep({ worker, position: { ...fix, extras: {} } });
  }
}

const post = jest.spyOn(axios, 'post').mockResolvedValue({ status: 200, data: '' });
/** What still waits goes out, or it would be tried again for as long as the tests run. */
afterEach(() => upload(() => {}));

const sent = () =>
  post.mock.calls.map(([, body, options]) => {
    const { coords } = (body as { location: Fix }).location;
    return `${String(options?.headers?.Authorization)} ${coords.latitude}`;
  });

test.each([
  [
    'that will never be taken holds up no other',
    'Ana',
    400,
    ['Bearer Ana at 1', 'Bearer Ana at 2'],
  ],
  ['that a new token can save keeps its place', 'Ana', 401, ['Bearer Ana at 1']],
  ['of a worker who left goes out as theirs', 'Leo', 200, ['Bearer Leo at 1', 'Bearer Ana at 2']],
  ['that nobody is left to save is given up', 'Leo', 401, ['Bearer Leo at 1', 'Bearer Ana at 2']],
  ['that met a failure waits, whoever it is of', 'Leo', 503, ['Bearer Leo at 1']],
])('a position %s', async (_, first, status, expected) => {
  await walk(first);
  post.mockClear().mockResolvedValueOnce({ status, data: '' });
  await upload(() => {});
  expect(sent()).toEqual(expected);
});
