/*
 * Turns wallet data and typed text into what is shown to the user: transaction rows, amounts,
 * phone numbers, redemption fields and alerts. Reasons and service types pick a row from a table,
 * and unknown ones get a default. The phone functions share one format per country:
 * `maskPhoneNumber` comes first, and `isPhoneNumberComplete` judges its output. Amounts are
 * handled as text, with the sign, digits and decimals treated separately. The tables hold keys of
 * `strings` rather than texts, so a text is looked up at each call.
 */
import { type KeyboardTypeOptions } from 'react-native';
import { strings, type TextKey } from '@/locales';
import { type TransactionReasonType } from '@/model/Wallet';
import { type Country } from '@/platform/settings.types';
import { type ApiError } from '@/services/api/result';
import { playSound } from '@/services/device/sound';
import { forCountry } from '@/services/format/countries';
import { groupThousands } from '@/services/format/formatters';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { testids } from '@/theme/testids';

type MaybeString = string | null | undefined;

/** Keys come from the backend, so inherited members such as "constructor" must not match. */
const rowOf = <Row>(table: Record<string, Row>, key: MaybeString): Row | undefined =>
  key && Object.hasOwn(table, key) ? table[key] : undefined;

/**
 * `as const` keeps the logo names as literal types instead of widening them to plain strings.
 */
const looks = {
  bonus: { logo: 'rocket-launch', color: color.complementary.x1 },
  moneyOut: { logo: 'credit-card-minus-outline', color: color.negative.x700 },
  moneyIn: { logo: 'credit-card-plus-outline', color: color.positive.x700 },
  moneyBack: { logo: 'redo-variant', color: color.positive.x700 },
  correction: { logo: 'check-all', color: color.positive.x700 },
} as const;

/**
 * `description` is set only for a reason with a fixed text; without it, the movement's own details
 * are shown.
 */
type Reason = { title: TextKey; look: keyof typeof looks; description?: TextKey };

/**
 * The `Record` type makes the compiler demand a row for each reason added to
 * `TransactionReasonType`. `REFUND` shares the title of `OTHER` but keeps the look of money coming
 * back.
 */
const reasons: Record<TransactionReasonType, Reason> = {
  BONUS: { title: 'BONUS', look: 'bonus' },
  REFERRAL_BONUS: { title: 'REFERRAL_BONUS', look: 'bonus' },
  REDEMPTION: { title: 'REDEMPTION', look: 'moneyOut', description: 'REDEMPTION_DESCRIPTION' },
  TAX_RETENTION: { title: 'TAX_RETENTION', look: 'moneyOut' },
  ADVANCE_WITHDRAW: {
    title: 'ADVANCE_WITHDRAW',
    look: 'moneyOut',
    description: 'ADVANCE_WITHDRAW_DESCRIPTION',
  },
  CORRECTION: { title: 'CORRECTION', look: 'correction' },
  BILLQ7: { title: 'BILLQ7', look: 'moneyBack' },
  VAT_RETURN: { title: 'VAT_RETURN', look: 'moneyBack' },
  REIMBURSEMENT: { title: 'REIMBURSEMENT', look: 'moneyBack' },
  REFUND: { title: 'OTHER', look: 'moneyBack' },
  REWARD: { title: 'REWARD', look: 'moneyIn' },
  COORDINATOR_PAYMENT: { title: 'COORDINATOR_PAYMENT', look: 'moneyIn' },
  SUPERVISOR_PAYMENT: { title: 'SUPERVISOR_PAYMENT', look: 'moneyIn' },
  OTHER: { title: 'OTHER', look: 'moneyIn' },
};

export const selectTransactionTitle = (reasonType: MaybeString): string =>
  strings[rowOf(reasons, reasonType)?.title ?? 'OTHER'];

/**
 * An unknown reason gets a neutral colour and no logo. It does not borrow the look of `OTHER`,
 * although its title does fall back to that row.
 */
export function selectTransactionType(
  reasonType: MaybeString,
  amount?: MaybeString,
): { logo?: Glyph; color: string } {
  // A paid bill and its refund share one reason type.
  if (reasonType === 'BILLQ7' && amount?.includes('-')) return looks.moneyOut;
  const reason = rowOf(reasons, reasonType);
  return reason ? looks[reason.look] : { color: color.neutral.x600 };
}

export function selectTransactionDescription(reasonType: MaybeString, details?: MaybeString) {
  const key = rowOf(reasons, reasonType)?.description;
  return key ? strings[key] : removeDash(details);
}

