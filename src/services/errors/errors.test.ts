/*
 * Tests which failures are reported and what is removed from them first. The vendor's module is
 * mocked, and `mockReport` receives what would have been sent. The client has to be started before
 * each test, because reports are queued until it is open.
 */
import { errorTrack, startErrorReports } from '.';

const mockReport = jest.fn();
jest.mock('@/platform/vendors/errorReports', () => ({
  errorReports: { start: jest.fn(), report: (...report: unknown[]) => mockReport(...report) },
}));

beforeEach(async () => {
  await startErrorReports();
  mockReport.mockClear();
});

// Both ends of the 5xx range count, and a missing status is treated as 0.
test.each([
  [500, 1],
  [599, 1],
  [499, 0],
  [600, 0],
  [undefined, 0],
])('a failure with status %s is reported %i times', (statusCode, times) => {
  errorTrack(new Error('users-me'), { error: { statusCode } });
  expect(mockReport).toHaveBeenCalledTimes(times);
});

test('a report includes the response, and no secret at any depth', () => {
  const raw = { url: 'users/me', method: 'get', response: { message: 'down' } };
  const payload = {
    traceId: 'abc',
    error: { statusCode: 503, raw: { ...raw, headers: { a: 1 }, data: '{"code":1}' } },
    token: 't',
    quests: [
      {
        id: '7',
        order: { encrypted_token: 't', device_token: 't', 'Refresh-Token': 't', countryCode: 'MX' },
      },
    ],
    errorCode: 'E1',
  };
  // `errorTrack` must clean a copy, as the caller may still use the payload.
  const before = JSON.stringify(payload);
  errorTrack(new Error('users-me'), payload);
  expect(mockReport.mock.calls[0]?.[1]).toEqual({
    traceId: 'abc',
    error: { statusCode: 503, raw },
    quests: [{ id: '7', order: { countryCode: 'MX' } }],
    errorCode: 'E1',
  });
  expect(JSON.stringify(payload)).toBe(before);
});
