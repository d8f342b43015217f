/*
 * Draws a checkbox followed by a sentence whose segments can each have their own press action. The
 * component keeps no state: a press on the box only calls the handler, and the tick changes when
 * the parent passes a new status.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { color } from '@/theme/color';
import { typeface, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { Text } from '../Text';

type CheckProps = {
  /**
   * The states exclude each other, so a box in error is shown, and announced, as unchecked.
   */
  status?: 'initial' | 'checked' | 'error';
  /** One sentence, made of plain and pressable segments. */
  textItems?: readonly { text: string; action?: () => void; testID?: string }[];
  /**
   * Called for presses on the box only. The text beside it reacts just where a segment has an
   * action.
   */
  onCheckButtonPressHandler?: () => void;
  testID?: string;
  /**
   * Darkens the text, not the background.
   */
  isDark?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

export function Check(props: CheckProps) {
  const { status = 'initial', textItems = [], isDark = false } = props;
  const isError = status === 'error';
  const isChecked = status === 'checked';
  return (
    <View style={[styles.row, props.containerStyle]}>
      <TouchableOpacity
        role="checkbox"
        aria-checked={isChecked}
        aria-label={textItems.map(({ text }) => text).join('')}
        activeOpacity={0.8}
        hitSlop={hitSlopFor(20)}
        onPress={props.onCheckButtonPressHandler}
        testID={props.testID}
        style={[styles.box, isChecked && styles.checked, isError && styles.error]}
      >
        {isChecked ? <Icon name={icons.check} size={16} color={color.neutral.x100} /> : null}
      </TouchableOpacity>
      {textItems.length ? (
        <View style={styles.texts}>
          {textItems.map(({ text, action, testID }, position) => (
            <Text
              key={position}
              numberOfLines={5}
              onPress={action}
              underlined={action && !isError ? 'underline' : 'none'}
              testID={testID}
              textStyle={[styles.text, isDark && styles.darkText, isError && styles.errorText]}
            >
              {text}
            </Text>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The order in which the component lists the text styles matters: errorText comes after darkText,
 * so the error colour wins on either background.
 */
const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'flex-start' },
  box: {
    width: rem(18.6),
    height: rem(20),
    borderRadius: rem(3),
    borderWidth: rem(1),
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: color.neutral.x300,
    backgroundColor: color.neutral.x100,
  },
  checked: { borderColor: color.positive.x700, backgroundColor: color.positive.x700 },
  error: { borderColor: color.negative.x700 },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', marginLeft: rem(8) },
  text: { ...typeface(font.body3), color: color.neutral.x500 },
  darkText: { color: color.neutral.x700 },
  errorText: { ...typeface(font.body2), color: color.negative.x700 },
});
