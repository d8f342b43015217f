/*
 * Checks, for one progress status and the task actions, which endpoint `updateQuestStatus` picks
 * and what body it sends. The HTTP helpers are mocked, so the last call to the expected one shows
 * the URL and payload.
 */
import { postQuestRequestApiClient, putRequestApiClient } from './clients';
import { updateQuestStatus } from './questActions';

// The mocks must resolve to an object, because the queue for progress statuses reads `error` from
// the result.
jest.mock('./clients', () => ({
  postQuestRequestApiClient: jest.fn(async () => ({ error: null })),
  putRequestApiClient: jest.fn(async () => ({ error: null })),
}));

test.each([
  ['RESERVE', postQuestRequestApiClient, /\/Q%2F1$/],
  ['START', postQuestRequestApiClient, /\/Q%2F1$/],
  ['CANCEL_RESERVATION', postQuestRequestApiClient, /\/Q%2F1$/],
  ['ABORT', postQuestRequestApiClient, /\/Q%2F1$/],
  ['CANCEL_DELIVERY', postQuestRequestApiClient, /\/Q%2F1$/],
  ['MANUALLY', putRequestApiClient, /\/Q%2F1\/in-progress$/],
] as const)('sends %s to the right endpoint', async (status, send, path) => {
  // The slash in the id shows that it is encoded: `Q/1` must appear as `Q%2F1`.
  await updateQuestStatus('7', 'Q/1', status, undefined, { reason: 'rain' });
  const [url, body] = jest.mocked(send).mock.lastCall ?? [];
  expect(url).toMatch(path);
  // Task actions are posted as a JSON string, while progress is put as an object.
  const sent: unknown = typeof body === 'string' ? JSON.parse(body) : body;
  expect(sent).toMatchObject({ status, action: status, additionalData: { reason: 'rain' } });
});
