/*
 * Keeps the state of one redemption form and turns the user's events into changes of it. Choosing
 * a company loads its services; for a bill these bring the length limits, which in turn start the
 * lookup of a number that was already entered. The lookup fills in the account and the amount, and
 * pressing continue passes a summary to `onSubmit` once the form is complete and no lookup is
 * running. Services and lookups have separate trackers of the latest request, so a late reply is
 * dropped without disturbing the other kind.
 */
import { useEffect, useRef, useState } from 'react';
import { isRecord } from '@/lib/isRecord';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings, type TextKey } from '@/locales';
import {
  type RedemptionBarcodeReply,
  type RedemptionBarcodeRequest,
  type RedemptionInput,
  type RedemptionOption,
  type RedemptionService,
  type RedemptionSummary,
} from '@/model/Wallet';
import { getListApiClient, postRequestApiClient } from '@/services/api/clients';
import { requireValidBody } from '@/services/api/responseChecks';
import { useFetchRedemptionCompanies } from '@/services/hooks/requestHooks';
import { type Session } from '@/services/session';
import { maskPhoneNumber, type RedemptionAnalytics } from '@/services/wallet/walletHelpers';
import { analyticsTrack, errorTrack, findAnalyticId, k } from '@/utils';
import {
  centsText,
  emptyForm,
  fitsLimits,
  type RedeemForm,
  summaryOf,
  typedAmountText,
  validityOf,
  withCompany,
  withoutBillAmount,
  withServices,
} from './redeemRules';

export type RedeemRewardFormProps = {
  redemptionItem: RedemptionOption;
  userData: Pick<Session, 'country' | 'currencySymbol' | 'hasInternet' | 'updateError'>;
  inputs?: RedemptionInput[] | null;
  taxonomyId?: string | null;
  onSubmit: (summary: RedemptionSummary) => void;
  /** Shows the text in the screen's banner; without a text, hides the banner. */
  onBarcodeError: (text?: string) => void;
};

/** Sends one of an option's analytics events, if the option has it. */
export function trackRedemption(
  event: Exclude<keyof RedemptionAnalytics, 'source'>,
  taxonomyId: string | null | undefined,
  country: string | undefined,
) {
  const { [event]: name, source } = findAnalyticId(taxonomyId, country);
  if (name && source) analyticsTrack(name, { source });
}

/**
 * A status that is not listed here yields no notice, and `lookUpBill` then passes undefined to
 * `onBarcodeError`, which hides the banner.
 */
const billNotices = new Map<unknown, TextKey>([
  ['ask_user_for_amount', 'enterAmountManually'],
  ['transaction_in_progress', 'transactionInProgress'],
]);

