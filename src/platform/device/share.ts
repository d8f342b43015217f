import { Platform, Share as Sheet } from 'react-native';
import { type Share } from './share.types';

export const share: Share = {
  send: async ({ title, message, url }) => {
    // Android's sheet takes no link of its own, and for an empty one an iPhone would share a folder
    // of the app.
    const content =
      Platform.OS === 'ios'
        ? { message, url: url || undefined }
        : { title, message: [message, url].filter(Boolean).join('\n') };
    await Sheet.share(content, { dialogTitle: title, subject: title });
    return 'closed';
  },
};
