/*
 * Draws the bottom bar of an onboarding step: a help line that opens the WhatsApp chat and, if a
 * handler is given, the button that moves on. It keeps no state; the screen decides through the
 * props when the button can be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { onOpenWhatsAppAssistance } from '@/services/account/supportChat';
import { analyticsTrack } from '@/services/analytics';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { onboardingComponentStyles } from './onboardingStyles';

type Props = {
  /** Without it only the help line shows. */
  buttonPressHandler?: () => void;
  /**
   * Disables the button just as `isDisabled` does, which keeps a second press from submitting
   * again while the first is under way.
   */
  isLoading: boolean;
  isDisabled?: boolean;
  /**
   * An empty text falls back to `strings.next` too, not just a missing one.
   */
  text?: string;
  /**
   * Goes to the button; the help link has a fixed id of its own.
   */
  testID: string;
  country?: string;
};

export function Footer({ buttonPressHandler, country = '', ...props }: Props) {
  const onHelpClick = () => {
    // Not awaited, so the event below is tracked without waiting for the chat to open.
    void onOpenWhatsAppAssistance(country);
    analyticsTrack('SELECT_CHATBOT', { source: 'PROFILING_SCREEN' });
  };

  return (
    <ActionBar style={onboardingComponentStyles.footer}>
      <View style={styles.help}>
        <Icon
          name={icons.helpCircle}
          size={20}
          color={color.informative.x500}
          style={styles.icon}
        />
        <Text size="regular">{strings.signupFooterQuestion} </Text>
        <Text
          size="medium"
          color="blue"
          underlined="underline"
          onPress={onHelpClick}
          testID={testids.onboardingRevamp.helpButton}
        >
          {strings.signupFooterQuestionAction}
        </Text>
      </View>
      {buttonPressHandler ? (
        <QoButton
          label={props.text || strings.next}
          disabled={props.isDisabled || props.isLoading}
          onPress={() => buttonPressHandler()}
          containerStyle={styles.button}
          testID={props.testID}
        />
      ) : null}
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  help: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  icon: { marginEnd: rem(10) },
  button: { alignSelf: 'stretch', marginTop: 15 },
});
