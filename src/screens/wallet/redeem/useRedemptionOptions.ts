/*
 * Loads the redemption options for the signed-in worker and decides where a press on one of them
 * leads. The built-in cash option stands first and the backend's offers follow it. Cash goes
 * through checks of the profile and the balance and then a request for the saved bank account,
 * which picks the next screen; the other options go straight to the redemption screen. The session
 * supplies the country, the balance and the connection state for all of this.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type RedemptionOption } from '@/model/Wallet';
import { showAlert } from '@/platform/dialogs/alert';
import { getListApiClient } from '@/services/api/clients';
import { useLoadWhenOnline } from '@/services/hooks/requestHooks';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTrack, errorTrack, isValidRfc, k } from '@/utils';
import { getBankAccount } from '../account/accountApi';
import { fullNameOf } from '../account/accountRules';
import { getMinimumAmountCountry } from '../withdraw/withdrawalRules';

/** The withdrawal is built into the app; the backend offers only the other options. */
const cashOption = (minimum: string): RedemptionOption => ({
  id: '233a2521-ebc0-4962-9d30-e540e963ee67',
  type: 'CASH',
  label: strings.withdrawFunds,
  description: `${strings.from} ${minimum}`,
  image_uri: k.api.WITHDRAWAL_LOGO,
  variants: [{ amount: 50, available: true, id: '0' }],
});

export function useRedemptionOptions(navigation: ScreenNavigation) {
  const session = useSession();
  const { country = '', userType, userId, hasInternet, updateError } = session;
  const [options, setOptions] = useState<RedemptionOption[]>([]);
  const [isLoading, setLoading] = useState(false);
  const { isBusy, runExclusive } = useExclusive();
  const isMounted = useIsMounted();
  const minimum = getMinimumAmountCountry(country);

  useLoadWhenOnline(userId, hasInternet, async () => {
    setLoading(true);
    const { data, error, traceId } = await getListApiClient<RedemptionOption>(
      `${k.api.REDEMPTION_OPTIONS}?country=${encodeURIComponent(country)}` +
        `&user_type=${encodeURIComponent(userType)}&user_id=${encodeURIComponent(userId)}`,
    );
    // The list is copied because `sort` reorders in place. A missing order counts as 0, so orders
    // 2, none and 1 come out as none, 1, 2; equal orders keep the backend's sequence.
    const offered = [...(data ?? [])].sort((a, b) => (a.order ?? 0) - (b.order ?? 0));
    setOptions([cashOption(`${session.currencySymbol}${minimum}`), ...offered]);
    setLoading(false);
    // The error is handled after the options are set, so the cash option is offered even when the
    // load fails.
    if (!error) return;
    errorTrack(new Error('redemption-options'), { error });
    updateError({ ...error, traceId });
  });

  async function openSavedAccount(variantId: string) {
    const { data: account, error, traceId } = await getBankAccount();
    // The request may outlive the screen; without this check, a late reply would open a withdrawal
    // screen over whatever the worker has moved on to.
    if (!isMounted.current) return;
    // Not `navigate`, which would bring the wallet to the front: the worker may be elsewhere by now.
    if (!error) {
      navigation.push('WithdrawAmountScreen', {
        clabeNumber: account.number,
        fullName: fullNameOf(account.accountHolder),
        phone: session.phone,
        variantId,
        account,
      });
    } else if (error.statusCode === 404) {
      // A 404 is taken to mean that no account is saved yet, so it leads to creating one instead
      // of to an error.
      navigation.push('WithdrawBankAccountInfoScreen', { task: 'create', variantId });
    } else {
      updateError({ ...error, traceId });
    }
  }

  function startWithdrawal({ variants }: RedemptionOption) {
    const rfcError = country === 'MX' && isValidRfc(session.shopperDetails.document?.rfcNumber);
    if (rfcError) {
      showAlert('', strings.addRfcMessage, [
        { text: strings.cancel, style: 'cancel' },
        { text: strings.addRfc, onPress: () => navigation.navigate('UpdateProfileScreen') },
      ]);
    } else if (session.balance < minimum) {
      navigation.navigate('WithdrawInsufficientBalanceScreen', { name: strings.withdrawFunds });
    } else {
      void runExclusive(() => openSavedAccount(variants?.[0]?.id ?? ''));
    }
  }

  function onPressOption(item: RedemptionOption) {
    // Only an explicit false stops the press; a connection state that is still undefined lets it
    // through.
    if (hasInternet === false) return;
    if (item.type === 'CASH') return startWithdrawal(item);
    analyticsTrack(`SELECT_${item.meta?.taxonomy_id ?? ''}`, { source: 'REDEEM_WITHDRAW_START' });
    navigation.navigate('RedeemRewardScreen', { item });
  }

  // `isBusy` covers the request for the saved account, so callers see one loading flag for both
  // the list and the start of a withdrawal.
  return { options, isLoading: isLoading || isBusy, onPressOption };
}
