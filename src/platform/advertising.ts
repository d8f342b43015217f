import { backendOrigin } from '@/platform/origin';
import { settings } from '@/platform/settings';

const { ADVERTISING_URL } = settings.addresses;

/** Tells the advertising service what the workers that it brought do in the app. */
export const advertising = {
  log: (event: string): void => {
    const address = ADVERTISING_URL.startsWith('/')
      ? backendOrigin + ADVERTISING_URL
      : ADVERTISING_URL;
    fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ event }),
    }).catch(() => {});
  },
};
