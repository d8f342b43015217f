/*
 * Promotes the trainee in a fixed order: profile, settings, check-out from the store, restart. If
 * either save fails, the chain stops before the check-out and an alert offers a retry, which
 * begins with the profile again. Both the first attempt and the retry go through runExclusive.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { restartApp } from '@/platform/lifecycle/restart';
import { useProfileWrites } from '@/screens/onboarding/shared/useProfileWrites';
import { k } from '@/services/config';
import { checkOutContext, stopBGLocationContext } from '@/services/fences/checkOut';
import { withTraceId } from '@/services/format/formatters';
import { useSession } from '@/services/session';
import { storage } from '@/services/storage/storage';
import { NO_TRACE_ID } from '../useSignupWrites';
import { promotionBody, promotionSettings } from './secondFlowRules';

/** The check-out reads the stored check-in, so it comes first. Its outcome changes nothing. */
async function leaveTrainingStore() {
  const { CHECKIN_ID, CHECKIN_RECORD, LAST_CHECKIN_RECORD } = k.storageKeys;
  await checkOutContext('manual', false).catch(() => false);
  await stopBGLocationContext();
  for (const key of [CHECKIN_ID, CHECKIN_RECORD, LAST_CHECKIN_RECORD])
    await storage.removeItem(key);
}

/** Turns the trainee into a trained helper, and restarts the app as one. */
export function usePromotion() {
  const profile = useSession();
  const { saveProfile, saveSettings } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const [isRestarting, setRestarting] = useState(false);

  function changeUserTypeId() {
    void runExclusive(promote);
  }

  function offerRetry(traceId: string) {
    const retry = { text: strings.retry, onPress: changeUserTypeId };
    // Retry is the only button and the alert cannot be dismissed otherwise, so the trainee is not
    // left between the two saves without a way on.
    showAlert(strings.errorTitle, withTraceId(strings.networkError, traceId), [retry], {
      cancelable: false,
    });
  }

  async function promote() {
    const promotion = await saveProfile(promotionBody(profile));
    if (promotion.error) return offerRetry(promotion.traceId);
    const settings = await saveSettings(promotionSettings());
    if (settings.error) return offerRetry(NO_TRACE_ID);
    // Not set back to false, so the loading state lasts until the restart even after the exclusive
    // run has ended.
    setRestarting(true);
    // The restart follows even if the location service or the storage fails, because the promotion
    // is already saved by then.
    await leaveTrainingStore().finally(restartApp);
  }

  return { isLoading: isBusy || isRestarting, changeUserTypeId };
}
