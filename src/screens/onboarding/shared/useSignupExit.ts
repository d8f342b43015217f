import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';

type Navigation = Pick<ScreenNavigation, 'navigate' | 'reset' | 'setOptions'>;

/** Lets the confirmation close before the navigator is replaced. */
const GATE_DELAY_MS = 250;

/**
 * Replaces going back while the screen is focused, so that screens opened on top of it still close
 * normally. The iOS back gesture cannot be intercepted and is turned off.
 */
export function useBackOverride(navigation: Navigation, onBack: () => void, isEnabled = true) {
  const latest = useLatest(onBack);

  useLayoutEffect(() => {
    navigation.setOptions({ gestureEnabled: !isEnabled });
  }, [navigation, isEnabled]);

  useFocusEffect(
    useCallback(() => {
      if (!isEnabled) return;
      return onBackPress(() => {
        latest.current();
        return true;
      });
    }, [isEnabled, latest]),
  );
}

/** Logs out and leaves the login as the sign-up stack's only route. */
export function useExitToLogin(navigation: Navigation) {
  const { clearData } = useSession();
  return async () => {
    await clearData();
    navigation.reset({ index: 0, routes: [{ name: 'OnboardingScreen' }] });
  };
}

/**
 * Going back from a sign-up step asks for confirmation, then logs out. Hand the result to
 * `StepOverlays`. The trainee's screens live in the main app, so they leave through the gate.
 */
export function useSignupExit(navigation: Navigation, exitTo: 'login' | 'gate' = 'login') {
  const { clearData } = useSession();
  const exitToLogin = useExitToLogin(navigation);
  const [state, setState] = useState<'staying' | 'confirming' | 'leaving'>('staying');
  const confirmSignupExit = useCallback(() => setState('confirming'), []);
  useBackOverride(navigation, confirmSignupExit);

  async function exitSignup() {
    setState('leaving');
    if (exitTo === 'login') return exitToLogin();
    await clearData();
    setTimeout(() => navigation.navigate('AuthScreen'), GATE_DELAY_MS);
  }

  return { state, confirmSignupExit, cancelSignupExit: () => setState('staying'), exitSignup };
}

export type SignupExit = ReturnType<typeof useSignupExit>;
