import { StyleSheet } from 'react-native';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { rem } from '@/theme/rem';

const button = { width: '100%', minHeight: 44, marginTop: 8, borderRadius: rem(5) } as const;
const label = face(font.button);

/** Filled and plain button styles that the app's dialogs pass to `ModalComponent`. */
export const dialogStyles = StyleSheet.create({
  filled: { ...button, backgroundColor: color.brand.primary },
  onFilled: { ...label, color: color.neutral.x100 },
  plain: { ...button, backgroundColor: color.neutral.x100 },
  onPlain: { ...label, color: color.brand.primary },
});
