/*
 * Renders a titled group of radio buttons from a list of options, with an error below. The parent
 * owns the choice: a press passes the option's value to getChoice, and the dot moves once
 * selectedItem changes.
 */
import { type StyleProp, StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { rem } from '@/theme/rem';
import { Text } from '../Text';
import { FieldError } from './FieldError';
import { RadioButton } from './RadioButton';

type RadioListProps<Value> = {
  /**
   * Undefined renders nothing at all, not even the title or error, while an empty array still
   * shows both. Values should be distinct, because each option equal to selectedItem is drawn as
   * selected.
   */
  items?: readonly { caption?: string; value: Value }[];
  /** Compared strictly with each option's value. */
  selectedItem?: Value;
  /**
   * Called on every press, also for the option already selected.
   */
  getChoice?: (value: Value) => void;
  direction?: 'row' | 'column';
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  error?: string;
  /** For light backgrounds. */
  isDark?: boolean;
  /**
   * A prefix: "vehicle" gives "vehicle-label" for the title and "vehicle-0" for the first option.
   */
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
  itemContainerStyle?: StyleProp<ViewStyle>;
};

/**
 * Value is inferred from the props, so getChoice receives the same type the items hold. Objects
 * match by reference only, so an equal copy as selectedItem selects nothing.
 */
export function RadioList<Value>(props: RadioListProps<Value>) {
  const { items, title, error, isDark, testID = '' } = props;
  if (!items) return null;
  return (
    <View role="radiogroup" aria-label={title} style={props.containerStyle}>
      {title ? (
        <Text
          testID={`${testID}-label`}
          textStyle={[styles.title, isDark && styles.darkTitle, props.titleStyle]}
        >
          {title}
        </Text>
      ) : null}
      <View style={[styles.options, { flexDirection: props.direction ?? 'column' }]}>
        {items.map(({ caption, value }, position) => (
          <View key={position} style={props.itemContainerStyle}>
            <RadioButton
              id={position}
              caption={caption}
              isSelected={value === props.selectedItem}
              isDark={isDark}
              onPress={() => props.getChoice?.(value)}
              testID={`${testID}-${position}`}
            />
          </View>
        ))}
      </View>
      <FieldError error={error} fontSize={15} textStyle={styles.error} />
    </View>
  );
}

/**
 * Space is shared around the options along the chosen direction, which shows mainly in a row, as a
 * column is normally only as tall as its options.
 */
const styles = StyleSheet.create({
  title: { ...face(font.body2), color: color.neutral.x100 },
  darkTitle: { color: color.neutral.x700 },
  options: { width: '100%', justifyContent: 'space-around', marginTop: rem(8) },
  error: { marginTop: rem(8), marginBottom: rem(-8) },
});
