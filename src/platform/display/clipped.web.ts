import { type ViewStyle } from 'react-native';

/** With `overflow: hidden`, browsers still scroll to a child that receives focus. */
export const clipped = { overflow: 'clip' } as object as ViewStyle;
