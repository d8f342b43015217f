import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { backendOrigin } from '@/platform/network/origin';
import { settings } from '@/platform/settings';
import { type Addresses } from '@/platform/settings.types';
import { fastStore } from '@/platform/storage/fastStore';
import { storageKeys } from './storageKeys';

/** The backend selected in a development build. Release builds always use the built-in one. */
function originFor(chosen: string): string {
  if (chosen === 'STAGING') return settings.stagingUrl || backendOrigin;
  if (chosen && settings.testDomain) return `https://api-${chosen}${settings.testDomain}`;
  return backendOrigin;
}

const origin = settings.devTools
  ? originFor(fastStore.getString(storageKeys.YAF) ?? '')
  : backendOrigin;

const toFullUrl = (address: string) => absoluteUrl(address, origin);

const fullUrls = Object.fromEntries(
  Object.entries(settings.addresses).map(([name, address]) => [name, toFullUrl(address)]),
) as Addresses;

/** "https:" becomes "wss:", and "http:" becomes "ws:". */
export const socketAddress = (address: string) => address.replace(/^http/, 'ws');

export const addresses: Addresses = {
  ...fullUrls,
  SOCKET_COMMS: socketAddress(fullUrls.SOCKET_COMMS),
};

/** Sentry expects its key inside the DSN. */
export const errorReportsAddress =
  settings.serviceKeys.sentryDsn || toFullUrl('/outside/errors/1').replace('://', '://app@');
