/*
 * Draws the first login step: the tutorial, the phone number with its country picker, the consent
 * check and the start button. The values and handlers of the form come from one `useLogin` call,
 * and the screen itself keeps only whether the phone input has focus. That flag shrinks the
 * tutorial while the keyboard needs the room. Policy links open in the `WebScreen` route, with
 * URLs supplied by the same hook.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CountryPicker } from '@/components/country/CountryPicker';
import { Check } from '@/components/inputs/Check';
import { Input } from '@/components/inputs/Input';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { LoginPage } from './LoginPage';
import { Tutorial } from './Tutorial';
import { useLogin } from './useLogin';

const ids = testids.onboardingScreen;

/**
 * Derived from the hook's return value, so it follows any change made there.
 */
type Links = ReturnType<typeof useLogin>['links'];

/** The consent sentence, with links to each policy. */
function termsItems(navigation: ScreenNavigation, { appTermsUrl, appPrivacyUrl }: Links) {
  // Returns a press handler instead of acting at once, because the items are built on every
  // render. When pressed, it records the event before navigating. `properties` stays undefined for
  // the links that pass none.
  const page = (event: string, url: string, properties?: object) => () => {
    analyticsTrack(event, properties);
    navigation.navigate('WebScreen', { url });
  };
  // The pieces are in reading order and form one sentence, so moving one changes the text. Those
  // without an `action` are plain words. The last two links open the same privacy URL and differ
  // in their analytics event and test ID.
  return [
    { text: strings.termsText },
    {
      text: strings.termsOfUse,
      action: page('terms_&_conditions', appTermsUrl),
      testID: ids.termsLink,
    },
    { text: strings.comma },
    {
      text: strings.privacy,
      action: page('privacy_and_policy', appPrivacyUrl),
      testID: ids.privacyLink,
    },
    { text: strings.and },
    {
      text: strings.personalDataTransfer,
      // The misspelt analytics event name is data: keep it.
      action: page('PEROSNAL_DATA_TRANSFER', appPrivacyUrl, {
        source: 'REGISTRATION_SCREEN',
      }),
      testID: ids.personalDataTransferLink,
    },
  ];
}

export function OnboardingScreen({ navigation }: ScreenProps) {
  // Call this once per screen: the input, the check and the button must share one state for the
  // start handler to see what was typed and accepted.
  const login = useLogin();
  // Set on focus and cleared on blur, so the tutorial gets its full size back when the input is
  // left.
  const [isTyping, setTyping] = useState(false);
  // The start button has a second action that needs a press of 5000 ms, long enough not to be
  // triggered by an ordinary tap. The picker shows the first of the country's calling codes with a
  // plus sign, so ['52'] becomes '+52'; the list needs at least one entry.
  return (
    <LoginPage
      head={
        <Image source={image.img.QuorviBluePrimary} resizeMode="contain" style={styles.brand} />
      }
      footer={
        <View style={styles.footer}>
          <Check
            isDark
            status={login.terms}
            textItems={termsItems(navigation, login.links)}
            onCheckButtonPressHandler={login.onPressTerms}
            testID={ids.termsCheckButton}
          />
          <Button
            text={strings.start}
            noUppercase
            backgroundColor={color.brand.primary}
            isLoading={login.isLoading}
            onPress={login.onPressStart}
            onLongPress={login.onLongPressStart}
            delayLongPress={5000}
            testID={ids.nextButton}
          />
        </View>
      }
    >
      <Tutorial isCompact={isTyping} />
      <Input
        isDark
        value={login.phoneNumber}
        onChangeText={login.onChangePhoneNumber}
        placeholder={login.links.loginPhonePlaceholder}
        isPlaceholderCapital={false}
        keyboardType="phone-pad"
        error={login.phoneNumberError}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        testID={ids.phoneNumberInput}
        styleContainer={styles.phone}
        mainContainerStyle={styles.field}
        customView={
          <CountryPicker
            cca2={login.country.cca2}
            callingCode={`+${login.country.callingCode[0]}`}
            onCountrySelected={login.onCountrySelected}
          />
        }
      />
    </LoginPage>
  );
}

/**
 * The input and the footer share the same horizontal padding, which keeps their edges aligned.
 */
const styles = StyleSheet.create({
  brand: { alignSelf: 'center', width: 104, height: 24, marginVertical: 16 },
  field: { paddingHorizontal: dims.horizontalSpace, paddingBottom: 8 },
  // `Input` renders its custom view after the text; the flag belongs before it.
  phone: { flexDirection: 'row-reverse' },
  footer: { paddingHorizontal: dims.horizontalSpace },
});
