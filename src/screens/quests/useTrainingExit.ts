/*
 * Holds whether the exit question is open. The back button opens it, cancelling closes it, and
 * confirming closes it, clears the session data behind a full-screen loader and then navigates to
 * onboarding.
 */
import { useState } from 'react';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useBackOverride } from '@/services/navigation/useBackOverride';
import { useSession } from '@/services/session';
import { type QuestList } from './useQuestList';

/** Makes the hardware back button ask a trainee to confirm, then log out to onboarding. */
export function useTrainingExit(isEnabled: boolean, navigation: ScreenNavigation, list: QuestList) {
  const { clearData } = useSession();
  const [isLeavingTraining, setLeaving] = useState(false);

  useBackOverride(navigation, () => setLeaving(true), isEnabled);

  return {
    isLeavingTraining,
    cancelSignupExit: () => setLeaving(false),
    async exitSignup() {
      setLeaving(false);
      // Covers the list while the data is being cleared, so it cannot be used meanwhile.
      list.set({ isFullScreenLoading: true });
      await clearData();
      list.stopLoading();
      navigation.navigate('OnboardingScreen');
    },
  };
}