/**
 * Trims first, so that a dash followed by spaces still counts as the last character.
 */
export const removeDash = (text: MaybeString) => (text ? text.trim().replace(/-$/, '') : undefined);

/** Removes floating-point noise (500.0999999999999) without rounding to cents. */
export const roundAmount = (amount: number): number => Number(amount.toFixed(6));

/**
 * "1234.5" as "1,234.50"; with `isCents`, "5" as "0.05". Works on the digits rather than on a
 * number, so that a very long input never turns into exponent notation.
 */
export function formatAmount(text: MaybeString, isCents = false): string | undefined {
  // Missing or empty text has no amount at all, whereas text without digits, such as "abc", goes
  // on and ends as "0.00".
  if (!text) return undefined;
  // How many digits belong after the point. In cents the point in the text has no say: "$ 0.125"
  // has the digits 0125 and becomes "1.25".
  const decimals = isCents ? 2 : (text.split('.')[1]?.length ?? 0);
  // Padding to one digit more than the decimals guarantees a whole part: "5" in cents becomes
  // "005", which splits into "0" and "05".
  const digits = text.replace(/\D/g, '').padStart(decimals + 1, '0');
  const point = digits.length - decimals;
  // The lookahead spares the last digit, so "000" becomes "0" and not an empty text.
  const whole = digits.slice(0, point).replace(/^0+(?=\d)/, '');
  // Trailing zeros go first, then the fraction is filled up to two places: "000" gives "00" and
  // "5" gives "50", while "345" keeps its third digit.
  const fraction = digits.slice(point).replace(/0+$/, '').padEnd(2, '0');
  // The sign is read from the original text, as `digits` no longer has it.
  return `${text.includes('-') ? '-' : ''}${groupThousands(whole)}.${fraction}`;
}

/** Keeps the sign in front of the symbol: "-$ 50.00". */
export function priceWithCurrency(amount: string, symbol: string, withPlus = false): string {
  // `parseFloat` stops at a grouping comma, so "1,234.50" gives 1. That is enough here, where only
  // the sign matters.
  if (parseFloat(amount) >= 0) return `${withPlus ? '+' : ''}${symbol} ${amount}`;
  // Relies on the sign being the first character: "-50.00" is split into "-" and "50.00".
  return `${amount.charAt(0)}${symbol} ${amount.slice(1)}`;
}

/** "$ 1,234.50" as "1234.50". */
export const convertPriceToFloat = (text: MaybeString, symbol: string) =>
  text ? text.replace(symbol, '').trim().replace(/,/g, '') : undefined;

/**
 * Signs, points and spaces go too, not just letters.
 */
export const cleanLetters = (text: MaybeString) => (text ? text.replace(/\D/g, '') : undefined);

/** "(11) 98765-4321". Each separator appears once a digit follows it, so the mask grows. */
const maskWithAreaCode = (digits: string, prefixLength: number) =>
  digits
    .replace(/(\d{2})(\d)/, '($1) $2')
    .replace(new RegExp(`(\\d{${prefixLength}})(\\d)`), '$1-$2');

/**
 * How a country writes its numbers. Without a `mask`, a number is neither formatted nor freed of a
 * calling code, and its length alone decides whether it is complete.
 */
type PhoneFormat = {
  /** Of a complete number, mask included. */
  length: number;
  /**
   * The calling code in digits, without a plus sign.
   */
  code: string;
  /** Without its mask. Trunk prefixes ("01", "044") never fit, as no area code starts like them. */
  national?: RegExp;
  /** Abolished for mobile phones, but still between the calling code and the number of contacts. */
  formerPrefix?: RegExp;
  /**
   * Expects bare digits, complete or not.
   */
  mask?: (digits: string) => string;
};

/** Countries without top-ups: a number stays as typed, and would get Mexico's calling code. */
const unformatted: PhoneFormat = { length: 20, code: '52' };

const phoneFormats: Record<Country, PhoneFormat> = {
  BR: {
    length: 15,
    code: '55',
    national: /^[1-9]\d{10}$/,
    // The bracketed area code is too short for the five digits that the second pattern needs, so
    // the dash can only land in the part after it.
    mask: (digits) => maskWithAreaCode(digits, 5),
  },
  MX: {
    length: 14,
    code: '52',
    national: /^[2-9]\d{9}$/,
    formerPrefix: /^1(?=[2-9]\d{9}$)/,
    mask: (digits) => maskWithAreaCode(digits, 4),
  },
  CO: {
    length: 12,
    code: '57',
    national: /^[1-9]\d{9}$/,
    // The same replacement runs twice on purpose. The first run splits "3001234567" after "300";
    // the second finds its four digits in a row only in the rest, which gives "300 123 4567".
    mask: (digits) => digits.replace(/(\d{3})(\d)/, '$1 $2').replace(/(\d{3})(\d)/, '$1 $2'),
  },
  CR: unformatted,
  PE: unformatted,
  CL: unformatted,
};

