/*
 * Draws the bar at the bottom of a step, with an optional line that opens the sign-up help and a
 * button that is shown unless switched off. It holds no state: the caller supplies the press
 * handler and the loading flag, and guards against repeated presses itself.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { Button } from '@/components/Button';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { openSignupHelp } from '@/screens/onboarding/shared/openSignupHelp';
import { color, shade } from '@/theme/color';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { CONTENT_SPACING } from '@/theme/screenMetrics';

type Props = {
  buttonPressHandler: () => void;
  /**
   * Reaches only the button, so the help link is not affected by it.
   */
  isLoading?: boolean;
  /**
   * Falls back to strings.next, which is read on each render and not once at load.
   */
  text?: string;
  showHelp?: boolean;
  /**
   * Without the button, text, testID, isLoading and the press handler have no effect.
   */
  showButton?: boolean;
  testID?: string;
};

export function FooterView({ showHelp, showButton = true, text = strings.next, ...props }: Props) {
  return (
    <ActionBar style={styles.footer}>
      {showHelp ? (
        <View style={styles.help}>
          <Icon name={icons.helpCircle} size={25} color={color.informative.x700} />
          <Text size="regular">{strings.signupFooterQuestion}</Text>
          <Text size="regular" color="blue" onPress={() => void openSignupHelp()}>
            {strings.signupFooterQuestionAction}
          </Text>
        </View>
      ) : null}
      {showButton ? (
        <Button
          text={text}
          noUppercase
          backgroundColor={color.brand.primary}
          isLoading={props.isLoading}
          onPress={() => props.buttonPressHandler()}
          containerStyle={styles.button}
          testID={props.testID}
        />
      ) : null}
    </ActionBar>
  );
}

/**
 * The minimum height leaves room to grow when the help line wraps or both parts are shown. The
 * negative vertical offset casts the shadow upwards, over the content above the bar.
 */
const styles = StyleSheet.create({
  footer: {
    minHeight: '10%',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: rem(24),
    paddingTop: 12,
    paddingBottom: CONTENT_SPACING,
    backgroundColor: color.neutral.x100,
    boxShadow: `0 -1px 4px ${shade('26')}`,
  },
  help: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
  button: { marginVertical: 0 },
});
