import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { testids } from '@/theme/testids';

type Props = {
  onPress: () => void;
  icon: Glyph;
  /** Diameter. */
  size: number;
  buttonColor: string;
  tintColor: string;
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export function CircularButton({ size, ...props }: Props) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <TouchableOpacity
      role="button"
      aria-label={props.label}
      activeOpacity={0.7}
      onPress={props.onPress}
      testID={testids.taskScreen.centerButton}
      style={[styles.button, circle, { backgroundColor: props.buttonColor }, props.containerStyle]}
    >
      <Icon name={props.icon} size={size / 2} color={props.tintColor} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    shadowColor: color.neutral.x700,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.3,
    shadowRadius: 4,
    elevation: 3,
  },
});
