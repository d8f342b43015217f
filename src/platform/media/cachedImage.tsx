import { Image, type ImageContentFit, type ImageStyle as FitStyle } from 'expo-image';
import { type ImageRequireSource, type ImageStyle, type StyleProp } from 'react-native';

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

export type Fit = keyof typeof fits;

type Props = {
  /** A URL or a bundled image. */
  source?: string | ImageRequireSource | null;
  fit?: Fit;
  onLoad?: () => void;
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

/** Caches remote images on disk, so that they also show offline. */
export function CachedImage({ source, fit = 'contain', onLoad, style, testID }: Props) {
  const contentFit: ImageContentFit = fits[fit];
  return (
    <Image
      // Decorative: the text or button next to it carries the name.
      accessibilityLabel=""
      source={source}
      contentFit={contentFit}
      cachePolicy="disk"
      onLoad={onLoad}
      style={style as StyleProp<FitStyle>}
      testID={testID}
    />
  );
}
