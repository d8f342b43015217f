/*
 * Fills the page with a video and puts the button for joining in a bar below it. The player is
 * mounted only while the screen has the focus, so it stops when another screen covers this one and
 * is created anew on return.
 */
import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { YouTubePlayer } from '@/components/video/YouTubePlayer';
import { strings } from '@/locales';
import { testids } from '@/theme/testids';
import { onboardingComponentStyles, onboardingScreenStyles } from './onboardingStyles';

/**
 * Without a `videoId` the dark area stays empty and the button still works; only `isDisabled`
 * blocks it.
 */
type Props = { videoId?: string; isDisabled?: boolean; onPressJoin: () => void };

/** A video above the join button. */
export function VideoPage({ videoId, isDisabled, onPressJoin }: Props) {
  // The screen stays mounted under later ones, where the video would keep playing.
  const isFocused = useIsFocused();
  return (
    <>
      <View style={onboardingScreenStyles.videoPlayerContainer}>
        {isFocused && videoId ? <YouTubePlayer videoId={videoId} /> : null}
      </View>
      <ActionBar style={onboardingComponentStyles.footer}>
        <QoButton
          label={strings.iWantToJoin}
          disabled={isDisabled}
          onPress={onPressJoin}
          containerStyle={onboardingComponentStyles.wideButton}
          testID={testids.onboardingRevamp.greetingButton}
        />
      </ActionBar>
    </>
  );
}
