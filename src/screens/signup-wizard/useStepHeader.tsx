import { useLayoutEffect } from 'react';
import { useLatest } from '@/lib/useLatest';
import { BackButton } from '@/screens/onboarding/shared/BackButton';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';

export type StepNavigation = Pick<ScreenNavigation, 'navigate' | 'reset' | 'setOptions' | 'goBack'>;

/** In characters. A longer title would be cut off. */
const MAX_FULL_SIZE_TITLE = 20;

/** The header floats over the step, which must leave `headerHeight` free for it. */
export function useStepHeader(navigation: StepNavigation, title: string, goBack: () => void) {
  const latest = useLatest(goBack);
  useLayoutEffect(() => {
    navigation.setOptions({
      title,
      headerTitleAlign: 'center',
      headerTitleStyle: title.length > MAX_FULL_SIZE_TITLE ? { fontSize: rem(17) } : undefined,
      headerStyle: { backgroundColor: color.brand.primary },
      headerLeft: () => <BackButton goBack={() => latest.current()} />,
    });
  }, [navigation, title, latest]);
}
