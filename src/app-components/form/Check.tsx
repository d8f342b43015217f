import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';
import { family } from './formFieldStyles';

const { color, font } = tokens.qo;

type CheckProps = {
  value: string;
  /** "checked", "error", or anything else for a box that is neither. */
  status?: string;
  isDark?: boolean;
  textFont?: string;
  containerStyle?: StyleProp<ViewStyle>;
  onCheckButtonPressHandler?: () => void;
};

export function Check(props: CheckProps) {
  const isChecked = props.status === 'checked';
  const isError = props.status === 'error';
  return (
    <View style={[styles.row, props.containerStyle]}>
      <Pressable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={props.value}
        onPress={props.onCheckButtonPressHandler}
        testID={componentTheme.testids.forms.checkbox}
        style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      >
        <View
          style={[
            styles.box,
            props.isDark && styles.darkBox,
            isChecked && styles.checkedBox,
            isError && styles.errorBox,
          ]}
        >
          {isChecked ? (
            <Image
              source={componentTheme.image.icon.Check}
              resizeMode="contain"
              tintColor={color.neutral.x100}
              style={styles.tick}
            />
          ) : null}
        </View>
      </Pressable>
      <Text
        style={[
          styles.text,
          props.isDark && styles.darkText,
          isError && styles.errorText,
          family(props.textFont),
        ]}
      >
        {props.value}
      </Text>
    </View>
  );
}

const BOX_SIZE = { width: 18.6, height: 20 };
/** Enlarges the touch target without affecting the layout. */
const TOUCH_PADDING = 13;
const BELOW_TOP = rem(2);

const styles = StyleSheet.create({
  // One line of text, padded so that the touch targets of adjacent rows do not overlap.
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'flex-start' },
  touch: { margin: -TOUCH_PADDING, marginTop: BELOW_TOP - TOUCH_PADDING, padding: TOUCH_PADDING },
  pressed: { opacity: 0.8 },
  box: {
    ...BOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: color.neutral.x100,
    backgroundColor: color.neutral.x100,
  },
  darkBox: { borderColor: color.neutral.x400 },
  checkedBox: { borderColor: color.positive.x700, backgroundColor: color.positive.x700 },
  errorBox: { borderColor: color.negative.x700, backgroundColor: color.neutral.x100 },
  tick: { width: 12, height: 12 },
  text: { ...typeface(font.body1), flex: 1, marginLeft: rem(8), color: color.neutral.x100 },
  darkText: { color: color.neutral.x700 },
  errorText: { color: color.negative.x700 },
});
