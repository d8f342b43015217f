import { Image, type ImageContentFit, type ImageStyle as FitStyle } from 'expo-image';
import { type ImageRequireSource, type ImageStyle, type StyleProp } from 'react-native';

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

export type Fit = keyof typeof fits;

type Props = {
  /** An address, or a picture shipped with the app. */
  source?: string | ImageRequireSource | null;
  fit?: Fit;
  onLoad?: () => void;
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

/** Keeps pictures from the network, so that they show again without it. */
export function CachedImage({ source, fit = 'contain', onLoad, style, testID }: Props) {
  const contentFit: ImageContentFit = fits[fit];
  return (
    <Image
      source={source}
      contentFit={contentFit}
      cachePolicy="disk"
      onLoad={onLoad}
      style={style as StyleProp<FitStyle>}
      testID={testID}
    />
  );
}
