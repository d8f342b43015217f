import { type ImageSourcePropType } from 'react-native';

/** A picture from the web comes as its address alone; those shipped with the app know their size. */
export function isRemote(source: ImageSourcePropType): boolean {
  return typeof source === 'object' && 'uri' in source && !source.width;
}
