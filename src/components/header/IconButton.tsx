import { type Ref } from 'react';
import { type StyleProp, TouchableOpacity, type View, type ViewStyle } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';

type Props = {
  icon: Glyph;
  size: number;
  /** The accessibility label. */
  label: string;
  onPress?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
};

/** A white icon button for headers. */
export function IconButton({ icon, size, label, onPress, testID, style, ref }: Props) {
  return (
    <TouchableOpacity
      ref={ref}
      role="button"
      aria-label={label}
      hitSlop={hitSlopFor(size)}
      onPress={onPress}
      testID={testID}
      style={style}
    >
      <Icon name={icon} size={size} color={color.neutral.x100} />
    </TouchableOpacity>
  );
}
