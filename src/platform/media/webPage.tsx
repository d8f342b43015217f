import { useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { type WebPage as WebPageType } from './webPage.types';

const withoutQuery = (url: string) => url.replace(/[?#].*/, '');

export const WebPage: WebPageType = ({
  url,
  title,
  followsLinks = true,
  script,
  onLoad,
  onError,
  style,
  testID,
}) => {
  /** Where `url` ended up after its redirects. */
  const loaded = useRef<{ url: string; finalUrl: string }>(undefined);

  const isLink = (request: { url: string; navigationType: string }) => {
    // "other" is any navigation that is not the user's: the initial load, frames and redirects.
    if (Platform.OS !== 'android') return request.navigationType !== 'other';
    // Android reports "other" for everything, so a link is what leaves a page that has loaded.
    if (loaded.current?.url !== url) return false;
    return ![url, loaded.current.finalUrl].map(withoutQuery).includes(withoutQuery(request.url));
  };

  return (
    <WebView
      source={{ uri: url }}
      accessibilityLabel={title}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      // On Android, a link that opens a new window would bypass the check below.
      setSupportMultipleWindows={followsLinks}
      onShouldStartLoadWithRequest={(request) => followsLinks || !isLink(request)}
      injectedJavaScript={script}
      onLoad={({ nativeEvent }) => {
        loaded.current = { url, finalUrl: nativeEvent.url };
        onLoad?.();
      }}
      onError={onError}
      style={style}
      testID={testID}
    />
  );
};
