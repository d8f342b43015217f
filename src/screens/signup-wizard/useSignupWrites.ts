import { strings } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { alertNetworkError } from '@/screens/onboarding/shared/alertNetworkError';
import { registrationRefusal } from '@/screens/onboarding/shared/registrationRules';
import { useProfileWrites } from '@/screens/onboarding/shared/useProfileWrites';
import { type ApiError } from '@/services/api/clients';
import { errorTrack } from '@/services/errors';

/** Settings writes are not traced. */
export const NO_TRACE_ID = 'n/a';

export function reportFailedUpdate(error: ApiError, request: object, traceId: string) {
  errorTrack(new Error('update-user'), { error, request, traceId });
  alertNetworkError(traceId);
}

/** Profile writes that tell the worker about a failure, and resolve to whether they succeeded. */
export function useSignupWrites() {
  const { saveProfile, register } = useProfileWrites();

  async function postUserData(request: UserDataUpdate): Promise<boolean> {
    const { error, traceId } = await saveProfile(request);
    if (error) reportFailedUpdate(error, request, traceId);
    return !error;
  }

  async function postOnboarding(
    request: UserDataUpdate,
    errorName: string,
    onCodeRefused: (message: string) => void,
  ): Promise<boolean> {
    const { error, traceId } = await register(request);
    if (!error) return true;
    errorTrack(new Error(errorName), { error, request, traceId });
    const refusal = registrationRefusal(error);
    if (refusal.kind === 'referralCode') onCodeRefused(refusal.message);
    else if (refusal.kind === 'alreadyRegistered') showAlert(strings.userAlreadyRegistered);
    else alertNetworkError(traceId);
    return false;
  }

  return { postUserData, postOnboarding };
}
