import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { settings } from '@/platform/settings';
import { type Country } from '@/platform/settings.types';

/** A URL as displayed in a link. */
const shown = (address: string) => address.replace(/^https?:\/\//, '');

/** A country's URLs and contacts, stored in its string table. */
export function countryLinks(country: Country) {
  const pages = settings.countryPages[country];
  const invoicing = absoluteUrl(pages.INVOICING_URL);
  const supportChat = absoluteUrl(pages.SUPPORT_CHAT_URL);
  const socialPage = absoluteUrl(pages.SOCIAL_PAGE_URL);
  return {
    appTermsUrl: absoluteUrl(pages.TERMS_URL),
    appPrivacyUrl: absoluteUrl(pages.PRIVACY_URL),
    websiteUrl: absoluteUrl(pages.WEBSITE_URL),
    faqUrl: absoluteUrl(pages.FAQ_URL),
    referralHowItWorksURL: absoluteUrl(pages.REFERRALS_URL),
    appInvoicingClientUrl: invoicing,
    appInvoicingClient: shown(invoicing),
    appWhatsAppUrl: supportChat,
    appWhatsApp: shown(supportChat),
    appFacebookUrl: socialPage,
    appFacebook: shown(socialPage)
      .replace(/^www\./, '')
      .replace(/\/$/, ''),
    chatbotNumber: pages.SIGNUP_HELP_NUMBER,
    loginPhonePlaceholder: pages.PHONE_EXAMPLE,
  };
}
