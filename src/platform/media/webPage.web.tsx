import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { isSameOrigin } from '@/lib/urls';
import { type WebPage as WebPageType } from './webPage.types';

const baseSandbox = 'allow-scripts allow-same-origin allow-forms allow-presentation';
/** Most embedded pages open their links in a new tab. */
const sandboxWithPopups = `${baseSandbox} allow-popups allow-popups-to-escape-sandbox allow-downloads`;

/** `page` is null for a cross-origin frame. */
function injectScript(script: string, page: Document | null) {
  const element = page?.createElement('script');
  if (element) page?.head.append(Object.assign(element, { textContent: script }));
}

const hostOf = (url: string) => url.split('/')[2] ?? url;

export const WebPage: WebPageType = ({
  url,
  title,
  followsLinks = true,
  script,
  messages = [],
  onMessage,
  onLoad,
  onError,
  style,
  testID,
}) => {
  const frame = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    if (!onMessage) return;
    const listener = ({ source, origin, data }: MessageEvent<unknown>) => {
      const isFromPage = source === frame.current?.contentWindow && isSameOrigin(origin, url);
      if (isFromPage && typeof data === 'string') onMessage(data);
    };
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, [url, onMessage]);

  return (
    <View style={[{ flex: 1 }, style]} testID={testID}>
      <iframe
        ref={frame}
        src={url}
        title={title || hostOf(url)}
        sandbox={followsLinks ? sandboxWithPopups : baseSandbox}
        allow="autoplay; fullscreen; encrypted-media"
        onLoad={({ currentTarget }) => {
          if (script) injectScript(script, currentTarget.contentDocument);
          for (const message of messages)
            currentTarget.contentWindow?.postMessage(message, new URL(url).origin);
          onLoad?.();
        }}
        onError={() => onError?.()}
        style={{ flex: 1, width: '100%', border: 0, background: '#ffffff' }}
      />
    </View>
  );
};
