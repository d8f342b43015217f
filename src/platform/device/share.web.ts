/*
 * Shares the message and link as one text through the browser's share sheet, or copies it where
 * there is none.
 */
import { type Share } from './share.types';

export const share: Share = {
  send: async ({ title, message, url = '' }) => {
    const text = `${message}\n${url}`.trim();
    if (!('share' in navigator)) {
      await (navigator as Navigator).clipboard.writeText(text);
      return 'copied';
    }
    await navigator.share({ title, text });
    return 'closed';
  },
};
