import { backendOrigin } from '@/platform/origin';
import { settings } from '@/platform/settings';
import { type AppPages } from '@/platform/settings.types';

export type { AppPages };

const complete = (address: string) => (address.startsWith('/') ? backendOrigin + address : address);

/** Where a country's workers, and the friends they invite, get the app. */
export function appPages(country: keyof typeof settings.appPages): AppPages {
  const { googlePlay, appStore } = settings.appPages[country];
  return { googlePlay: complete(googlePlay), appStore: complete(appStore) };
}
