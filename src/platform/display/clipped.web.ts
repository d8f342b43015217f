import { type ViewStyle } from 'react-native';

/** A browser scrolls what is merely hidden when something in there gets the focus. */
export const clipped = { overflow: 'clip' } as object as ViewStyle;
