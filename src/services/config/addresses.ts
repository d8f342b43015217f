import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { backendOrigin } from '@/platform/network/origin';
import { settings } from '@/platform/settings';
import { type Addresses } from '@/platform/settings.types';
import { fastStore } from '@/platform/storage/fastStore';
import { storageKeys } from './storageKeys';

/** The backend that a development build was pointed at; everybody else's app asks the one it was built for. */
function originFor(chosen: string): string {
  if (chosen === 'STAGING') return settings.stagingUrl || backendOrigin;
  if (chosen && settings.testDomain) return `https://api-${chosen}${settings.testDomain}`;
  return backendOrigin;
}

const origin = settings.devTools
  ? originFor(fastStore.getString(storageKeys.YAF) ?? '')
  : backendOrigin;

const at = (address: string) => absoluteUrl(address, origin);

const complete = Object.fromEntries(
  Object.entries(settings.addresses).map(([name, address]) => [name, at(address)]),
) as Addresses;

/** "https:" becomes "wss:", and "http:" becomes "ws:". */
export const socketAddress = (address: string) => address.replace(/^http/, 'ws');

export const addresses: Addresses = {
  ...complete,
  SOCKET_COMMS: socketAddress(complete.SOCKET_COMMS),
};

/** The error-reporting client wants its key inside the address. */
export const errorReportsAddress =
  settings.serviceKeys.sentryDsn || at('/outside/errors/1').replace('://', '://app@');
