export type WalletRouteParams = {
  BalanceScreen: undefined;
  TransactionsScreen: undefined;
  TransactionDayDetailScreen: undefined;
  RedemptionOptionsScreen: undefined;
  RedeemRewardScreen: undefined;
  RedeemSuccessScreen: undefined;
  RedeemErrorScreen: undefined;
  WithdrawBankAccountInfoScreen: undefined;
  WithdrawAmountScreen: undefined;
  WithdrawInsufficientBalanceScreen: undefined;
};
