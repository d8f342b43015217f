import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useId, useSyncExternalStore } from 'react';
import { createLiveState } from '@/lib/liveState';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { withTraceId } from '@/services/format/formatters';
import { type SessionError, useSession } from '@/services/session';
import { ErrorView } from './ErrorView';

/** The worker has logged in on another phone. */
const SECOND_LOGIN = 409;

type Props = { error: SessionError; goToGate: () => void };

/** The mounted handlers, of which the first shows the error. */
const queue = createLiveState<string[]>([]);

/** Every mounted screen has a handler. The focused screen's goes first, if it has one. */
function useIsFirstHandler(): boolean {
  const id = useId();
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    queue.replace(navigation?.isFocused() ? [id, ...queue.get()] : [...queue.get(), id]);
    return () => queue.replace(queue.get().filter((other) => other !== id));
  }, [id, navigation]);
  return useSyncExternalStore(queue.subscribe, () => queue.get()[0] === id);
}

export function ErrorHandler({ error, goToGate }: Props) {
  const isFirst = useIsFirstHandler();
  const { userId, clearData, updateError, updateUserData } = useSession();
  const { statusCode, statusText, traceId } = error;
  const isLoginOver = error.isLoginOver === true || statusCode === SECOND_LOGIN;

  const onPressOk = async () => {
    updateError(null);
    if (isLoginOver) {
      await clearData();
      goToGate();
    } else if (!userId) {
      // Without a profile the app is stuck on the splash screen, or blank after login.
      await updateUserData();
    }
  };

  if (!isFirst) return null;
  return (
    <AppModal isAppWide>
      <ErrorView
        message={
          statusText
            ? withTraceId(`${strings.networkError}\n\n${statusText}`, traceId ?? 'n/a')
            : strings.errorMessage
        }
        buttonText={isLoginOver ? strings.understood : strings.ok}
        onPress={() => void onPressOk()}
      />
    </AppModal>
  );
}
