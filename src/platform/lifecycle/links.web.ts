import { showAlert } from '../dialogs/alert';
import { type Links } from './links.types';

const appScheme = 'quorvi:';
/** Schemes that a browser can be assumed to handle; it cannot query installed apps. */
const supportedSchemes = ['http:', 'https:', 'tel:', 'mailto:', 'sms:', appScheme];

const listeners = new Set<(event: { url: string }) => void>();

export const links: Links = {
  open: async (url) => {
    if (url.startsWith(appScheme)) {
      // Delivered asynchronously, as on a phone.
      setTimeout(() => listeners.forEach((listener) => listener({ url })));
      return;
    }
    if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
    else if (supportedSchemes.some((scheme) => url.startsWith(scheme))) window.location.assign(url);
    else throw new Error(`No app opens ${url.split(':')[0]} links here`);
  },
  opensOnlyAfterPress: true,
  canOpen: async (url) => supportedSchemes.some((scheme) => url.startsWith(scheme)),
  openSettings: async (hint) => showAlert('', hint),
  /** Deep links arrive as `/?link=quorvi://profile`. The query is removed so a reload skips it. */
  initial: async () => {
    const link = new URLSearchParams(window.location.search).get('link');
    if (link) window.history.replaceState(window.history.state, '', window.location.pathname);
    return link;
  },
  watch: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
