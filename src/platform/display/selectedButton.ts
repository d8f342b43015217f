import { type AccessibilityProps, Platform } from 'react-native';

/** Props that announce a button as selected. ARIA allows no `aria-selected` on a button. */
export const selectedButton = (isSelected: boolean | undefined): AccessibilityProps => ({
  [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: isSelected,
});
