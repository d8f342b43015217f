import { useEffect, useState } from 'react';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { type QuestList } from './useQuestList';

/** Whoever is in training leaves it for the sign-up, and is asked first. */
export function useTrainingExit(isAsked: boolean, navigation: ScreenNavigation, list: QuestList) {
  const { clearData } = useSession();
  const [isLeavingTraining, setLeaving] = useState(false);

  useEffect(() => {
    if (!isAsked) return;
    return onBackPress(() => {
      setLeaving(true);
      return true;
    });
  }, [isAsked]);

  return {
    isLeavingTraining,
    cancelSignupExit: () => setLeaving(false),
    async exitSignup() {
      setLeaving(false);
      list.set({ isFullScreenLoading: true });
      await clearData();
      list.stopLoading();
      navigation.navigate('OnboardingScreen');
    },
  };
}
