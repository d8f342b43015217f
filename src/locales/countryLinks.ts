import { fullAddress } from '@/platform/network/fullAddress';
import { settings } from '@/platform/settings';
import { type Country } from '@/platform/settings.types';

/** What a link shows of its address. */
const shown = (address: string) => address.replace(/^https?:\/\//, '');

/** The pages and contacts of a country, which its table holds beside the texts. */
export function countryLinks(country: Country) {
  const pages = settings.countryPages[country];
  const invoicing = fullAddress(pages.INVOICING_URL);
  const supportChat = fullAddress(pages.SUPPORT_CHAT_URL);
  const socialPage = fullAddress(pages.SOCIAL_PAGE_URL);
  return {
    appTermsUrl: fullAddress(pages.TERMS_URL),
    appPrivacyUrl: fullAddress(pages.PRIVACY_URL),
    websiteUrl: fullAddress(pages.WEBSITE_URL),
    faqUrl: fullAddress(pages.FAQ_URL),
    referralHowItWorksURL: fullAddress(pages.REFERRALS_URL),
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
