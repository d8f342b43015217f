import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { rem } from '@/theme/rem';

type ThreeButtonsProps = {
  firstText?: string;
  secondText?: string;
  thirdText?: string;
  firstOnPress?: () => void;
  secondOnPress?: () => void;
  thirdOnPress?: () => void;
  showThirdButton?: boolean;
  /** Visual only: a press still calls the handler, which says what is missing. */
  firstButtonDisabled?: boolean;
  regularFont?: StyleProp<TextStyle>;
  boldFont?: StyleProp<TextStyle>;
};

export function ThreeButtons(props: ThreeButtonsProps) {
  const outlined = [styles.label, styles.outlinedLabel, props.regularFont];
  return (
    <View>
      {props.showThirdButton ? (
        <Button
          text={props.thirdText}
          textStyle={outlined}
          containerStyle={[styles.outlined, styles.third]}
          onPress={props.thirdOnPress}
        />
      ) : null}
      <View style={styles.row}>
        <Button
          text={props.secondText}
          textStyle={outlined}
          containerStyle={[styles.outlined, styles.half]}
          onPress={props.secondOnPress}
        />
        <Button
          text={props.firstText}
          textStyle={[styles.label, styles.filledLabel, props.boldFont]}
          containerStyle={[
            styles.half,
            styles.filled,
            props.firstButtonDisabled && styles.disabled,
          ]}
          onPress={props.firstOnPress}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  half: { width: '48%', height: rem(46), borderRadius: rem(5) },
  third: { width: '100%', height: 40, marginBottom: 6, borderRadius: rem(5) },
  outlined: { borderWidth: 1, borderColor: color.brand.primary },
  filled: { backgroundColor: color.brand.primary },
  disabled: { backgroundColor: color.neutral.x300 },
  label: { ...face(font.subtitle1), textAlign: 'center', textTransform: 'uppercase' },
  outlinedLabel: { color: color.brand.primary },
  filledLabel: { color: color.neutral.x100 },
});
