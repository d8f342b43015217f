import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { Image, KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CountryPicker } from '@/components/country/CountryPicker';
import { Check } from '@/components/inputs/Check';
import { Input } from '@/components/inputs/Input';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { SAFE_AREA_PADDING } from '@/services/screenMetrics';
import { type ScreenNavigation, type ScreenProps } from '@/services/screen.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { Tutorial } from './Tutorial';
import { useLogin } from './useLogin';

const ids = testids.onboardingScreen;

/** What the worker accepts, with the pages that say it. */
function termsItems(navigation: ScreenNavigation) {
  const page = (event: string, url: string, properties?: object) => () => {
    analyticsTrack(event, properties);
    navigation.navigate('WebScreen', { url });
  };
  return [
    { text: strings.termsText },
    {
      text: strings.termsOfUse,
      action: page('terms_&_conditions', strings.appTermsUrl),
      testID: ids.termsLink,
    },
    { text: strings.comma },
    {
      text: strings.privacy,
      action: page('privacy_and_policy', strings.appPrivacyUrl),
      testID: ids.privacyLink,
    },
    { text: strings.and },
    {
      text: strings.personalDataTransfer,
      // The event's name is data.
      action: page('PEROSNAL_DATA_TRANSFER', strings.appPrivacyUrl, {
        source: 'REGISTRATION_SCREEN',
      }),
      testID: ids.personalDataTransferLink,
    },
  ];
}

export function OnboardingScreen({ navigation }: ScreenProps) {
  const login = useLogin(navigation);
  const [isTyping, setTyping] = useState(false);
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      style={styles.screen}
    >
      <StatusBar style="dark" />
      <Image source={image.img.QuorviBluePrimary} resizeMode="contain" style={styles.brand} />
      <ScrollView
        contentContainerStyle={styles.middle}
        keyboardShouldPersistTaps="handled"
        bounces={false}
      >
        <Tutorial isCompact={isTyping} />
        <Input
          isDark
          value={login.phoneNumber}
          onChangeText={login.onChangePhoneNumber}
          placeholder={strings.loginPhonePlaceholder}
          isPlaceholderCapital={false}
          keyboardType="phone-pad"
          maxLength={12}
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
      </ScrollView>
      <View style={styles.footer}>
        <Check
          isDark
          status={login.terms}
          textItems={termsItems(navigation)}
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
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    paddingTop: SAFE_AREA_PADDING.paddingTop,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom,
    backgroundColor: color.neutral.x100,
  },
  brand: { alignSelf: 'center', width: 104, height: 24, marginVertical: 16 },
  middle: { flexGrow: 1, justifyContent: 'space-evenly' },
  field: { paddingHorizontal: dims.horizontalSpace },
  // The flag stands before the number, though the field's frame holds it behind.
  phone: { flexDirection: 'row-reverse' },
  footer: { paddingHorizontal: dims.horizontalSpace },
});
