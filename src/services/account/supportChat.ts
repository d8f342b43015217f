/*
 * Opens the support chat through a web page or, failing that, through a link to the app itself. A
 * country without a support line, or a link that fails to open, ends in an alert, so callers need
 * not catch anything.
 */
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { links } from '@/platform/lifecycle/links';
import { settings } from '@/platform/settings';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { forCountry } from '@/services/format/countries';

/** Opens a WhatsApp chat with the country's support line. */
export async function onOpenWhatsAppAssistance(country: string): Promise<void> {
  const line = forCountry(settings.supportLines, country);
  if (!line) {
    showAlert(strings.oops, strings.networkError);
    return;
  }
  const text = strings.iWantToTalkToAnAgent;
  try {
    const page = `${k.api.SUPPORT_CHAT}${line}?text=${encodeURIComponent(text)}`;
    // A check that fails counts as no browser, so the app link still gets its chance.
    const hasBrowser = await links.canOpen(page).catch(() => false);
    await links.open(
      hasBrowser ? page : `${k.api.SUPPORT_CHAT_APP}?phone=${line}&text=${encodeURI(text)}`,
    );
  } catch (error) {
    errorTrack(new Error('on-open-whatsapp-assistance'), { error });
    showAlert(strings.oops, strings.networkError);
  }
}
