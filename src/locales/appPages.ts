import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { settings } from '@/platform/settings';
import { type Country } from '@/platform/settings.types';

export type AppPages = { googlePlay: string; appStore: string };

/** App store links for each country's referral invitations. */
export function appPages(country: Country): AppPages {
  const { GOOGLE_PLAY_URL, APP_STORE_URL } = settings.countryPages[country];
  return { googlePlay: absoluteUrl(GOOGLE_PLAY_URL), appStore: absoluteUrl(APP_STORE_URL) };
}
