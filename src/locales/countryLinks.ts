import { backendOrigin } from '@/platform/origin';
import { settings } from '@/platform/settings';
import { type Country } from '@/platform/settings.types';

/** An address that begins with "/" lies on the backend's own origin. */
export const complete = (address: string) =>
  address.startsWith('/') ? backendOrigin + address : address;

/** What a link shows of its address. */
const shown = (address: string) => address.replace(/^https?:\/\//, '');

/** The pages and contacts of a country, which its table holds beside the texts. */
export function countryLinks(country: Country) {
  const pages = settings.countryPages[country];
  const invoicing = complete(pages.INVOICING_URL);
  const supportChat = complete(pages.SUPPORT_CHAT_URL);
  const socialPage = complete(pages.SOCIAL_PAGE_URL);
  return {
    appTermsUrl: complete(pages.TERMS_URL),
    appPrivacyUrl: complete(pages.PRIVACY_URL),
    websiteUrl: complete(pages.WEBSITE_URL),
    faqUrl: complete(pages.FAQ_URL),
    referralHowItWorksURL: complete(pages.REFERRALS_URL),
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