export function useRedeemForm(props: RedeemRewardFormProps) {
  const { userData, onBarcodeError } = props;
  const { country = '', currencySymbol, hasInternet, updateError } = userData;
  const serviceType = props.redemptionItem.id;
  const inputs = props.inputs ?? [];
  const [companies, isLoading] = useFetchRedemptionCompanies({ ...userData, serviceType });
  // The account type is settled on the first render: one phone input makes it a phone form, and
  // inputs that arrive later do not change it.
  const [form, setForm] = useState(() =>
    emptyForm(inputs.some((input) => input.input_type === 'phone') ? 'phone' : 'barcode'),
  );
  const [isLookingUp, setLookingUp] = useState(false);
  const [isSubmitted, setSubmitted] = useState(false);
  const serviceRequests = useLatestRequest();
  const lookups = useLatestRequest();
  /** Whether the entered bill number has been looked up, or is being looked up. */
  const hasLookup = useRef(false);

  // Merges into the newest state rather than the `form` of this render, so a reply that arrives
  // late does not undo what was entered meanwhile.
  const update = (changes: Partial<RedeemForm>) => setForm((last) => ({ ...last, ...changes }));
  const track = (event: Parameters<typeof trackRedemption>[0]) =>
    trackRedemption(event, props.taxonomyId, country);

  // A cancelled lookup returns before it clears its own loading flag, so the flag must be cleared
  // here. Resetting `hasLookup` lets `onLimits` look up a number again.
  function cancelLookup() {
    lookups.cancel();
    hasLookup.current = false;
    setLookingUp(false);
  }

  /** Plans, services and the bill service all come from the same list. */
  async function loadServices(companyId: string) {
    const isLatest = serviceRequests.begin();
    if (hasInternet === false) return setForm((last) => withServices(last, null));
    const { data, error, traceId } = await getListApiClient<RedemptionService>(
      `${k.api.REDEMPTION_SERVICES}?service_type=${encodeURIComponent(serviceType)}` +
        `&company=${encodeURIComponent(companyId)}&country=${encodeURIComponent(country)}`,
    );
    // Tracked before the check for the latest request, so the failure of a superseded load is
    // still recorded, though the user sees nothing of it.
    if (error) errorTrack(new Error('redemption-options'), { error });
    if (!isLatest()) return;
    setForm((last) => withServices(last, data));
    if (error) updateError({ ...error, traceId });
    else if (form.accountType === 'barcode' && data.length === 0) onBarcodeError(strings.emptyList);
  }

  function onChooseCompany(companyId: string, companyName: string) {
    // Choosing the same company again keeps the form, the lookup and the banner, but still reaches
    // `loadServices` below, which gives a failed load another try.
    if (companyId !== form.companyId) {
      cancelLookup();
      onBarcodeError();
    }
    setForm((last) => withCompany(last, companyId, companyName));
    const hasServicePicker = inputs.some(
      ({ list_type: list }) => list === 'services' || list === 'recharge_plans',
    );
    if (hasServicePicker || form.accountType === 'barcode') void loadServices(companyId);
    track('onSelectCompanyPicker');
  }

  // A service without a price leaves the amount empty, and `summaryOf` then yields null.
  // `isAmountOfPlan` protects the price from `withoutBillAmount` and the chosen service from
  // `withServices`.
  function onChooseService(serviceId: string, cents?: number | null) {
    const amount = cents == null ? '' : centsText(cents, currencySymbol);
    update({ serviceId, amount, isAmountOfPlan: true });
    track('onSelectPlanpicker');
  }

  async function lookUpBill(barcode: string) {
    const isLatest = lookups.begin();
    hasLookup.current = true;
    setLookingUp(true);
    const params: RedemptionBarcodeRequest = {
      barcode,
      service_type_id: serviceType,
      company_id: form.companyId,
    };
    const { data, error } = requireValidBody(
      await postRequestApiClient<RedemptionBarcodeReply>(k.api.REDEMPTION_BARCODE, params),
      isRecord,
    );
    if (error) errorTrack(new Error('redemption-barcode'), { error, params });
    if (!isLatest()) return;
    setLookingUp(false);
    // A scanned number enters the field only now.
    if (error) {
      // After a failed lookup the amount can be typed, so the form can still be completed by hand.
      update({ account: barcode, isAmountEditable: true });
      return onBarcodeError(strings.tryAnotherInvoiceNumber);
    }
    // A missing amount becomes 0 cents, which `validityOf` rejects, so the form cannot be
    // submitted before a positive amount is typed.
    update({
      account: barcode,
      amount: centsText(data.amount ?? 0, currencySymbol),
      isAmountOfPlan: false,
      isAmountEditable: data.status === 'ask_user_for_amount',
    });
    const notice = billNotices.get(data.status);
    onBarcodeError(notice && strings[notice]);
  }

  // The number may have been entered before the company's limits had loaded.
  const { onLimits } = useStable({
    onLimits() {
      const { account } = form;
      if (account && fitsLimits(account, form) && !hasLookup.current) void lookUpBill(account);
    },
  });
  // Runs whenever the limits object is replaced. If 10 digits are typed before limits of 8 to 12
  // arrive, `onChangeText` cannot look them up, but this effect does. `hasLookup` prevents a
  // repeat when reloading the same company builds an equal object.
  useEffect(() => onLimits(), [onLimits, form.limits]);

  function onScan(barcode: string) {
    if (!barcode) return;
    // The old bill's amount goes at once, although the field keeps its old number until the reply
    // arrives.
    if (barcode !== form.account) setForm(withoutBillAmount);
    void lookUpBill(barcode);
  }

  function onChangeText({ input_type: type, selected_key: key }: RedemptionInput, text: string) {
    if (key === 'amount') {
      update({ amount: typedAmountText(text, currencySymbol), isAmountOfPlan: false });
    } else if (type === 'phone') {
      update({ account: maskPhoneNumber(text, country) ?? '' });
    } else {
      // Bills print the number in groups, separated by blanks or by hyphens of any kind.
      const account = text.replace(/[\s\u2010-\u2015-]/g, '');
      setForm((last) => ({ ...withoutBillAmount(last), account }));
      // With limits of 8 to 12, the 8th digit and each one up to the 12th start a new lookup, and
      // only the latest may change the form. A length outside the limits cancels the running one.
      if (account && fitsLimits(account, form)) void lookUpBill(account);
      else cancelLookup();
    }
  }

  function onPressContinue() {
    setSubmitted(true);
    const summary = summaryOf(form, userData);
    // While a lookup runs, the account and amount may still change, so the press submits nothing.
    if (summary && !isLookingUp) props.onSubmit(summary);
  }

  return {
    form,
    inputs,
    companies,
    isLoading,
    isLookingUp,
    isSubmitted,
    validity: validityOf(form, userData),
    track,
    onChooseCompany,
    onChooseService,
    onChangeText,
    onScan,
    onPressContinue,
  };
}
