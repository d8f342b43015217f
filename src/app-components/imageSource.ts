import { type ImageSourcePropType } from 'react-native';

/** A remote image source has only a URI; bundled ones also have a size. */
export function isRemote(source: ImageSourcePropType): boolean {
  return typeof source === 'object' && 'uri' in source && !source.width;
}
