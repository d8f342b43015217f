import { View } from 'react-native';
import { type WebPage as WebPageType } from './webPage.types';

const ownFrame = 'allow-scripts allow-same-origin allow-forms allow-presentation';
/** Most pages open their links outside their frame. */
const anywhere = `${ownFrame} allow-popups allow-popups-to-escape-sandbox allow-downloads`;

/** There is no document where the page is another site's. */
function run(script: string, page: Document | null) {
  const element = page?.createElement('script');
  if (element) page?.head.append(Object.assign(element, { textContent: script }));
}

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
  <View style={[{ flex: 1 }, style]} testID={testID}>
    <iframe
      src={url}
      title={title}
      sandbox={followsLinks ? anywhere : ownFrame}
      allow="autoplay; fullscreen; encrypted-media"
      onLoad={({ currentTarget }) => {
        if (script) run(script, currentTarget.contentDocument);
        onLoad?.();
      }}
      onError={onError}
      style={{ flex: 1, width: '100%', border: 0, background: '#ffffff' }}
    />
  </View>
);
