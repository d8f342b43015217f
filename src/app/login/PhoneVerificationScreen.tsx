/*
 * Draws the step where the worker types the code sent to their phone. `useVerification` owns the
 * code and a state name, and the screen maps that state to what is shown: a spinner, a resend link
 * or a blocked button. Typing, sending and resending go back to the hook, which also receives
 * `navigation` to leave the screen.
 */
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Spinner } from '@/app-components/Spinner';
import { BackButton } from '@/components/header/BackButton';
import { Input } from '@/components/inputs/Input';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type VerificationParams } from '@/model/routeParams/app';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { testids } from '@/theme/testids';
import { LoginPage } from './LoginPage';
import { useVerification } from './useVerification';

const ids = testids.phoneVerifyScreen;
/**
 * Stands in when the route carries no parameters. It lives outside the component so that the hook
 * gets the same object on every render.
 */
const none: VerificationParams = { userId: '', phoneNumber: '', countryCode: '', deviceToken: '' };

/**
 * Asks for just the two navigation methods, so a caller can pass a small object instead of a full
 * navigation.
 */
type Props = Pick<ScreenProps<'PhoneVerificationScreen'>, 'route'> & {
  navigation: Pick<ScreenNavigation, 'navigate' | 'goBack'>;
};

export function PhoneVerificationScreen({ navigation, route }: Props) {
  // With the fallback, the phone number is an empty string and its line is blank, but the screen
  // still renders.
  const params = route.params ?? none;
  const { state, code, setCode, onPressNext, onPressResend } = useVerification(navigation, params);
  // 'end' counts as checking too, so the button stays disabled in that state and cannot send the
  // code a second time.
  const isChecking = state === 'validate-otp' || state === 'end';
  // The area above the input has three looks: the resend link in 'offer-resend', a spinner in
  // 'idle' and 'receive-otp', and nothing in other states. While a code is being checked, the
  // spinner on the button is therefore the only one. The input takes at most 4 characters.
  return (
    <LoginPage head={<BackButton goBack={navigation.goBack} color={color.neutral.x700} />}>
      <View style={styles.content}>
        <QoText type="heading5" color={color.neutral.x700} isCentred>
          {strings.verificationCodeTitle}
        </QoText>
        <QoText type="heading5" color={color.neutral.x700} isCentred>
          {params.phoneNumber}
        </QoText>
        <View style={styles.resend}>
          {state === 'offer-resend' ? (
            <QoText
              role="button"
              type="button"
              color={color.brand.primary}
              onPress={onPressResend}
              style={styles.link}
            >
              {strings.resendCode}
            </QoText>
          ) : null}
          {state === 'idle' || state === 'receive-otp' ? <Spinner size="small" /> : null}
        </View>
        <Input
          isDark
          otpInput
          autoFocus
          value={code}
          onChangeText={setCode}
          placeholder={strings.enterVerificationCode}
          isPlaceholderCapital={false}
          keyboardType="phone-pad"
          maxLength={4}
          testID={ids.verifyCodeInput}
          style={styles.centred}
        />
        <View>
          <QoButton
            label={strings.next}
            disabled={isChecking}
            onPress={onPressNext}
            testID={ids.nextButton}
            containerStyle={styles.next}
          />
          {isChecking ? <Spinner style={styles.checking} /> : null}
        </View>
      </View>
    </LoginPage>
  );
}

/**
 * The fixed height of `resend` stops the input from jumping when the link and the spinner come and
 * go. `checking` is positioned absolutely over the right end of the button, so it takes no space;
 * its `top` of 8 matches the button's top margin.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: dims.horizontalSpace, gap: 4 },
  centred: { textAlign: 'center' },
  resend: { height: 48, alignItems: 'center', justifyContent: 'center' },
  link: { padding: 12, textAlign: 'center' },
  next: { alignSelf: 'stretch', marginTop: 8 },
  checking: { position: 'absolute', top: 8, bottom: 0, right: 16 },
});
