import { useCallback, useState } from 'react';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useBackOverride } from '@/services/navigation/useBackOverride';
import { useSession } from '@/services/session';

type Navigation = Pick<ScreenNavigation, 'navigate' | 'reset' | 'setOptions'>;

/** Lets the confirmation close before the navigator is replaced. */
const GATE_DELAY_MS = 250;

/** Logs out and leaves the login as the sign-up stack's only route. */
export function useExitToLogin(navigation: Navigation) {
  const { clearData } = useSession();
  return async () => {
    await clearData();
    navigation.reset({ index: 0, routes: [{ name: 'OnboardingScreen' }] });
  };
}

/**
 * Going back from a sign-up step asks for confirmation, then logs out, unless `goBack` leads to an
 * earlier step. Hand the result to `StepOverlays`. The trainee's screens live in the main app, so they
 * leave through the gate.
 */
export function useSignupExit(
  navigation: Navigation,
  exitTo: 'login' | 'gate' = 'login',
  goBack?: () => void,
) {
  const { clearData } = useSession();
  const exitToLogin = useExitToLogin(navigation);
  const [state, setState] = useState<'staying' | 'confirming' | 'leaving'>('staying');
  const confirmSignupExit = useCallback(() => setState('confirming'), []);
  useBackOverride(navigation, goBack ?? confirmSignupExit);

  async function exitSignup() {
    setState('leaving');
    if (exitTo === 'login') return exitToLogin();
    await clearData();
    setTimeout(() => navigation.navigate('AuthScreen'), GATE_DELAY_MS);
  }

  return { state, confirmSignupExit, cancelSignupExit: () => setState('staying'), exitSignup };
}

export type SignupExit = ReturnType<typeof useSignupExit>;
