import { showAlert } from '../dialogs/alert';
import { type Links } from './links.types';

const ownScheme = 'quorvi:';
/** What a browser passes on to a page or to the device; it never tells which other apps exist. */
const known = ['http:', 'https:', 'tel:', 'mailto:', 'sms:', ownScheme];

const listeners = new Set<(event: { url: string }) => void>();

export const links: Links = {
  open: async (url) => {
    if (url.startsWith(ownScheme)) {
      // As on a phone, the link arrives after the call that opened it has ended.
      setTimeout(() => listeners.forEach((listener) => listener({ url })));
      return;
    }
    if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
    else if (known.some((scheme) => url.startsWith(scheme))) window.location.assign(url);
    else throw new Error(`No app opens ${url.split(':')[0]} links here`);
  },
  canOpen: async (url) => known.some((scheme) => url.startsWith(scheme)),
  // A page cannot open them, and a button that does nothing would tell nobody why.
  openSettings: async () =>
    showAlert('', 'Allow it in the settings of this page, next to its address in the browser.'),
  /** A page is opened with a link as `/?link=quorvi://profile`. A restart does not open it again. */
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
