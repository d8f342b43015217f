import { useLayoutEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { BackButton } from '@/screens/onboarding/shared/BackButton';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';

export type StepNavigation = Pick<ScreenNavigation, 'navigate' | 'reset' | 'setOptions' | 'goBack'>;

/** The header floats over the step, which must leave `headerHeight` free for it. */
export function useStepHeader(navigation: StepNavigation, title: string, goBack: () => void) {
  const latest = useLatest(goBack);
  useLayoutEffect(() => {
    navigation.setOptions({
      title,
      headerTitleAlign: 'center',
      headerStyle: { backgroundColor: color.brand.primary },
      headerLeft: () => <BackButton goBack={() => latest.current()} />,
    });
  }, [navigation, title, latest]);
}
