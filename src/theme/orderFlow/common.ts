import { Platform, type TextStyle } from 'react-native';
import { color } from '../color';
import { face } from '../font';
import { type TypeStyle } from '../tokens';

export const text = (style: TypeStyle, textColor: string = color.neutral.x700) =>
  ({ ...face(style), color: textColor }) satisfies TextStyle;

/** Some elements overlay the native header, whose height differs by platform. */
export const byPlatform = (values: { android: number; ios: number }) =>
  Platform.OS === 'android' ? values.android : values.ios;
