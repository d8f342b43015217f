import { type ReactElement } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type WebPageProps = {
  url: string;
  /** Accessibility label. */
  title?: string;
  /** Whether pressing a link navigates. Defaults to true. */
  followsLinks?: boolean;
  /**
   * Sends `https://<application id>` as the page's `Referer`, which YouTube requires of an app. In
   * the browser a frame always names the page that it is in.
   */
  identifiesApp?: boolean;
  /** JavaScript injected after each page load. On the web, only into same-origin pages. */
  script?: string;
  /** Posted to the page after each load, in order, and only to the origin of `url`. */
  messages?: readonly string[];
  /** Receives the page's messages. Those from any other origin than that of `url` are dropped. */
  onMessage?: (message: string) => void;
  /**
   * Confines the view to the origin and path of `url`, and receives every other address instead.
   * Never called on the web, where a cross-origin frame's navigation cannot be intercepted.
   */
  onExternalLink?: (url: string) => void;
  /** Set if the page lies in a scroll view. Android gives all vertical swipes to that otherwise. */
  isInScrollView?: boolean;
  onLoad?: () => void;
  /**
   * If a page was open before, the view keeps it, with what was entered in it. `showLastPage` returns
   * to it, and ends in `onLoad` or `onError`. Without one, mount the component anew to retry.
   */
  onError?: (showLastPage?: () => void) => void;
  /**
   * Called instead of loading the page again, once the app is in view after the OS has ended the
   * page's process. Never called on the web.
   */
  onProcessEnded?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A WebView, or an iframe on the web. Plays videos inline. */
export type WebPage = (props: WebPageProps) => ReactElement;
