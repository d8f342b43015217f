import { Linking } from 'react-native';
import { type Links } from './links.types';
import { restartMark } from './restartMark';

export const links: Links = {
  open: async (url) => {
    await Linking.openURL(url);
  },
  canOpen: (url) => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
  initial: async () => {
    const link = await Linking.getInitialURL();
    // The system hands it over again to a script that starts anew.
    return restartMark.take() ? null : link;
  },
  watch: (listener) => {
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
};
