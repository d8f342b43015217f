import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { settings } from '@/platform/settings';
import { type Country } from '@/platform/settings.types';

export type AppPages = { googlePlay: string; appStore: string };

/** Where the friends that a country's workers invite get the app. */
export function appPages(country: Country): AppPages {
  const { GOOGLE_PLAY_URL, APP_STORE_URL } = settings.countryPages[country];
  return { googlePlay: absoluteUrl(GOOGLE_PLAY_URL), appStore: absoluteUrl(APP_STORE_URL) };
}
