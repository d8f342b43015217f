import { backendOrigin } from '@/platform/network/origin';
import { type FetchNetworkTime } from './networkTime.types';

/** A page cannot speak NTP; the backend tells the time over HTTP. */
export const fetchNetworkTime: FetchNetworkTime = async (signal) => {
  const response = await fetch(`${backendOrigin}/time`, { signal, cache: 'no-store' });
  const { now } = (await response.json()) as { now?: number };
  if (!now) throw new Error('The backend sent no time');
  return now;
};
