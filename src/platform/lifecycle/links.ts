import { Linking } from 'react-native';
import { type Links } from './links.types';
import { restartMark } from './restartMark';

/** After a JS reload, `getInitialURL` returns the original launch link again. */
let reloadedWith = restartMark.take();

const getLaunchLink = () =>
  reloadedWith === undefined ? Linking.getInitialURL() : reloadedWith || null;

/** A link that arrived before anyone subscribed, as after a background launch. */
let pendingUrl: string | null = null;
const earlySubscription = Linking.addEventListener('url', ({ url }) => {
  pendingUrl = url;
});

export const links: Links = {
  open: async (url) => {
    await Linking.openURL(url);
  },
  opensOnlyAfterPress: false,
  canOpen: (url) => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
  initial: async () => {
    // On Android, a link that arrives while the app starts can become the launch link as well.
    let newUrl = '';
    const subscription = Linking.addEventListener('url', (event) => {
      newUrl = event.url;
    });
    const launch = pendingUrl ?? getLaunchLink();
    // Android can open the app again in the same JS runtime, with another launch link.
    pendingUrl = null;
    reloadedWith = undefined;
    const url = await launch;
    subscription.remove();
    return url === newUrl ? null : url;
  },
  watch: (listener) => {
    earlySubscription.remove();
    const subscription = Linking.addEventListener('url', listener);
    return () => subscription.remove();
  },
};
