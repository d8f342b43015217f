import { Image, type ImageContentFit, type ImageStyle as FitStyle } from 'expo-image';
import { type ImageRequireSource, type ImageStyle, type StyleProp } from 'react-native';

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

export type Fit = keyof typeof fits;

type Props = {
  /** An address, or a picture shipped with the app. */
  source?: string | ImageRequireSource | null;
  fit?: Fit;
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

/** Keeps pictures from the network, so that they show again without it. */
export function CachedImage({ source, fit = 'contain', style, testID }: Props) {
  const contentFit: ImageContentFit = fits[fit];
  return (
    <Image
      source={source}
      contentFit={contentFit}
      cachePolicy="disk"
      style={style as StyleProp<FitStyle>}
      testID={testID}
    />
  );
}
