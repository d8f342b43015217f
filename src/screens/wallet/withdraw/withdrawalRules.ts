import { type WithdrawalFee } from '@/model/Wallet';
import { minimumAmounts } from '@/services/config/countries';
import { forCountry } from '@/services/format/countries';
import { commaSeparatePrice, convertToPrice } from '@/services/format/formatters';
import { roundAmount } from '@/services/wallet/walletHelpers';

export type Terms = { freeAllowed: number; freeLeft: number; feePercent: number };

/** Null if the response is missing or incomplete. */
export function termsOf(response: Partial<WithdrawalFee> | null): Terms | null {
  const { maxFreeWithdrawal: freeAllowed, usedFreeWithdrawal: used, fee } = response ?? {};
  if (freeAllowed == null || used == null) return null;
  const freeLeft = freeAllowed - used;
  const feePercent = freeLeft > 0 ? 0 : fee?.amount;
  return feePercent == null ? null : { freeAllowed, freeLeft, feePercent };
}

/** In whole cents, as the platform charges it. Null while the terms are unknown. */
export const feeFor = (amount: number, terms: Terms | null): number | null =>
  terms && Math.round(roundAmount(amount * terms.feePercent)) / 100;

export const getMinimumAmountCountry = (country?: string): number =>
  forCountry(minimumAmounts, country) ?? minimumAmounts.MX;

export type AmountError = 'belowMinimum' | 'aboveBalance' | 'aboveBalanceWithFee';

type Limits = { minimum: number; balance: number; terms: Terms | null };

/** The fee is added on top, so the whole balance can only be withdrawn while it is free. */
export function amountErrorOf(amount: number, limits: Limits): AmountError | null {
  if (amount < limits.minimum) return 'belowMinimum';
  const balance = roundAmount(limits.balance);
  if (amount > balance) return 'aboveBalance';
  const total = roundAmount(amount + (feeFor(amount, limits.terms) ?? 0));
  return total > balance ? 'aboveBalanceWithFee' : null;
}

/** Whole currency units, as in "$ 1,500". */
export const wholeAmountText = (text: string, currencySymbol: string): string =>
  `${currencySymbol} ${commaSeparatePrice(convertToPrice(text))}`;

export const maskedAccount = (number: string): string => `*** ****** ****** ${number.slice(-1)}`;