const phoneFormatOf = (country: MaybeString) => forCountry(phoneFormats, country) ?? unformatted;

export const phoneLengthByCountry = (country: MaybeString) => phoneFormatOf(country).length;

export const phoneCodeByCountry = (country: MaybeString) => phoneFormatOf(country).code;

/**
 * A number as its field shows it, without a pasted calling code. Surplus digits stay, and so does
 * another country's number: cut or masked, it can be the number of somebody else.
 */
export function maskPhoneNumber(text: MaybeString, country: MaybeString) {
  if (!text) return undefined;
  const { code, national, formerPrefix, mask } = phoneFormatOf(country);
  if (!mask) return text;
  const digits = text.replace(/\D/g, '');
  // The plus sign must come before the first digit, but other characters may precede it, as in
  // "(+57) 300-123-4567".
  const isInternational = /^\D*\+/.test(text);
  // With a plus sign and another code, the number is foreign and stays as typed. Without one, it
  // is taken for a local number.
  if (!digits.startsWith(code)) return isInternational ? text : mask(digits);
  const dialled = digits.slice(code.length);
  // The former prefix goes only if a whole number follows it: "5215512345678" leaves "15512345678"
  // and then "5512345678". One digit more or fewer, and the 1 stays.
  const rest = formerPrefix ? dialled.replace(formerPrefix, '') : dialled;
  // An area code can equal the calling code. Without a plus sign, the code is therefore cut only
  // if a whole number remains: in Brazil "55987654321" would leave nine digits, too few, so 55 is
  // kept as the area code.
  return mask(isInternational || national?.test(rest) ? rest : digits);
}

/** Takes the text of `maskPhoneNumber`. */
export function isPhoneNumberComplete(text: string, country: MaybeString): boolean {
  const { length, national, mask } = phoneFormatOf(country);
  if (!mask) return text.length === length;
  const digits = text.replace(/\D/g, '');
  // The digits alone are not enough: "+51 987 654 321" has the eleven that Brazil's pattern wants.
  // Comparing with the mask rejects it, because `maskPhoneNumber` left it as typed.
  return national?.test(digits) === true && text === mask(digits);
}

/** Cut to the length of a complete number. */
export function formatPhoneNumber(text: MaybeString, country: MaybeString) {
  const { mask, length } = phoneFormatOf(country);
  const shown = maskPhoneNumber(text, country);
  // Cutting can make an overlong number look complete, so completeness has to be judged on the
  // output of `maskPhoneNumber`, not on this.
  return mask ? shown?.slice(0, length) : shown;
}

/**
 * Partial, because an option names only some of the events; `PAY_WATER`, for one, has none for a
 * plan picker.
 */
export type RedemptionAnalytics = Partial<
  Record<
    | 'source'
    | 'onSelectCompanyPicker'
    | 'onSelectPlanpicker'
    | 'viewCompanyPicker'
    | 'viewPlanPicker'
    | 'onPressNext'
    | 'onHelpModalVisible',
    string
  >
>;

