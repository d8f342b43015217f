import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { StepOverlays } from '../../shared/StepOverlays';
import { Footer } from '../frame/Footer';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { useOnboardingFrame } from '../frame/useOnboardingFrame';
import { BulletList } from './BulletList';
import { useFinishOnboarding } from './useFinishOnboarding';

const nextSteps = [
  ['calendar', 'reserveYourTurns'],
  ['person', 'showUpInStore'],
  ['checkin', 'doTheCheckin'],
] as const;

/** The last screen of the onboarding, whose button activates the account. */
export function FinishOnboardingScreen({ navigation }: ScreenProps<'FinishOnboardingScreen'>) {
  const { name, country } = useSession();
  const exit = useOnboardingFrame(navigation, strings.welcomeTitle);
  const { reminders, isLoading, onPressFinish } = useFinishOnboarding(navigation);

  return (
    <View style={onboardingScreenStyles.root}>
      <ScrollView contentContainerStyle={onboardingScreenStyles.page}>
        <Text size="xlarge" fontFamily="bold">
          {strings.youAreWelcomeName(name)}
        </Text>
        <Text size="medium" fontFamily="bold" textStyle={styles.heading}>
          {strings.haveThisInCount}
        </Text>
        <BulletList
          items={reminders}
          onOpenCredential={() => navigation.navigate('DigitalIDModalScreen')}
        />
        <Text size="medium" fontFamily="bold" textStyle={styles.heading}>
          {strings.whatIsNext}
        </Text>
        {nextSteps.map(([picture, text]) => (
          <View key={text} style={styles.step}>
            <Image aria-hidden source={image.img.Onboarding[picture]} style={styles.picture} />
            <Text size="regular" textStyle={styles.stepText}>
              {strings[text]}
            </Text>
          </View>
        ))}
      </ScrollView>
      <Footer
        text={strings.finish}
        buttonPressHandler={onPressFinish}
        isLoading={isLoading}
        country={country}
        testID={testids.onboardingRevamp.finishOnboardingScreen.finishButton}
      />
      <StepOverlays needsProfile isLoading={isLoading} exit={exit} />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 12 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 56, height: 56 },
  stepText: { flex: 1 },
});
