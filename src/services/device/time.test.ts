/*
 * Tests how the app gets a time that doesn't depend on the device clock: parsing NTP packets,
 * asking the time server, and correcting the clock from backend responses. `mockAsk` stands in for
 * the network request. The clock offset and the server's reachability are module state in
 * `time.ts` and carry over from test to test, so those that depend on them call `syncNetworkTime`
 * first.
 */
import { type AxiosResponse } from 'axios';
import { ntpRequest, ntpTime } from '@/platform/network/ntp';
import { settle } from '@/services/api/settle';
import { isShopperOnTime, isShopperOutOfTime } from '@/services/format/dates';
import { getNetworkTime, syncNetworkTime, trustedNow } from './time';

const mockAsk = jest.fn<Promise<number>, [AbortSignal]>();
jest.mock('@/platform/network/networkTime', () => ({
  fetchNetworkTime: (signal: AbortSignal) => mockAsk(signal),
}));

/** An NTP response: seconds since 1900 and a 32-bit fraction. */
function ntpResponse(seconds: number, fraction: number, { leap = 0, stratum = 2 } = {}) {
  const packet = new Uint8Array(ntpRequest().length);
  // The first byte holds the leap indicator in its top two bits, then the version and the mode;
  // the second is the stratum.
  packet.set([(leap << 6) | 0x1c, stratum]);
  // Bytes 40 to 47 are the transmit timestamp. `DataView` writes big-endian by default, as NTP
  // requires.
  new DataView(packet.buffer).setUint32(40, seconds);
  new DataView(packet.buffer).setUint32(44, fraction);
  return packet;
}

// 0x80000000 is half of 2^32, hence the .500. The 32-bit seconds wrap around on 2036-02-07 at
// 06:28:16 UTC, so a count of 10 means ten seconds after that, not the year 1900.
test.each([
  ['2024-05-02T12:00:00.500Z', 3923640000, 0x80000000],
  ['2036-02-07T06:28:26.000Z', 10, 0],
])('parses the time server response %s', (time, seconds, fraction) => {
  expect(new Date(ntpTime(ntpResponse(seconds, fraction))).toISOString()).toBe(time);
});

// The last two rows carry a valid time, so only the leap indicator or the stratum can cause the
// refusal.
test.each([
  ['limits its clients ("RATE")', { leap: 3, stratum: 0 }, 0],
  ['is not synchronized', { leap: 3 }, 3923640000],
  ['has no source of time', { stratum: 16 }, 3923640000],
])('refuses the response of a time server that %s', (_, kind, seconds) => {
  expect(() => ntpTime(ntpResponse(seconds, 0, kind))).toThrow('The time server sent no time');
});

test('uses the server time, and falls back to the device clock on timeout', async () => {
  mockAsk.mockResolvedValue(5);
  expect(await getNetworkTime()).toBe(5);

  mockAsk.mockReturnValue(new Promise(() => {}));
  jest.useFakeTimers({ now: 9000 });
  const time = getNetworkTime();
  await jest.advanceTimersByTimeAsync(2000);
  // The fallback is the device time from before the wait: 9000, not the 11000 that the clock shows
  // by now.
  expect(await time).toBe(9000);
  expect(mockAsk.mock.lastCall?.[0].aborted).toBe(true);
  jest.useRealTimers();
});

test('lateness follows the server time, not the device clock', async () => {
  const hour = 3_600_000;
  mockAsk.mockResolvedValue(Date.now() - hour);
  await syncNetworkTime();
  // The server is an hour behind the device. An arrival 15 minutes ago by the device clock is
  // therefore still 45 minutes ahead by the server's.
  const arrival = new Date(Date.now() - hour / 4).toISOString();
  expect([isShopperOnTime(arrival), isShopperOutOfTime(arrival)]).toEqual([true, false]);
});

const minute = 60_000;

// The last column is the error that should remain. In the last row the time server is reachable,
// so the header is ignored and the minute stays.
test.each([
  ['a fast clock', { ahead: 10 * minute }, 0],
  ['a slow clock', { ahead: -10 * minute }, 0],
  ['a slow network', { latency: minute / 3 }, 0],
  ['an old response from a cache', { method: 'get', age: 60 * minute }, 0],
  ['a clock that agrees with the time server', { ahead: minute, isBlocked: false }, minute],
])('the time after a backend response, with %s', async (_, situation, expectedError) => {
  const { ahead, latency, age, method, isBlocked } = {
    ...{ ahead: 0, latency: 0, age: 0, method: 'post', isBlocked: true },
    ...situation,
  };
  // The header drops the 400 ms. With a clock 10 minutes fast, the offset must lie between 599400
  // and 600400 ms; it moves from 0 to the nearer bound, which leaves an error of 600 ms.
  const sent = Date.parse('2024-05-02T12:00:00.400Z');
  jest.useFakeTimers({ now: sent + ahead });
  // The first sync sets the offset to 0, clearing what earlier tests left. The second one fails,
  // which keeps that offset but lets response headers be used.
  mockAsk.mockResolvedValueOnce(Date.now());
  await syncNetworkTime();
  mockAsk.mockRejectedValueOnce(new Error('Blocked'));
  if (isBlocked) await syncNetworkTime();

  const headers = { date: new Date(sent - age).toUTCString() };
  const response = { data: {}, headers, config: { method } } as unknown as AxiosResponse;
  await settle(
    jest.advanceTimersByTimeAsync(latency).then(() => response),
    0,
  );
  expect(Math.abs(trustedNow() - (sent + latency + expectedError))).toBeLessThan(1000);
  jest.useRealTimers();
});
