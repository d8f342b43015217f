import { useLayoutEffect } from 'react';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { BackButton } from '../../shared/BackButton';
import { useSignupExit } from '../../shared/useSignupExit';

type Navigation = Pick<ScreenNavigation, 'navigate' | 'reset' | 'setOptions'>;

export function useOnboardingHeader(navigation: Navigation, title: string, goBack: () => void) {
  useLayoutEffect(() => {
    navigation.setOptions({ title, headerLeft: () => <BackButton goBack={goBack} /> });
  }, [navigation, title, goBack]);
}

/**
 * The header of a screen on which going back leaves the onboarding, unless `goBack` leads to an
 * earlier step. Its identity must be stable.
 */
export function useOnboardingFrame(navigation: Navigation, title: string, goBack?: () => void) {
  const exit = useSignupExit(navigation, 'login', goBack);
  useOnboardingHeader(navigation, title, goBack ?? exit.confirmSignupExit);
  return exit;
}
