import { Linking } from 'react-native';
import { type Links } from '@/platform/links.types';

export const links: Links = {
  open: async (url) => {
    await Linking.openURL(url);
  },
  canOpen: (url) => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
  initial: () => Linking.getInitialURL(),
  watch: (listener) => {
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
};
