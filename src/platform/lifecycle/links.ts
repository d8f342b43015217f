import { Linking } from 'react-native';
import { type Links } from './links.types';
import { restartMark } from './restartMark';

/** The system hands the link that started the app over again to a script that starts anew. */
const isStartedAnew = restartMark.take();

/** A link may bring an app to the front that runs unseen, where nobody listens yet. */
let unheard: string | null = null;
const waiting = Linking.addEventListener('url', ({ url }) => {
  unheard = url;
});

export const links: Links = {
  open: async (url) => {
    await Linking.openURL(url);
  },
  canOpen: (url) => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
  initial: async () => unheard ?? (isStartedAnew ? null : Linking.getInitialURL()),
  watch: (listener) => {
    waiting.remove();
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
};
