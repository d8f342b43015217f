import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { headerHeight } from '@/components/header/headerStyles';
import { StepOverlays } from '@/screens/onboarding/shared/StepOverlays';
import { useSignupExit } from '@/screens/onboarding/shared/useSignupExit';
import { color } from '@/theme/color';
import { type StepNavigation, useStepHeader } from '../useStepHeader';

type Props = {
  navigation: StepNavigation;
  title: string;
  isLoading?: boolean;
  /** False for a step that only informs. */
  needsProfile?: boolean;
  children: ReactNode;
};

/** The header and overlays of the Mexican flow, in which going back always offers to log out. */
export function StepFrame({ navigation, title, isLoading, needsProfile = true, children }: Props) {
  const exit = useSignupExit(navigation);
  useStepHeader(navigation, title, exit.confirmSignupExit);
  return (
    <View style={styles.root}>
      {children}
      <StepOverlays needsProfile={needsProfile} isLoading={isLoading} exit={exit} />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, paddingTop: headerHeight, backgroundColor: color.neutral.x200 },
});
