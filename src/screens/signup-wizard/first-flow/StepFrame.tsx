/*
 * Wraps the content of a step in a page with the header, back handling and overlays around it. On
 * the entry step the header's back action and the back override lead to the same dialog, which
 * asks before the sign-up is left; on later steps the header calls the navigation's own goBack.
 * The overlays show loading while the caller is busy or while the exit runs.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PageView } from '@/components/container/PageView';
import { headerHeight } from '@/components/header/headerStyles';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { StepOverlays } from '@/screens/onboarding/shared/StepOverlays';
import { useExitToLogin } from '@/screens/onboarding/shared/useSignupExit';
import { useBackOverride } from '@/services/navigation/useBackOverride';
import { color } from '@/theme/color';
import { type StepNavigation, useStepHeader } from '../useStepHeader';

type Props = {
  navigation: StepNavigation;
  /** There is no earlier step on the stack, so going back offers to log out. */
  isEntry?: boolean;
  isLoading?: boolean;
  children: ReactNode;
};

/** The header, back handling and overlays of the four steps. */
export function StepFrame({ navigation, isEntry = false, isLoading, children }: Props) {
  const exitSignup = useExitToLogin(navigation);
  const { isBusy: isLeaving, runExclusive } = useExclusive();

  const confirmSignupExit = () =>
    showAlert(strings.signupExitTitle, strings.signupExitMessage, [
      {
        text: strings.signupExitConfirm,
        style: 'destructive',
        // Going through runExclusive lets isLeaving report the running exit, so the overlays show
        // loading for it without help from the caller.
        onPress: () => void runExclusive(exitSignup),
      },
      { text: strings.signupExitCancel, style: 'cancel' },
    ]);

  useBackOverride(navigation, confirmSignupExit, isEntry);
  useStepHeader(navigation, strings.signupTitle, isEntry ? confirmSignupExit : navigation.goBack);

  return (
    <PageView style={styles.root}>
      {children}
      <StepOverlays needsProfile isLoading={isLoading || isLeaving} />
    </PageView>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, paddingTop: headerHeight, backgroundColor: color.neutral.x100 },
});
