import * as Application from 'expo-application';
import { useRef } from 'react';
import { Platform } from 'react-native';
import { WebView } from 'react-native-webview';
import { isSameOrigin, isSamePage } from '@/lib/urls';
import { type WebPage as WebPageType } from './webPage.types';

const withoutQuery = (url: string) => url.replace(/[?#].*/, '');

/** `WebView.postMessage` takes no target origin, and on Android never reaches `window`. */
const postMessageScript = (message: string, url: string) =>
  `window.postMessage(${JSON.stringify(message)}, ${JSON.stringify(new URL(url).origin)}); true;`;

const appHeaders = { Referer: `https://${Application.applicationId}` };

export const WebPage: WebPageType = ({
  url,
  title,
  followsLinks = true,
  identifiesApp,
  script,
  messages = [],
  onMessage,
  onExternalLink,
  onLoad,
  onError,
  style,
  testID,
}) => {
  const view = useRef<WebView<object>>(null);
  /** Where `url` ended up after its redirects. */
  const loaded = useRef<{ url: string; finalUrl: string }>(undefined);

  const isLink = (request: { url: string; navigationType: string }) => {
    // "other" is any navigation that is not the user's: the initial load, frames and redirects.
    if (Platform.OS !== 'android') return request.navigationType !== 'other';
    // Android reports "other" for everything, so a link is what leaves a page that has loaded.
    if (loaded.current?.url !== url) return false;
    return ![url, loaded.current.finalUrl].map(withoutQuery).includes(withoutQuery(request.url));
  };

  const shouldLoad = (request: { url: string; navigationType: string; isTopFrame?: boolean }) => {
    if (!onExternalLink) return followsLinks || !isLink(request);
    // Only iOS asks about frames, which do not move the view.
    if (request.isTopFrame === false || isSamePage(request.url, url)) return true;
    onExternalLink(request.url);
    return false;
  };

  return (
    // Without a type argument, the library's type rejects every prop.
    <WebView<object>
      ref={view}
      source={identifiesApp ? { uri: url, headers: appHeaders } : { uri: url }}
      accessibilityLabel={title}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      // On Android, a link that opens a new window would bypass the check below.
      setSupportMultipleWindows={followsLinks && !onExternalLink}
      // The library itself opens whatever is not whitelisted, with any scheme.
      originWhitelist={onExternalLink && ['*']}
      onShouldStartLoadWithRequest={shouldLoad}
      domStorageEnabled
      sharedCookiesEnabled={!!onMessage}
      onMessage={
        onMessage &&
        (({ nativeEvent }) => {
          if (isSameOrigin(nativeEvent.url, url)) onMessage(nativeEvent.data);
        })
      }
      injectedJavaScript={script}
      onLoad={({ nativeEvent }) => {
        loaded.current = { url, finalUrl: nativeEvent.url };
        if (isSameOrigin(nativeEvent.url, url)) {
          for (const message of messages)
            view.current?.injectJavaScript(postMessageScript(message, url));
        }
        onLoad?.();
      }}
      onError={onError}
      style={style}
      testID={testID}
    />
  );
};
