import { settings } from '@/platform/settings';
import { type AppPages, type Country } from '@/platform/settings.types';
import { complete } from './countryLinks';

export type { AppPages };

/** Where a country's workers, and the friends they invite, get the app. */
export function appPages(country: Country): AppPages {
  const { googlePlay, appStore } = settings.appPages[country];
  return { googlePlay: complete(googlePlay), appStore: complete(appStore) };
}
