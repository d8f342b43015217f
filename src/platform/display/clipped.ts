import { type ViewStyle } from 'react-native';

/** For a view whose content reaches beyond it and must stay where it is. */
export const clipped: ViewStyle = { overflow: 'hidden' };
