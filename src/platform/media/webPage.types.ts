import { type ReactElement } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type WebPageProps = {
  url: string;
  /** Accessibility label. */
  title?: string;
  /** Whether pressing a link navigates. Defaults to true. */
  followsLinks?: boolean;
  /** JavaScript injected after each page load. On the web, only into same-origin pages. */
  script?: string;
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A WebView, or an iframe on the web. Plays videos inline. */
export type WebPage = (props: WebPageProps) => ReactElement;
