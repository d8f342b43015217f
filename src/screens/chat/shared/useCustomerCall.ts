import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { type CallResult } from '@/services/calls/customerCalls';

/** Places one call at a time, and tells the worker when it fails. */
export function useCustomerCall() {
  const { isBusy: isCalling, runExclusive } = useExclusive();

  /** Resolves to whether the call was placed. */
  async function placeCall(call: () => Promise<CallResult>): Promise<boolean> {
    const result = await runExclusive(call);
    if (result?.error) showAlert(strings.errorTitle, result.error);
    return !!result && !result.error;
  }

  return { isCalling, placeCall };
}
