import { memo } from 'react';
import { type ImageRequireSource, type ImageStyle, type StyleProp } from 'react-native';
import { CachedImage, type Fit } from '@/platform/media/cachedImage';

type Shared = { resizeMode?: Fit; style?: StyleProp<ImageStyle>; testID?: string };

type ImageProps = Shared &
  ({ isLocal: true; source: ImageRequireSource } | { isLocal?: false; source?: string | null });

/** A cached remote image, or a bundled one. */
export const Image = memo(function Image({ source, resizeMode, style, testID }: ImageProps) {
  return <CachedImage source={source} fit={resizeMode} style={style} testID={testID} />;
});
