import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { withTraceId } from '@/services/format/formatters';
import { type SessionError, useSession } from '@/services/session';
import { ErrorView } from './ErrorView';

/** The worker has logged in on another phone. */
const SECOND_LOGIN = 409;

type Props = { error: SessionError; goToGate: () => void };

export function ErrorHandler({ error, goToGate }: Props) {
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

  return (
    <AppModal>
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
