/** @jest-environment node */
import { AxiosError, type AxiosResponse } from 'axios';
import { canRetryFinishOrder, errorHandler } from './result';

const refusal = (status: number, data: unknown, headers: Record<string, string> = {}) => {
  const response = { status, data, headers } as unknown as AxiosResponse;
  return new AxiosError('refused', undefined, undefined, {}, response);
};

test.each([
  [400, { errors: { detail: 'Taken' }, message: 'Conflict' }, {}, 'Response: Taken (400)'],
  [400, { message: '' }, { server: 'edge' }, 'Response:  (400)'],
  [502, '<html>', { Via: 'proxy', server: 'edge' }, 'Response: proxy (502)'],
  [504, null, { server: 'edge' }, 'Response: edge (504)'],
])('a refusal with %i and %j says why', (status, body, headers, text) => {
  const error = errorHandler(refusal(status, body, headers), 615);
  expect(error).toMatchObject({ statusCode: status, statusText: text, raw: { type: 'response' } });
});

test.each([
  [502, { retry: true, code: 502 }],
  [504, { retry: true, code: 504 }],
  [500, { retry: false, code: 0 }],
])('a final order that ends with %i', (status, answer) => {
  expect(canRetryFinishOrder(errorHandler(refusal(status, '', { via: 'proxy' }), 615))).toEqual(
    answer,
  );
});
