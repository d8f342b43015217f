import { Platform, Share as NativeShare } from 'react-native';
import { type Share } from './share.types';

export const share: Share = {
  send: async ({ title, message, url }) => {
    // Android's share sheet has no `url` field, and iOS would share an app folder for an empty one.
    const content =
      Platform.OS === 'ios'
        ? { message, url: url || undefined }
        : { title, message: [message, url].filter(Boolean).join('\n') };
    await NativeShare.share(content, { dialogTitle: title, subject: title });
    return 'closed';
  },
};
