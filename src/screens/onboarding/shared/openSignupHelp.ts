import { strings } from '@/locales';
import { links } from '@/platform/lifecycle/links';
import { k } from '@/services/config';

/** Opens the sign-up help chat in the messaging app, or its web page where there is no such app. */
export async function openSignupHelp(): Promise<void> {
  const text = encodeURIComponent(strings.signupFooterQuestionMessage);
  const phone = strings.chatbotNumber;
  const appLink = `${k.api.SUPPORT_CHAT_APP}?text=${text}&phone=${phone}`;
  const page = `${k.api.SUPPORT_CHAT}${phone.replace('+', '')}?text=${text}`;
  try {
    await links.open((await links.canOpen(appLink)) ? appLink : page);
  } catch {
    // Nothing on the phone can open it, and there is no further fallback.
  }
}
