import { type ViewStyle } from 'react-native';

/** Clips overflowing content without making it scrollable. */
export const clipped: ViewStyle = { overflow: 'hidden' };
