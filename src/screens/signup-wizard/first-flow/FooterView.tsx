/*
 * Draws the button at the foot of a signup step. The two optional flags are reduced to one look,
 * which picks the container style and the colours of the text and the spinner, while the press
 * handler stays attached in every look.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';

const { brand, neutral } = color;

type Props = {
  buttonPressHandler: () => void;
  isLoading: boolean;
  isFinalStep?: boolean;
  /** Changes only the look: the step decides whether a press counts. */
  isDisabled?: boolean;
  testID: string;
};

export function FooterView({
  buttonPressHandler,
  isLoading,
  isFinalStep,
  isDisabled,
  testID,
}: Props) {
  // Disabled wins over final: with both flags set the button is grey, yet its text is still
  // signupFinish, because the text depends on isFinalStep alone. Each look must also be a key of
  // `styles`.
  const look = isDisabled ? 'disabled' : isFinalStep ? 'final' : 'next';
  return (
    <View style={styles.footer}>
      <Button
        text={isFinalStep ? strings.signupFinish : strings.next}
        onPress={() => buttonPressHandler()}
        isLoading={isLoading}
        indicatorColor={look === 'final' ? neutral.x100 : brand.primary}
        fontColor={look === 'next' ? brand.primary : neutral.x100}
        containerStyle={styles[look]}
        testID={testID}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { minHeight: '10%', justifyContent: 'center', paddingHorizontal: rem(24) },
  next: { borderWidth: 1, borderColor: brand.primary, backgroundColor: neutral.x100 },
  final: { backgroundColor: brand.primary },
  disabled: { backgroundColor: neutral.x300 },
});
