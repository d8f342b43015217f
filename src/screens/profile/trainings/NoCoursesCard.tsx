/*
 * Shows a card with a fixed heading, the caller's reason why there are no courses, and a button
 * back. It holds no state and does not navigate by itself.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/app-components/Button';
import { Card } from '@/components/Card';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';

/**
 * The caller decides what going back means: the list of brands pops to the top of the stack, while
 * the list of courses goes back one screen. The label is upper-cased here, so the translation can
 * keep its normal case.
 */
export const NoCoursesCard = ({ text, onPressBack }: { text: string; onPressBack: () => void }) => (
  <Card containerStyle={styles.card}>
    <Text size="medium" fontFamily="bold" textAlign="center">
      {strings.oops}
    </Text>
    <Text size="regular" textAlign="center">
      {text}
    </Text>
    <Button
      text={strings.questGoBack.toUpperCase()}
      onPress={onPressBack}
      containerStyle={styles.button}
      textStyle={styles.label}
    />
  </Card>
);

const styles = StyleSheet.create({
  card: { width: 'auto', gap: 12, marginHorizontal: dims.horizontalSpace, marginTop: 6 },
  button: {
    height: dims.buttonHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: color.brand.primary,
  },
  label: { ...face(font.button), color: color.brand.primary },
});
