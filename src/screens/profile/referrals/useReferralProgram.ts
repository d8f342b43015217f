/*
 * Loads the referral answer, turns it into blocks through blocksOf and supplies the press
 * handlers. The request and the push tag depend only on whether the worker has a code, so they run
 * again when that changes. Each handler tracks its event first and then copies, shares or
 * navigates.
 */
import { useEffect, useState } from 'react';
import { Toast } from '@/app-components/toast/Toast';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { strings } from '@/locales';
import { type ReferralWorker } from '@/model/routeParams/profile';
import { copyText } from '@/platform/device/clipboard';
import { share } from '@/platform/device/share';
import { showAlert } from '@/platform/dialogs/alert';
import { push } from '@/platform/vendors/push';
import { getResponse } from '@/services/api/clients';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { getCountryMetaData, k } from '@/utils';
import { blocksOf, isPresent, type ReferralBlocks, type ReferralInfo } from './referralRules';
import { trackReferral } from './trackReferral';

const showCopiedToast = () =>
  Toast.show({ type: 'success', text2: strings.referralCodeSuccesfullyCopied, position: 'bottom' });

/**
 * Sharing can end in a copy to the clipboard, and only that result shows the toast. A rejection is
 * turned into 'closed', so callers can drop the promise without an unhandled rejection.
 */
async function shareText(title: string, message: string) {
  // A cancelled share rejects in the browser.
  const result = await share.send({ title, message, url: k.stores.url }).catch(() => 'closed');
  if (result === 'copied') showCopiedToast();
}

export function useReferralProgram(navigation: ScreenNavigation, worker: ReferralWorker) {
  const { referralCode, currencySymbol } = worker;
  const hasReferralCode = isPresent(referralCode);
  // The initializer function runs on the first render only, so the currency stays the same for as
  // long as the screen is mounted.
  const [currency] = useState(() => getCountryMetaData().currency);
  /** Undefined while loading. */
  const [blocks, setBlocks] = useState<ReferralBlocks>();
  const requests = useLatestRequest();

  useEffect(() => {
    // Taken before the request starts, so that an answer overtaken by a newer request is dropped
    // below and cannot replace newer blocks.
    const isLatest = requests.begin();
    const params = { hasReferralCode };
    void getResponse<ReferralInfo | null>(k.api.REFERRALS_INFO, { params }).then(
      ({ data, error }) => {
        if (!isLatest()) return;
        // An error gives an empty object and not undefined, since undefined would keep the screen
        // loading. An empty answer becomes an object without a campaign, which blocksOf turns into
        // noCampaign or comingSoon.
        setBlocks(error ? {} : blocksOf(data ?? {}, hasReferralCode));
        // 404 only means that the country has no referral program.
        if (error && error.statusCode !== 404) showAlert('', strings.networkError);
      },
    );
    push.sendTags({ [k.storageKeys.HAS_REFERRAL_CODE]: hasReferralCode ? '1' : '0' });
  }, [hasReferralCode, requests]);

  return {
    blocks,
    currency,
    onPressHowItWorks: () => {
      trackReferral('SELECT_HOW_IT_WORKS', worker);
      navigation.navigate('ReferralsHowItWorks', {
        webViewStyles: { marginTop: -50 },
        url: strings.referralHowItWorksURL,
      });
    },
    onPressCode: async () => {
      trackReferral('SELECT_COPY_CODE', worker);
      // The check comes first, so nothing is copied without a code, and the toast waits until
      // copyText reports success.
      if (hasReferralCode && (await copyText(referralCode))) showCopiedToast();
    },
    // The reward is passed in by the screen because it exists only on the referrer body, which the
    // screen has already narrowed.
    onPressShareCode: (friendReward: number) => {
      trackReferral('SELECT_SHARE_CODE', worker);
      const code = referralCode ?? '';
      const message = strings.referralShareCodeMessage(
        friendReward,
        currency,
        code,
        currencySymbol,
      );
      void shareText(strings.referralShareTitle, message);
    },
    onPressShareApp: () => {
      trackReferral('SELECT_SHARE_APP', worker);
      void shareText(strings.referralButton, strings.shareAppLinks);
    },
  };
}
