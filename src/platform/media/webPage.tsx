import { WebView } from 'react-native-webview';
import { type WebPage as WebPageType } from './webPage.types';

export const WebPage: WebPageType = ({
  url,
  title,
  followsLinks = true,
  script,
  onLoad,
  onError,
  style,
  testID,
}) => (
  <WebView
    source={{ uri: url }}
    accessibilityLabel={title}
    allowsFullscreenVideo
    allowsInlineMediaPlayback
    mediaPlaybackRequiresUserAction={false}
    // "other" is any navigation that is not the user's: the initial load, frames and redirects.
    onShouldStartLoadWithRequest={({ navigationType }) =>
      followsLinks || navigationType === 'other'
    }
    injectedJavaScript={script}
    onLoad={onLoad}
    onError={onError}
    style={style}
    testID={testID}
  />
);
