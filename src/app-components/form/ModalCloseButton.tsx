import { Pressable, StyleSheet, Text } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';

const { color, font } = tokens.qo;

/** The close button of the form fields' modals. */
export function ModalCloseButton(props: { text: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      hitSlop={hitSlopFor(rem(40))}
      onPress={props.onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.label}>
        {props.text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: '45%',
    height: rem(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: rem(5),
    backgroundColor: color.brand.primary,
  },
  pressed: { opacity: 0.5 },
  label: { ...typeface(font.heading5), textTransform: 'uppercase', color: color.neutral.x100 },
});
