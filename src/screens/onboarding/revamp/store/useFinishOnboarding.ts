/*
 * Supplies the last onboarding screen with the brand's reminders and the action that activates the
 * worker. On mount it refreshes the user data; once a brand id is known it loads that brand's
 * configuration, from which the reminders are derived. Finishing activates the account first and
 * enters the app only if that succeeds.
 */
import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type BrandOnboarding } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { postRequest } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { getBrandConfig, reportBrandFailure } from './storeApi';
import { remindersOf } from './storeRules';

export function useFinishOnboarding(navigation: ScreenNavigation<'FinishOnboardingScreen'>) {
  const { userType, settings, shopperDetails, updateUserData } = useSession();
  const { isBusy, runExclusive } = useExclusive();
  const requests = useLatestRequest();
  /** Null after a failed load. */
  const [brand, setBrand] = useState<BrandOnboarding | null>();
  // Right after a login there is none until the profile has loaded.
  const { brandId } = settings;

  useEffect(() => void updateUserData(), [updateUserData]);

  useEffect(() => {
    // Begun before the test for a brand, so that a change to no brand also outdates a request
    // still under way.
    const isLatest = requests.begin();
    if (!brandId) return;
    void getBrandConfig(brandId).then((config) => {
      if (!isLatest()) return;
      if (config.error) reportBrandFailure('retrieve-store-config', config);
      // Null, unlike undefined, means that loading has ended. After a failure the screen therefore
      // stops waiting and shows no reminders.
      setBrand(config.data?.metadata ?? null);
    });
  }, [brandId, requests]);

  async function activate() {
    const { error, traceId } = await postRequest(k.api.ACTIVATE_USER);
    // Returning here leaves the worker on this screen, so the button can be pressed again.
    if (error) {
      errorTrack(new Error('activate-user'), { error, traceId });
      return showAlert('', strings.networkLost);
    }
    // The activation gives the worker rights that the check-in depends on.
    void updateUserData();
    navigation.navigate('App');
    // Not awaited: the worker is already on the way into the app, and the stage report must not
    // hold that up.
    void updateStageInERP(STAGES_ERP.ONBOARDING_COMPLETED);
    analyticsTrack('SELECT_END_ONBOARDING', {
      source: 'END_ONBOARDING_SCREEN',
      vehicleType: shopperDetails.vehicle?.type ?? 'none',
      jobType: userType,
      storeSelected: settings.storeId,
    });
  }

  return {
    reminders: brand ? remindersOf(brand) : [],
    isLoading: isBusy || (!!brandId && brand === undefined),
    onPressFinish: () => void runExclusive(activate),
  };
}
