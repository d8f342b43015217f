/** @jest-environment-options {"customExportConditions": ["node"]} */
import { AxiosError, type AxiosResponse } from 'axios';
import { canRetryFinishOrder, errorHandler, sendAgainIfLost } from './result';

/**
 * The headers default to an empty object, which is truthy, so even an empty body is handled as a
 * response and not as a lost request.
 */
const errorResponse = (status: number, data: unknown, headers: Record<string, string> = {}) => {
  const response = { status, data, headers } as unknown as AxiosResponse;
  return new AxiosError('refused', undefined, undefined, {}, response);
};

// The rows follow the order of precedence: `detail` beats `message`, an empty `message` still
// beats the `server` header and leaves two spaces, and a body that is not an object falls through
// to `via`, then `server`.
test.each([
  [400, { errors: { detail: 'Taken' }, message: 'Conflict' }, {}, 'Response: Taken (400)'],
  [400, { message: '' }, { server: 'edge' }, 'Response:  (400)'],
  [502, '<html>', { Via: 'proxy', server: 'edge' }, 'Response: proxy (502)'],
  [504, null, { server: 'edge' }, 'Response: edge (504)'],
])('extracts the message of a %i response with %j', (status, body, headers, text) => {
  // The fallback 615 must not show up, since a response brings its own status.
  const error = errorHandler(errorResponse(status, body, headers), 615);
  expect(error).toMatchObject({ statusCode: status, statusText: text, raw: { type: 'response' } });
});

test.each([
  [502, { retry: true, code: 502 }],
  [504, { retry: true, code: 504 }],
  [500, { retry: false, code: 0 }],
])('whether a final order can be retried after a %i', (status, expected) => {
  // The decision is made from the status text, here `Response: proxy (502)`, so this runs through
  // `errorHandler` first.
  expect(
    canRetryFinishOrder(errorHandler(errorResponse(status, '', { via: 'proxy' }), 615)),
  ).toEqual(expected);
});

// Only a 4xx counts as an answer. A timeout without a response gets status 0 and a 503 lies
// outside that range, so both are sent again.
test.each([
  ['accepted', null, 1],
  ['refused', errorResponse(404, ''), 1],
  ['lost', new AxiosError('timeout', undefined, undefined, {}), 2],
  ['lost at the proxy', errorResponse(503, ''), 2],
])('a request that is %s is sent in all', async (_, failure, times) => {
  const error = failure && errorHandler(failure, 615);
  // It fails the same way each time, which shows that a second loss is returned and not followed
  // by a third attempt.
  const send = jest.fn(async () => ({ error }));
  expect(await sendAgainIfLost(send)).toEqual({ error });
  expect(send).toHaveBeenCalledTimes(times);
});
