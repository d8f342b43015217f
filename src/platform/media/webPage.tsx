import * as Application from 'expo-application';
import { useEffect, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { isSameOrigin, isSamePage } from '@/lib/urls';
import { useStable } from '@/lib/useStable';
import { appState } from '../lifecycle/appState';
import { type WebPage as WebPageType } from './webPage.types';

const withoutQuery = (url: string) => url.replace(/[?#].*/, '');

/** `WebView.postMessage` takes no target origin, and on Android never reaches `window`. */
const postMessageScript = (message: string, url: string) =>
  `window.postMessage(${JSON.stringify(message)}, ${JSON.stringify(new URL(url).origin)}); true;`;

/** Followed by "true" or "false". */
const OVERFLOW_MESSAGE = 'page overflows: ';

const reportOverflowScript = `{
  const { scrollHeight, clientHeight } = document.scrollingElement ?? document.documentElement;
  window.ReactNativeWebView.postMessage('${OVERFLOW_MESSAGE}' + (scrollHeight > clientHeight + 1));
} true;`;

/** Leaves the failed page, or the one before it, in view. */
const renderNoError = () => <></>;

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
  isInScrollView = false,
  onLoad,
  onError,
  onProcessEnded,
  style,
  testID,
}) => {
  const view = useRef<WebView<object>>(null);
  /** Where `url` ended up after its redirects, and how many pages have loaded in all. */
  const loaded = useRef<{ url: string; finalUrl: string; count: number }>(undefined);

  const [processState, setProcessState] = useState<'running' | 'ended' | 'restarted'>('running');
  const { restart } = useStable({
    restart() {
      if (appState.current() !== 'active') return;
      setProcessState('restarted');
      onProcessEnded?.();
    },
  });
  useEffect(() => {
    if (processState !== 'ended') return undefined;
    restart();
    return appState.watch(restart);
  }, [processState, restart]);

  /** A page that scrolls by itself keeps every swipe, so a short one must not. */
  const [overflows, setOverflows] = useState(false);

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

  const showLastPage = () => {
    // iOS has not left it.
    if (Platform.OS !== 'android') return onLoad?.();
    loaded.current = undefined;
    view.current?.goBack();
  };

  if (processState === 'ended') return <View style={{ flex: 1 }} />;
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
      nestedScrollEnabled={isInScrollView && overflows}
      onMessage={
        onMessage || isInScrollView
          ? ({ nativeEvent: { url: sender, data } }) => {
              if (isInScrollView && data.startsWith(OVERFLOW_MESSAGE))
                setOverflows(data.endsWith('true'));
              else if (isSameOrigin(sender, url)) onMessage?.(data);
            }
          : undefined
      }
      injectedJavaScript={script}
      onLoad={({ nativeEvent }) => {
        const count = loaded.current?.url === url ? loaded.current.count : 0;
        loaded.current = { url, finalUrl: nativeEvent.url, count: count + 1 };
        if (isSameOrigin(nativeEvent.url, url)) {
          for (const message of messages)
            view.current?.injectJavaScript(postMessageScript(message, url));
        }
        if (isInScrollView) view.current?.injectJavaScript(reportOverflowScript);
        onLoad?.();
      }}
      // The OS may end the page's process while the app is in the background, which leaves the view
      // blank. Only iOS can use that view again.
      onContentProcessDidTerminate={() => {
        loaded.current = undefined;
        if (onProcessEnded) setProcessState('ended');
        else view.current?.reload();
      }}
      onRenderProcessGone={() => {
        loaded.current = undefined;
        setProcessState('ended');
      }}
      startInLoadingState={processState === 'restarted'}
      onError={() => {
        // Android has also called `onLoad` for the failed load.
        if (loaded.current && Platform.OS === 'android') loaded.current.count -= 1;
        const hasLastPage = loaded.current?.url === url && loaded.current.count > 0;
        onError?.(hasLastPage ? showLastPage : undefined);
      }}
      renderError={onError && renderNoError}
      style={style}
      testID={testID}
    />
  );
};
