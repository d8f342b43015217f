import { backendOrigin } from '@/platform/network/origin';
import { type FetchNetworkTime } from './networkTime.types';

/** Browsers cannot use NTP, so the time comes from the backend over HTTP. */
export const fetchNetworkTime: FetchNetworkTime = async (signal) => {
  const response = await fetch(`${backendOrigin}/time`, { signal, cache: 'no-store' });
  const { now } = (await response.json()) as { now?: number };
  if (!now) throw new Error('The backend sent no time');
  return now;
};
