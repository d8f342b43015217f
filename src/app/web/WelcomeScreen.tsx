import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { links } from '@/platform/lifecycle/links';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';

const white = color.neutral.x100;

/** A contact link that the worker's country lacks is empty or "NA". */
const open = (url: string) => {
  if (url && url !== 'NA') links.open(url).catch(() => {});
};

const Link = ({ text, url }: { text: string; url: string }) =>
  text ? (
    <QoText
      type="subtitle1"
      role="link"
      color={white}
      onPress={() => open(url)}
      style={styles.link}
    >
      {text}
    </QoText>
  ) : null;

/** The last sign-up screen. Back is disabled: it only leads into the app. */
export function WelcomeScreen({ navigation, route }: ScreenProps<'WelcomeScreen'>) {
  const { handleShowReferredDialog } = useSession();
  useFocusEffect(useCallback(() => onBackPress(() => true), []));

  const onPressStart = () => {
    void handleShowReferredDialog();
    navigation.navigate('App');
  };
  return (
    <View style={styles.screen}>
      <ScrollView style={styles.text} contentContainerStyle={styles.content}>
        <Image source={image.img.Welcome} resizeMode="contain" style={styles.picture} />
        <QoText type="heading1" color={white} isCentred>
          {strings.welcomeTitle}
        </QoText>
        {route.params?.isInvoicingUserRegistered ? (
          <>
            <QoText color={white} isCentred>
              {strings.startRegister}
              <Link text={strings.appInvoicingClient} url={strings.appInvoicingClientUrl} />
              {'\n'}
              {strings.registerUserFromYourPC}
            </QoText>
            <QoText color={white} isCentred>
              {strings.welcomeMessage}
            </QoText>
          </>
        ) : (
          <>
            <Icon name={icons.alertCircle} size={65} color={color.negative.x300} />
            <QoText color={white} isCentred>
              {strings.thereWas}
              <QoText type="subtitle1" color={white}>
                {strings.error}
              </QoText>
              {strings.contactUs}
              <Link text={strings.appWhatsApp} url={strings.appWhatsAppUrl} />
              {strings.sendUsMessage}
              <Link text={strings.appFacebook} url={strings.appFacebookUrl} />
            </QoText>
          </>
        )}
      </ScrollView>
      <Button
        text={strings.getStarted}
        noUppercase
        backgroundColor={white}
        onPress={onPressStart}
        testID={testids.welcomeScreen.getStartedButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    gap: 16,
    backgroundColor: color.brand.primary,
    ...SAFE_AREA_PADDING,
  },
  // As tall as its content, or as what the button leaves of a small screen.
  text: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: 16 },
  picture: { width: '80%', height: 220 },
  link: { textDecorationLine: 'underline' },
});
