/*
 * Makes the worker a member of a store in two writes: first the settings with store and brand,
 * then the profile with the job. The session is changed only after both have succeeded, and that
 * change is what moves the selection screen on to the courses. `runExclusive` wraps the whole
 * sequence, and its busy flag goes to the screen.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type StoreSuggestion } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { postRequest, putRequest } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { useSession } from '@/services/session';
import { alertNetworkError } from '../../shared/alertNetworkError';
import { getPrecisePosition } from '../../shared/getPrecisePosition';
import { savedProfileOf } from '../../shared/useProfileWrites';
import { joinBody, joinSettings } from './storeRules';

/** Saves the store in the worker's settings, and its job in the profile. */
export function useJoinStore() {
  const session = useSession();
  const { isBusy, runExclusive } = useExclusive();
  const [hasJoined, setJoined] = useState(false);

  async function join(suggestion: StoreSuggestion) {
    const settings = joinSettings(suggestion);
    const saved = await putRequest(k.api.UPDATE_USER_SETTINGS, settings);
    // Nothing has changed in the session yet, so the worker can simply join again.
    if (saved.error) {
      errorTrack(new Error('store-update-error'), { error: saved.error });
      return showAlert(strings.networkError);
    }

    // The position is asked for after the settings are saved, and may be undefined; `joinBody`
    // then sends the profile without a new one.
    const request = joinBody(suggestion, session, await getPrecisePosition());
    const { error, traceId } = await postRequest(k.api.USER_DATA, request);
    // The settings are already stored on the server at this point, but the session still lacks
    // them. Another attempt repeats both writes.
    if (error) {
      errorTrack(new Error('update-user'), { error, request, traceId });
      return alertNetworkError(traceId);
    }

    // Both together: with the brand alone, its courses would open for a worker without a job.
    session.applySavedProfile({ ...savedProfileOf(request), settings });
    analyticsTrack('SELECT_ACCEPT_UTG', {
      source: 'REQUIREMENTS_SCREEN',
      vehicleType: session.shopperDetails.vehicle?.type,
      jobType: request.userType,
      storeSelected: settings.storeId,
    });
    // Refreshes from the server in the background. The saved values are already applied, so the
    // sheet need not wait for the answer.
    void session.updateUserData();
    setJoined(true);
    void updateStageInERP(STAGES_ERP.UTG_SELECTED);
  }

  return {
    isBusy,
    hasJoined,
    join: (suggestion: StoreSuggestion) => void runExclusive(() => join(suggestion)),
  };
}
