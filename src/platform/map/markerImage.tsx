import { Image, type ImageRequireSource, type ImageStyle, type StyleProp } from 'react-native';

type Props = {
  /** A URL or a bundled image. */
  source: string | ImageRequireSource;
  /** The marker's `renderKey` must then change. */
  onLoad: () => void;
  style?: StyleProp<ImageStyle>;
};

/**
 * An image inside a `MapMarker`. Android draws markers in software, which crashes on the hardware
 * bitmaps that expo-image decodes to.
 */
export const MarkerImage = ({ source, onLoad, style }: Props) => (
  <Image
    aria-hidden
    source={typeof source === 'string' ? { uri: source, cache: 'force-cache' } : source}
    resizeMode="contain"
    // Without this, Android decodes a logo at its full size.
    resizeMethod="resize"
    // A fading image would be half transparent in the marker's snapshot.
    fadeDuration={0}
    onLoad={onLoad}
    style={style}
  />
);
