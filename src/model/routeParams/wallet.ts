import {
  type BankAccount,
  type DateRange,
  type RedemptionOption,
  type RedemptionSummary,
} from '../Wallet';

export type WithdrawAmountParams = {
  /** The saved account number or PIX key, in every country. */
  clabeNumber: string;
  account: BankAccount;
  variantId: string;
  phone?: string;
  fullName?: string;
  bankName?: string | null;
  currencySymbol?: string;
};

export type WithdrawBankAccountParams = {
  task: 'create' | 'update';
  variantId: string;
  account?: BankAccount;
  clabeNumber?: string;
};

export type WalletRouteParams = {
  /** The screen sets `showBalance` itself, for its header. */
  BalanceScreen: { showBalance?: boolean } | undefined;
  /** A null range means all dates. */
  TransactionsScreen: { dateRanges: DateRange | null };
  TransactionDayDetailScreen: { date: string; amount: string };
  RedemptionOptionsScreen: undefined;
  RedeemRewardScreen: { item: RedemptionOption };
  RedeemSuccessScreen: { summary: RedemptionSummary };
  /** `isUnconfirmed`: the order's outcome is unknown, so it may have been paid. */
  RedeemErrorScreen: { insufficientBalance: boolean; isUnconfirmed?: boolean };
  WithdrawBankAccountInfoScreen: WithdrawBankAccountParams;
  WithdrawAmountScreen: WithdrawAmountParams;
  WithdrawInsufficientBalanceScreen: { name: string };
};