const analyticIdByMexico: Record<string, RedemptionAnalytics> = {
  RECHARGE_CELLPHONE: {
    source: 'RECARGAR_CELULAR',
    onSelectCompanyPicker: 'SELECT_OPERATOR_PREPAID',
    onSelectPlanpicker: 'SELECT_PLAN_PREPAID',
    viewCompanyPicker: 'VIEW_OPERATOR_PREPAID',
    viewPlanPicker: 'VIEW_PHONEPLANS_PREPAID',
    onPressNext: 'SELECT_RECHARGE',
  },
  PAY_CELLPHONE: {
    source: 'PLAN_CELULAR',
    onSelectCompanyPicker: 'SELECT_OPERATOR_POSTPAID',
    onSelectPlanpicker: 'SELECT_PLAN_POSTPAID',
    viewCompanyPicker: 'VIEW_OPERATOR_POSTPAID',
    viewPlanPicker: 'VIEW_PHONEPLANS_POSTPAID',
    onPressNext: 'SELECT_CONTINUE_POSTPAID',
  },
  PAY_WATER: {
    source: 'PAGAR_AGUA',
    onSelectCompanyPicker: 'SELECT_COMPANY_WATER',
    onPressNext: 'SELECT_CONTINUE_WATER',
    onHelpModalVisible: 'VIEW_RECEIPT_WATER',
  },
  PAY_GAS: {
    source: 'PAGAR_GAS',
    onSelectCompanyPicker: 'SELECT_OPERATOR_GAS',
    onPressNext: 'SELECT_CONTINUE_GAS',
    onHelpModalVisible: 'VIEW_RECEIPT_GAS',
  },
  PAY_MOVIE: {
    source: 'CINE',
    onSelectCompanyPicker: 'SELECT_MOVIES_DROPDOWN',
    onSelectPlanpicker: 'SELECT_TYPE_TICKET',
    onPressNext: 'SELECT_CONTINUE_MOVIES',
  },
  PAY_ELECTRICITY: {
    source: 'PAGAR_LUZ',
    onSelectCompanyPicker: 'SELECT_COMPANY_ELECTRICITY',
    onPressNext: 'SELECT_CONTINUE_ELECTRICITY',
    onHelpModalVisible: 'VIEW_RECEIPT_ELECTRICITY',
  },
  PAY_INTERNET: {
    source: 'PAGAR_INTERNET',
    onSelectCompanyPicker: 'SELECT_COMPANY_INTERNET',
    onPressNext: 'SELECT_CONTINUE_INTERNET',
    onHelpModalVisible: 'VIEW_RECEIPT_INTERNET',
  },
};

/** A redemption option's event names. Every country uses Mexico's. */
export const findAnalyticId = (serviceType: MaybeString, _country?: MaybeString) =>
  rowOf(analyticIdByMexico, serviceType) ?? {};

type InputValues = {
  placeholder: string;
  errorMessage: string;
  keyboardType: KeyboardTypeOptions;
  testID: string;
};

/**
 * An unknown kind gets the placeholder of the phone field, but the default keyboard, the message
 * for an empty input and no test id.
 */
export function redeemInputValues(kind: MaybeString): InputValues {
  const ids = testids.redeemRewardScreen;
  switch (kind) {
    case 'phone':
      return {
        placeholder: strings.enterPhone,
        errorMessage: strings.invalidNumberTitle,
        keyboardType: 'number-pad',
        testID: ids.phoneInput,
      };
    case 'barcode':
      return {
        placeholder: strings.invoiceNumber,
        errorMessage: strings.invalidBillNumber,
        keyboardType: 'default',
        testID: ids.barcodeInput,
      };
    case 'amount':
      return {
        placeholder: strings.enterAmount,
        errorMessage: strings.invalidAmount,
        keyboardType: 'number-pad',
        testID: ids.amountInput,
      };
    default:
      return {
        placeholder: strings.enterPhone,
        errorMessage: strings.emptyInput,
        keyboardType: 'default',
        testID: '',
      };
  }
}

/** `shownLabel` and `summaryLabel` are field names of a list item. */
type PickerValues = {
  shownLabel: string;
  summaryLabel?: string;
  listTitle: string;
  testID: string;
};

/**
 * Companies use `name` for both labels, whereas plans and services show `description` and are
 * summed up by `amount`. An unknown list type gets empty texts and no `summaryLabel`.
 */
export function redeemPickerValues(listType: MaybeString): PickerValues {
  const ids = testids.redeemRewardScreen;
  const priced = {
    listTitle: strings.selectOption,
    shownLabel: 'description',
    summaryLabel: 'amount',
  };
  switch (listType) {
    case 'companies':
      return {
        listTitle: strings.selectOperator,
        testID: ids.companyPicker,
        shownLabel: 'name',
        summaryLabel: 'name',
      };
    case 'recharge_plans':
      return { ...priced, testID: ids.planPicker };
    case 'services':
      return { ...priced, testID: ids.servicePicker };
    default:
      return { listTitle: '', testID: '', shownLabel: '' };
  }
}

/** Alert contents for a failed redemption: the text of its error code, if there is one. */
export function createModalAlert(error: ApiError | null | undefined, defaultBody: string) {
  // `String` gives the lookup a text key even if the code arrives as a number.
  const code = String(error?.raw.response?.errorCode ?? '');
  // `||` rather than `??`, so that an empty lookup result gives way to `defaultBody` as well.
  const body = strings.getString(code, strings.getLanguage()) || defaultBody;
  return { title: strings.errorTitle, body };
}

export const playBeepSound = (): void => playSound();
