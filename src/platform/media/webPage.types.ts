import { type ReactElement } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type WebPageProps = {
  url: string;
  /** Named to those who cannot see the page. */
  title?: string;
  /** Whether it may go where a link of it leads. It may, unless told otherwise. */
  followsLinks?: boolean;
  /** Runs in each of its pages once that has loaded; in a browser, on the app's own origin only. */
  script?: string;
  onLoad?: () => void;
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** An outside page within a screen of the app. It can play videos in place. */
export type WebPage = (props: WebPageProps) => ReactElement;
