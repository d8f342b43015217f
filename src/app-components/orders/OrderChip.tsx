import { memo } from 'react';
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { selectedButton } from '@/platform/display/selectedButton';
import { image } from '@/theme/images';
import { tokens } from '@/theme/tokens';
import { Icon } from '../Icon';

const { color, font } = tokens.qo;

type OrderChipProps = {
  /** A customer or an order. */
  title: string;
  /** The order's colour. */
  backgroundColor: string;
  selected?: boolean;
  checked?: boolean;
  /** Takes precedence over `checked`. */
  inProgress?: boolean;
  /** Adds a trailing margin, so that the row's last chip can scroll clear of the screen's edge. */
  last?: boolean;
  index?: number;
  onPress?: (index: number) => void;
  height?: number;
  /** A title that does not fit takes more lines, and the chip grows. */
  wraps?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const OrderChip = memo(function OrderChip(props: OrderChipProps) {
  const { title, backgroundColor, selected = false, index = 0, onPress, height = 32 } = props;
  return (
    <Pressable
      role={onPress && 'button'}
      {...selectedButton(onPress && selected)}
      disabled={!onPress}
      // Not sideways: in a row, the next chip's slop would cover the end of this one.
      hitSlop={{ top: 35, bottom: 35 }}
      onPress={() => onPress?.(index)}
      style={[
        styles.chip,
        props.wraps ? { minHeight: height, paddingVertical: 4 } : { height },
        { borderRadius: height / 2, marginRight: props.last ? 30 : 5 },
        selected ? { backgroundColor } : styles.unselected,
        props.style,
      ]}
    >
      <Badge
        size={props.height === undefined ? 24 : 0.7 * height}
        backgroundColor={backgroundColor}
        checked={props.checked}
        inProgress={props.inProgress}
      />
      <Text
        numberOfLines={props.wraps ? undefined : 1}
        style={[styles.title, selected && styles.selectedTitle]}
      >
        {title}
      </Text>
    </Pressable>
  );
});

type BadgeProps = Pick<OrderChipProps, 'backgroundColor' | 'checked' | 'inProgress'> & {
  size: number;
};

/** Memoised apart from the chip: a tab change rewrites the count in every chip of a batch. */
const Badge = memo(function Badge({ size, backgroundColor, checked, inProgress }: BadgeProps) {
  return (
    <View
      style={[styles.badge, { width: size, height: size, borderRadius: size / 2, backgroundColor }]}
    >
      {inProgress ? (
        <Icon name="timer-outline" size={16} color={color.neutral.x100} />
      ) : (
        <Image
          source={checked ? image.icon.CheckMark : image.icon.Cart}
          resizeMode="contain"
          tintColor={color.neutral.x100}
          style={styles.mark}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingRight: 12 },
  unselected: {
    borderWidth: 1,
    borderColor: color.neutral.x400,
    backgroundColor: color.neutral.x100,
  },
  badge: { alignItems: 'center', justifyContent: 'center', marginRight: 8 },
  mark: { width: 16, height: 16 },
  title: { fontFamily: font.body2.family, fontSize: 14, flexShrink: 1, color: color.neutral.x700 },
  selectedTitle: { color: color.neutral.x100 },
});
