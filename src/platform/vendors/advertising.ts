import { absoluteUrl } from '../network/absoluteUrl';
import { settings } from '../settings';

const address = absoluteUrl(settings.addresses.ADVERTISING_URL);

/** Reports conversion events to the advertising service. */
export const advertising = {
  log: (event: string): void => {
    fetch(address, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ event }),
    }).catch(() => {});
  },
};
