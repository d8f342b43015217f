import { ntpRequest, ntpTime } from '@/platform/network/ntp';
import { isShopperOnTime, isShopperOutOfTime } from '@/services/format/dates';
import { getNetworkTime, syncNetworkTime } from './time';

const mockAsk = jest.fn<Promise<number>, [AbortSignal]>();
jest.mock('@/platform/network/networkTime', () => ({
  fetchNetworkTime: (signal: AbortSignal) => mockAsk(signal),
}));

/** A server's answer, which carries its time as seconds from 1900 and parts of 2³². */
function answer(seconds: number, fraction: number) {
  const packet = new Uint8Array(ntpRequest().length);
  new DataView(packet.buffer).setUint32(40, seconds);
  new DataView(packet.buffer).setUint32(44, fraction);
  return packet;
}

test.each([
  ['2024-05-02T12:00:00.500Z', 3923640000, 0x80000000],
  ['2036-02-07T06:28:26.000Z', 10, 0],
])('a time server says %s', (time, seconds, fraction) => {
  expect(new Date(ntpTime(answer(seconds, fraction))).toISOString()).toBe(time);
});

test('a photo gets the time of the server, and soon that of the phone when none answers', async () => {
  mockAsk.mockResolvedValue(5);
  expect(await getNetworkTime()).toBe(5);

  mockAsk.mockReturnValue(new Promise(() => {}));
  jest.useFakeTimers({ now: 9000 });
  const time = getNetworkTime();
  await jest.advanceTimersByTimeAsync(2000);
  expect(await time).toBe(9000);
  expect(mockAsk.mock.lastCall?.[0].aborted).toBe(true);
  jest.useRealTimers();
});

test('an order is late by the time of the server, whatever the phone says', async () => {
  const hour = 3_600_000;
  mockAsk.mockResolvedValue(Date.now() - hour);
  await syncNetworkTime();
  const arrival = new Date(Date.now() - hour / 4).toISOString();
  expect([isShopperOnTime(arrival), isShopperOutOfTime(arrival)]).toEqual([true, false]);
});
