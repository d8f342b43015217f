import { Platform, Share as Sheet } from 'react-native';
import { type Share } from './share.types';

export const share: Share = {
  send: async ({ title, message, url = '' }) => {
    // Android's sheet takes no link of its own.
    const content =
      Platform.OS === 'ios' ? { message, url } : { title, message: `${message}\n${url}`.trim() };
    await Sheet.share(content, { dialogTitle: title, subject: title });
    return 'closed';
  },
};
