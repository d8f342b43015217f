import { useEffect, useState } from 'react';
import { getResponse } from '@/services/api/clients';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession, userDataOf, workerProperties } from '@/services/session';
import { analyticsTrack, getCountryMetaData, k } from '@/utils';

type Amounts = { referrerRewardAmount?: number | null; refereeRewardAmount?: number | null };

/** The referral offer, shown only when both referrer and referee get a reward. */
export function useReferral(navigation: ScreenNavigation) {
  const session = useSession();
  const { referralCode } = session;
  const [amount, setAmount] = useState<number | null>(null);

  useEffect(() => {
    if (referralCode === null) return;
    let isStale = false;
    const params = { hasReferralCode: true };
    void getResponse<Amounts>(k.api.REFERRALS_INFO, { params }).then(({ data }) => {
      const isOffered = data?.referrerRewardAmount && data.refereeRewardAmount;
      if (isOffered && !isStale) setAmount(data.referrerRewardAmount ?? null);
    });
    return () => {
      isStale = true;
    };
  }, [referralCode]);

  const onOpenReferralPlan = () => {
    navigation.navigate('InviteFriendsScreen', { userData: userDataOf(session) });
    analyticsTrack('SELECT_REFERRAL_PROGRAM', {
      source: 'MAP',
      ...workerProperties(session),
      referralCode,
    });
  };

  const offer = amount ? { amount, currency: getCountryMetaData().currency } : null;
  return { offer, onCloseMessage: () => setAmount(null), onOpenReferralPlan };
}
