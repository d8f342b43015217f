import { View } from 'react-native';
import { strings } from '@/locales';
import { settings } from '@/platform/settings';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { StepOverlays } from '../../shared/StepOverlays';
import { onboardingScreenStyles } from '../frame/onboardingStyles';
import { useOnboardingFrame } from '../frame/useOnboardingFrame';
import { VideoPage } from '../frame/VideoPage';

export function GreetingScreen({ navigation }: ScreenProps<'GreetingScreen'>) {
  const { name, country } = useSession();
  const exit = useOnboardingFrame(navigation, strings.signupWelcomeTitle(name));
  const { GREETING_VIDEO_ID, GREETING_VIDEO_ID_BR } = settings.videos;
  const videoId = country && (country === 'BR' ? GREETING_VIDEO_ID_BR : GREETING_VIDEO_ID);

  const onContinuePress = () => {
    navigation.navigate('SignupScreen');
    analyticsTrack('SELECT_INTERESTED_LEAD', { source: 'WELCOME_SCREEN' });
  };

  return (
    <View style={onboardingScreenStyles.root}>
      <VideoPage videoId={videoId} onPressJoin={onContinuePress} />
      <StepOverlays needsProfile exit={exit} />
    </View>
  );
}
