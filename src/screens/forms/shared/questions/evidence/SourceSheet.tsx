/*
 * Offers taking a photo or choosing one from the gallery as two rows in a bottom sheet. It keeps
 * no state: `isOpen` alone controls visibility, so the caller also has to close the sheet after a
 * choice.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { BottomSheet } from '@/app-components/sheet/BottomSheet';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';

type Props = {
  isOpen: boolean;
  onTake: () => void;
  onChoose: () => void;
  onClose: () => void;
};

/** Bottom sheet for choosing between camera and gallery. */
export function SourceSheet({ isOpen, onTake, onChoose, onClose }: Props) {
  return (
    <BottomSheet visible={isOpen} closeSheet={onClose} size="auto">
      <Row text={strings.cameraPhoto} onPress={onTake} />
      <Row text={strings.galleryPhoto} onPress={onChoose} />
    </BottomSheet>
  );
}

const Row = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * `minHeight` instead of a fixed height lets a row grow when its text wraps or the font is
 * enlarged.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  text: { ...typeface(font.subtitle1), color: color.neutral.x700 },
});
