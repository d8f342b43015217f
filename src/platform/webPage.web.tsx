import { View } from 'react-native';
import { type WebPage as WebPageType } from './webPage.types';

const ownFrame = 'allow-scripts allow-same-origin allow-forms allow-presentation';
/** Most pages open their links outside their frame. */
const anywhere = `${ownFrame} allow-popups allow-popups-to-escape-sandbox allow-downloads`;

export const WebPage: WebPageType = ({
  url,
  title,
  followsLinks = true,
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
      onLoad={onLoad}
      onError={onError}
      style={{ flex: 1, width: '100%', border: 0, background: '#ffffff' }}
    />
  </View>
);
