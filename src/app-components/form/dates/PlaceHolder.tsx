import dayjs from 'dayjs';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../../hitSlop';
import { BOX_HEIGHT, boxStateStyle } from '../formFieldStyles';

const { color, font } = tokens.qo;

export type PickerStyles = {
  dateInput?: StyleProp<ViewStyle>;
  dateIcon?: StyleProp<ImageStyle>;
  dateText?: StyleProp<TextStyle>;
  placeholderText?: StyleProp<TextStyle>;
};

type Props = {
  value?: Date;
  format: string;
  /** Shown while there is no value. */
  initialValue?: string;
  icon: ImageSourcePropType;
  /** The accessibility label. */
  label?: string | null;
  error?: string;
  isDark?: boolean;
  customStyles?: PickerStyles;
  onPress: () => void;
};

/** The box that shows a date or time and opens its picker. */
export function PlaceHolder(props: Props) {
  const { value, initialValue = '', label, customStyles } = props;
  const shown = value ? dayjs(value).format(props.format) : initialValue;
  return (
    <Pressable
      role="button"
      aria-label={[label, shown].filter(Boolean).join(', ')}
      hitSlop={hitSlopFor(BOX_HEIGHT)}
      onPress={props.onPress}
      style={[boxStateStyle(props), styles.box, customStyles?.dateInput]}
    >
      <Text
        numberOfLines={1}
        style={[
          styles.text,
          value ? customStyles?.dateText : [styles.empty, customStyles?.placeholderText],
        ]}
      >
        {shown}
      </Text>
      <Image
        source={props.icon}
        resizeMode="contain"
        tintColor={props.error ? color.negative.x700 : undefined}
        style={[styles.icon, customStyles?.dateIcon]}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  text: { ...typeface(font.body1), flex: 1, color: color.neutral.x700 },
  empty: { color: color.neutral.x500 },
  icon: { width: rem(24), height: rem(24) },
});
