import { CommonActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { ErrorHandler } from '@/components/container/ErrorHandler';
import { Loading } from '@/components/Loading';
import { ModalConfirmExit } from '@/components/modals/ModalConfirmExit';
import { useSession } from '@/services/session';
import { type SignupExit } from './useSignupExit';

type Props = {
  isLoading?: boolean;
  /** Covers the step until the profile has loaded, which takes a moment after a login. */
  needsProfile?: boolean;
  exit?: SignupExit;
};

/**
 * A sign-up step's modals: the session's error view, the loading overlay and the exit confirmation.
 * Earlier steps stay mounted underneath, so only the focused one shows any.
 */
export function StepOverlays({ isLoading, needsProfile, exit }: Props) {
  const { error, userId } = useSession();
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  if (!isFocused) return null;
  if (error) {
    const goToGate = () => navigation.dispatch(CommonActions.navigate('AuthScreen'));
    return <ErrorHandler error={error} goToGate={goToGate} />;
  }
  if (isLoading || (needsProfile && !userId) || exit?.state === 'leaving') return <Loading />;
  if (exit?.state !== 'confirming') return null;
  return (
    <ModalConfirmExit
      onCancel={exit.cancelSignupExit}
      onConfirmExit={() => void exit.exitSignup()}
    />
  );
}
