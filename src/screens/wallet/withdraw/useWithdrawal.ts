/*
 * Runs a withdrawal from the typed amount to the answered payout. Pressing withdraw makes sure
 * that the terms are known and opens the confirmation; only confirming checks the amount and sends
 * the payout. `step` records how far this has come and guards against confirming or closing at the
 * wrong moment. The amount is derived from the text on each render, so the form, the fee and the
 * request agree.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type WithdrawalRequest } from '@/model/Wallet';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiError, postRequestApiClient } from '@/services/api/clients';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { analyticsTrack, convertToPrice, errorTrack, k, withTraceId } from '@/utils';
import { isPaymentUnconfirmed } from '../paymentRules';
import { useWithdrawalTerms } from './useWithdrawalTerms';
import {
  type AmountError,
  amountErrorOf,
  feeFor,
  getMinimumAmountCountry,
  type Terms,
  wholeAmountText,
} from './withdrawalRules';

/** Lets the loading view close before the error dialog opens. */
const ERROR_DELAY_MS = 200;

/**
 * The usual path is from left to right. An invalid amount or a failed payout leads back to
 * 'editing', and so does closing the sheet, except during 'paying'.
 */
type Step = 'editing' | 'confirming' | 'paying' | 'done';

export function useWithdrawal({ navigation, route }: ScreenProps<'WithdrawAmountScreen'>) {
  const { clabeNumber, account, variantId } = route.params;
  const session = useSession();
  const { balance, country, currencySymbol } = session;
  const { terms, bankName, isOpening, ...requests } = useWithdrawalTerms(route.params);
  const [text, setText] = useState('');
  const [error, setError] = useState<AmountError | null>(null);
  /** Errors stay hidden while the worker types the first amount. */
  const [isTouched, setTouched] = useState(false);
  const [step, setStep] = useState<Step>('editing');
  const { isBusy, runExclusive } = useExclusive();

  const digits = convertToPrice(text);
  const amount = Number(digits);
  const minimum = getMinimumAmountCountry(country);
  // Takes the terms as an argument because `proceedWithdraw` may just have fetched them, while
  // `terms` still holds this render's value. A fee that cannot be computed is tracked as 0.
  const costOf = (known: Terms | null) =>
    known && known.freeLeft > 0 ? 'free' : (feeFor(amount, known) ?? 0);

  // Takes the value as an argument because, during typing, `amount` still belongs to the previous
  // text. Returns true if there is an error.
  function checkInputError(value: number): boolean {
    const found = amountErrorOf(value, { minimum, balance, terms });
    setError(found);
    return found !== null;
  }

  function onChangeAmount(typed: string) {
    setText(wholeAmountText(typed, currencySymbol));
    if (isTouched) checkInputError(Number(convertToPrice(typed)));
    else setError(null);
  }

  async function proceedWithdraw() {
    // Terms that failed to load get another try here. If that fails too, the confirmation still
    // opens, without a fee.
    const known = terms ?? (await requests.retrieveWithdrawFee());
    analyticsTrack('SELECT_WITHDRAW_MONEY', {
      source: 'WITHDRAWAL_SCREEN',
      cost: costOf(known),
      sufficient_balance: amount < balance,
    });
    // For Mexico, the account number must pass its check first; otherwise the step stays 'editing'
    // and no sheet opens.
    if (country === 'MX' && !(await requests.validateClabeMX())) return;
    setStep('confirming');
  }

  function onPayoutFailed(failure: ApiError, traceId: string) {
    // Leaving 'paying' first removes the loading view, which the delayed error dialog below relies
    // on.
    setStep('editing');
    if (!isPaymentUnconfirmed(failure)) {
      setTimeout(() => session.updateError({ ...failure, traceId }), ERROR_DELAY_MS);
      return;
    }
    // The payout may have gone through: one more confirmation on this screen would pay it twice.
    // Not `navigate`, which would bring the wallet to the front: the worker may be elsewhere by now.
    navigation.popTo('BalanceScreen');
    showAlert('', withTraceId(strings.paymentUnconfirmed, traceId));
    void session.updateUserData(undefined, { isSilent: true });
  }

  async function finalizeWithdraw() {
    // The sheet is still on screen while it fades out.
    if (step !== 'confirming') return;
    setTouched(true);
    // The sheet opens without any check of the amount, so this is what keeps an amount such as 29,
    // with a minimum of 30, from being sent.
    if (checkInputError(amount)) return setStep('editing');

    setStep('paying');
    const payout = { balance, amount: digits, account: clabeNumber };
    analyticsTrack('SELECT_CONFIRM_WITHDRAW_MONEY', {
      source: 'WITHDRAWAL_DETAIL_SCREEN_MODAL',
      cost: costOf(terms),
      ...payout,
      date: new Date().toISOString(),
    });
    const params: WithdrawalRequest = {
      couponId: variantId,
      amount: digits,
      phone: route.params.phone || session.phone,
    };
    const result = await postRequestApiClient(k.api.DLOCAL_REDEEM, JSON.stringify(params));
    if (result.error) {
      errorTrack(new Error('dlocal-redemption'), { error: result.error, params });
      return onPayoutFailed(result.error, result.traceId);
    }
    setStep('done');
    // The payout may have used up a free withdrawal, so the terms loaded before it no longer hold.
    requests.forgetTerms();
    analyticsTrack('redeem_withdraw_success', { ...payout, date: new Date().toISOString() });
    session.updateBalanceLocally(amount);
    void session.updateUserData(undefined, { isSilent: true });
  }

  function closeSheet() {
    // A running payout keeps its step, so closing cannot bring back a form from which a second
    // payout could be started.
    setStep((current) => (current === 'paying' ? current : 'editing'));
    // The form still holds the amount that was paid out.
    if (step === 'done') navigation.popTo('BalanceScreen');
  }
  // The sheet is closed first so that it does not stay open over the web page.
  const openPage = (url: string) => {
    closeSheet();
    navigation.navigate('WebScreen', { url });
  };
  const errorTexts = {
    belowMinimum: strings.minimumAmount(minimum),
    aboveBalance: strings.amountGreaterThanBalance,
    aboveBalanceWithFee: strings.amountAndCostGreaterThanBalance,
  };

  // Being busy counts as loading only while editing, that is, while the terms or the account are
  // checked; during the payout, 'paying' has its own view.
  return {
    step,
    isLoading: isOpening || (isBusy && step === 'editing'),
    terms,
    bankName,
    text,
    amount,
    fee: feeFor(amount, terms),
    error: error ? errorTexts[error] : undefined,
    onChangeAmount,
    onBlur: () => setTouched(true),
    closeSheet,
    // An empty field is reported at once, without any request. Both presses share one
    // `runExclusive`, so checking and paying cannot overlap.
    onPressWithdraw: () => (text ? void runExclusive(proceedWithdraw) : setError('belowMinimum')),
    onPressConfirm: () => void runExclusive(finalizeWithdraw),
    onPressEditAccount() {
      setError(null);
      setText('');
      const params = { task: 'update', variantId, account, clabeNumber } as const;
      navigation.navigate('WithdrawBankAccountInfoScreen', params);
    },
    onPressPolicy: () => openPage(strings.appPrivacyUrl),
    onPressTerms: () => openPage(strings.appTermsUrl),
  };
}
