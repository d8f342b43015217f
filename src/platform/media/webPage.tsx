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
    // Everything that nobody pressed is "other": the page itself, its frames and forwardings.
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
