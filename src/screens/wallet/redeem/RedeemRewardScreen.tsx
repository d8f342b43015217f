/*
 * Hosts the redemption form for the item in the route and turns a submitted summary into a backend
 * order. The form calls `onSubmit`, `placeOrder` posts the order, and the answer decides between
 * the success and the error screen. Messages about a barcode come back from the form as a string
 * and are shown in a banner above the button.
 */
import { useLayoutEffect, useState } from 'react';
import { Loading } from '@/components/Loading';
import { useExclusive } from '@/lib/useExclusive';
import { type RedemptionSummary } from '@/model/Wallet';
import { useBottomInset } from '@/platform/display/bottomInset';
import { postRequestApiClient } from '@/services/api/clients';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { k } from '@/utils';
import { Banner } from '../components/InformativeMessage';
import { WalletPage } from '../components/WalletPage';
import { isPaymentUnconfirmed } from '../paymentRules';
import { RedeemRewardForm } from './RedeemRewardForm';
import { orderOf } from './redeemRules';
import { trackRedemption } from './useRedeemForm';

/** Misspelt by the backend. */
const INSUFFICIENT_FUNDS = 'Insuficient Funds';

/**
 * Height kept free for the continue button. The bottom inset is added to it, so an inset of 34
 * puts the banner 130 above the bottom edge.
 */
const ABOVE_BUTTON = 96;

export function RedeemRewardScreen({ navigation, route }: ScreenProps<'RedeemRewardScreen'>) {
  const { item } = route.params;
  const session = useSession();
  const [banner, setBanner] = useState<string>();
  const bottomInset = useBottomInset();
  const { isBusy, runExclusive } = useExclusive();
  // A layout effect sets the title before the screen is painted, so no other title shows first.
  useLayoutEffect(() => navigation.setOptions({ title: item.label }), [navigation, item.label]);

  // Success needs the exact status 'submitted'. An answer without an error but with another
  // status, or with a null body, counts as unconfirmed, because the order may have been accepted.
  async function placeOrder(summary: RedemptionSummary) {
    const order = orderOf(summary, session);
    const { data, error } = await postRequestApiClient<{ status?: string } | null>(
      k.api.REDEMPTION_ORDERS,
      order,
    );
    // Tracked once the request has ended, whatever its outcome.
    trackRedemption('onPressNext', item.meta?.taxonomy_id, session.country);
    // Not `navigate`, which would bring the wallet to the front: the worker may be elsewhere by now.
    if (data?.status === 'submitted') {
      // Lowers the displayed balance at once, without waiting for a refresh. `amount` is converted
      // because the calculation needs a number.
      session.updateBalanceLocally(Number(order.amount));
      navigation.push('RedeemSuccessScreen', { summary });
      return;
    }
    navigation.push('RedeemErrorScreen', {
      insufficientBalance: error?.raw.response?.errors?.detail === INSUFFICIENT_FUNDS,
      isUnconfirmed: !error || isPaymentUnconfirmed(error),
    });
  }

  return (
    <WalletPage navigation={navigation}>
      <RedeemRewardForm
        redemptionItem={item}
        userData={session}
        inputs={item.meta?.inputs}
        taxonomyId={item.meta?.taxonomy_id}
        onSubmit={(summary) => void runExclusive(() => placeOrder(summary))}
        onBarcodeError={setBanner}
      />
      {banner ? (
        <Banner
          tone="negative"
          message={banner}
          onPressClose={() => setBanner(undefined)}
          style={{ bottom: ABOVE_BUTTON + bottomInset }}
          testID={testids.redeemRewardScreen.barcodeError}
        />
      ) : null}
      {isBusy ? <Loading /> : null}
    </WalletPage>
  );
}
