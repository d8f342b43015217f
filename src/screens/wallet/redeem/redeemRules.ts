import {
  type RedemptionOrderRequest,
  type RedemptionService,
  type RedemptionSummary,
} from '@/model/Wallet';
import {
  cleanLetters,
  convertPriceToFloat,
  formatAmount,
  isPhoneNumberComplete,
  phoneCodeByCountry,
} from '@/services/wallet/walletHelpers';

type Locale = { country?: string; currencySymbol: string };

export type RedeemForm = RedemptionSummary & {
  /** The chosen company's plans or services. */
  services: RedemptionService[];
  /** The permitted length of a bill number. */
  limits: { min: number; max: number } | null;
  /** The amount is that of the chosen plan or service, not a bill's. */
  isAmountOfPlan: boolean;
  isAmountEditable: boolean;
};

export const emptyForm = (accountType: RedemptionSummary['accountType']): RedeemForm => ({
  accountType,
  account: '',
  amount: '',
  serviceId: '',
  companyId: '',
  companyName: '',
  services: [],
  limits: null,
  isAmountOfPlan: false,
  isAmountEditable: false,
});

/** Only a phone number survives a change of company. */
export function withCompany(form: RedeemForm, companyId: string, companyName: string): RedeemForm {
  if (companyId === form.companyId) return form;
  const account = form.accountType === 'phone' ? form.account : '';
  return { ...emptyForm(form.accountType), account, companyId, companyName };
}

/** A bill company's first service is its bill service. `services` is null if the load failed. */
export function withServices(form: RedeemForm, services: RedemptionService[] | null): RedeemForm {
  const loaded = services ? { ...form, services } : form;
  if (form.accountType === 'phone') return loaded;
  const digits = services?.[0]?.metadata?.digits;
  const length = (value: unknown) => parseInt(String(value), 10);
  return {
    ...loaded,
    limits: digits ? { min: length(digits.min), max: length(digits.max) } : form.limits,
    // A chosen service has set the amount, and the two must stay together.
    serviceId: form.isAmountOfPlan ? form.serviceId : (services?.[0]?.id ?? ''),
  };
}

/** The amount due belongs to one bill number. */
export const withoutBillAmount = (form: RedeemForm): RedeemForm =>
  form.isAmountOfPlan ? form : { ...form, amount: '' };

export const centsText = (cents: number, currencySymbol: string): string =>
  `${currencySymbol} ${formatAmount(String(cents / 100))}`;

/** Every digit is read as cents, so typing shifts the digits to the left. */
export const typedAmountText = (text: string, currencySymbol: string): string =>
  text ? `${currencySymbol} ${formatAmount(text, true)}` : '';

export const fitsLimits = (billNumber: string, { limits }: RedeemForm): boolean =>
  limits !== null && billNumber.length >= limits.min && billNumber.length <= limits.max;

/** Validity by input type. */
export const validityOf = (form: RedeemForm, { country, currencySymbol }: Locale) => ({
  phone: isPhoneNumberComplete(form.account, country),
  barcode: fitsLimits(form.account, form),
  amount: Number(convertPriceToFloat(form.amount, currencySymbol)) > 0,
});

/** Null while the form is incomplete. */
export function summaryOf(form: RedeemForm, locale: Locale): RedemptionSummary | null {
  const { account, amount, serviceId, companyId, accountType, companyName } = form;
  const isValid = validityOf(form, locale);
  return isValid[accountType] && isValid.amount && companyId && serviceId
    ? { account, amount, serviceId, companyId, accountType, companyName }
    : null;
}

export function orderOf(
  { account, accountType, amount, serviceId }: RedemptionSummary,
  { country, currencySymbol, userId }: Locale & { userId: string },
): RedemptionOrderRequest {
  const phone = phoneCodeByCountry(country) + (cleanLetters(account) ?? '');
  return {
    amount: convertPriceToFloat(amount, currencySymbol) ?? '',
    provider_fields: { account: accountType === 'phone' ? phone : account },
    service_id: serviceId,
    user_id: userId,
  };
}
