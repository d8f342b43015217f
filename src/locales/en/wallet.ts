/**
 * Contains the English texts for a worker's money: balance and history, transaction titles, bank
 * account, withdrawals, and top-ups and bill payments with their results. The keys in capitals
 * must keep matching the reason types, because a renamed key would no longer be found under its
 * type; REDEMPTION and ADVANCE_WITHDRAW also have a second text under the same name plus
 * _DESCRIPTION. Limits such as the 18 digits of a CLABE, the 24 hours after a change of bank
 * details or the 1 to 2 business days are only stated here, so a change to such a rule also needs
 * a change to its wording.
 */
export const wallet = {
  // Balance
  currentBalance: 'Current balance',
  all: 'All',
  makeTransactions: 'Make Transactions',
  movementHistory: 'Movement History',
  earnings: 'Earnings',
  withdrawals: 'Withdrawals',
  seeAll: 'See all',
  noEarnings:
    'You have no earnings for the selected dates.\nChange the dates, or start doing tasks and earning with Quorvi.',
  bonuses: 'Bonuses',
  tasks_under_review_without_payment:
    "If you don't see payment for any of your tasks, these are still under review.",

  // Transactions
  earningsOfDay: 'Earnings of the day',
  noEarningsForThisDay: 'You did not make any earning this day',
  completedTasks: 'Completed tasks',

  // Transaction titles, keyed by the transactions service's reason types
  BONUS: 'Bonus',
  COORDINATOR_PAYMENT: 'Coordinator Payment',
  CORRECTION: 'Correction',
  OTHER: 'Others',
  BILLQ7: 'Payment Using Balance',
  REDEMPTION: 'Withdrawal of funds',
  REDEMPTION_DESCRIPTION: 'Transfer to account',
  REFERRAL_BONUS: 'Referral Bonus',
  REIMBURSEMENT: 'Reimbursement',
  REWARD: 'Reward',
  SUPERVISOR_PAYMENT: 'Surprise payment',
  TAX_RETENTION: 'Retention Fee',
  VAT_RETURN: 'VAT Type Tax',
  ADVANCE_WITHDRAW: 'Withdrawal cost',
  ADVANCE_WITHDRAW_DESCRIPTION: 'Cost of your transaction',

  // Transaction detail
  accountNumber: 'Account number',
  order_summary_total: 'Total',
  order: 'Order',
  deliveredIn: 'Delivered at',
  madeDistance: 'Distance traveled',
  enlistedItems: 'Items picked',
  quorviPayment: 'Quorvi payment',

  // Redemption options
  withdrawFunds: 'Withdraw funds',
  from: 'From',
  transactions: 'Transactions',
  addRfc: 'Add RFC',
  addRfcMessage:
    'We don\'t have your RFC yet, and without it you can\'t withdraw your money.\n\nClick "Add RFC" to enter it.',

  // Balance below the minimum
  youNeedAtleastFifty: 'You need at least $50 pesos to Withdraw your balance to your bank account.',
  completeMoreActivities: 'Complete more activities to earn more money and withdraw it.',
  viewActivities: 'View activities',

  // Bank account
  termsOfUse: 'Terms and Conditions',
  privacy: 'the Privacy Policy ',
  accept: 'Accept',
  save: 'Save',
  noClabeInterbank: 'CLABE interbank',
  bank: 'Bank',
  bancopelClabeError:
    'Bancopel is not receiving electronic transfers, enter a CLABE from another bank',
  fullName: 'Full name',
  clabeMustBe18: 'The CLABE number must contain 18 digits',
  confirmDataEntered: 'Confirm the details you entered',
  clabeNumberOfYourAccount: 'CLABE number of your account',
  edit: 'Edit',
  bankInfoSaved: 'Your bank information\nwas saved',
  clabNumberInterbank: 'Interbank CLABE \nnumber',
  clabInfoDetails:
    "The CLABE number must contain 18 digits and you can find it on your bank statement or in your bank's mobile app.\n",
  securityAlert: 'Security alert',
  securityAlertDetails:
    'If you change your bank details now, for your security you will not be able to make withdrawals within 24 hours.',
  updateClabeInProgressTitle: 'Update of CLABE \nin process\n',
  updateClabeInProgressDetails: 'You will receive an email when the changes are made.',
  wrongClabeCode: 'Wrong interbank CLABE',

  // Withdrawal
  availableFreeWithdrawals: (left: number) =>
    `You have ${left} free withdrawal${left === 1 ? '' : 's'} available`,
  // Takes the full allowance of free withdrawals, whereas availableFreeWithdrawals takes what is
  // left of it. Only exactly 1 drops the plural ending: (1, 3) gives "the 1 available free
  // withdrawal. Your withdrawal will cost 3%", and (4, 3) gives "the 4 available free
  // withdrawals". An allowance of 0 takes the plural too. The fee is a percentage, so 0.03 would
  // be shown as "0.03%". The line breaks around the condition sit inside the placeholder and so
  // don't reach the text; moved outside the braces, they would.
  noAvailableFreeWithdrawals: (allowed: number, feePercent: number) =>
    `You have already used the ${allowed} available free withdrawal${
      allowed === 1 ? '' : 's'
    }. Your withdrawal will cost ${feePercent}%`,
  accountName: 'Account name',
  withdrawMoney: 'Withdraw money',
  amountToWithdraw: 'Enter the amount to withdraw',
  destinationAccount: 'Destination account',
  amountGreaterThanBalance: 'The amount to withdraw is greater than your current balance',
  amountAndCostGreaterThanBalance:
    'The amount to withdraw and its cost are greater than your current balance',
  // The wording makes the limit inclusive: with 50 it says the amount "can't be lower than $50",
  // so a withdrawal of exactly 50 must pass the check that shows this message, and 49.99 must not.
  // The dollar sign is fixed and the number is printed unformatted. youNeedAtleastFifty, shown for
  // a balance below the minimum, has its own $50 written in the text, so passing another minimum
  // here doesn't alter that message; the two have to be changed together.
  minimumAmount: (minimum: number) => `The amount to Withdraw can't be lower than $${minimum}`,

  // Confirmation of a withdrawal
  free: 'Free',
  transactionDetail: 'Transaction details',
  depositSentAccount: 'Deposit sent to account',
  withdrawAmount: 'Withdrawal amount',
  withdrawalCost: 'Withdrawal cost',
  total: 'Total',
  note: 'Note',
  periodOfReceivingMoney:
    'You will receive your payment within 1 to 2 business days, depending on your bank.',
  confirmAcceptingPolicy: 'By confirming I accept ',
  confirmDeposit: 'Confirm deposit',
  editTransaction: 'Edit transaction',
  withdrawInProcess: 'Deposit in process',
  processDescription:
    'The deposit to your account can take 1 to 2 business days.\n\nWe will let you know once it is done.',

  // Top-ups and bills
  invalidNumberTitle: 'Wrong phone number',
  invoiceNumber: 'Invoice Number',
  select: 'Select',
  selectOperator: 'Select the Operator',
  selectOption: 'Select an Option',
  enterAmount: 'Enter the amount',
  barcodeScanner: 'Barcode scanner',
  enterManually: 'Enter Manually',
  invalidAmount: 'The amount is invalid',
  invalidBillNumber: 'Bill number is invalid',
  enterAmountManually: 'We cannot detect the amount. Please input manually.',
  tryAnotherInvoiceNumber: 'Code is invalid. Please try another one.',
  emptyList: 'The list is empty',
  transactionInProgress: 'This transaction is in process',

  // Result of a payment
  paymentSummary: 'Payment Summary',
  processingPayment: 'Processing payment',
  processingPaymentDescription:
    'We are processing your payment. You will get the confirmation in your notifications in a few minutes.',
  cellphone: 'Cellphone',
  operator: 'Operator',
  amount: 'Amount',
  errorOccured: 'An error occured',
  recharchingError: 'Sorry, we had problems with recharging.',
  paymentUnconfirmed:
    'We could not confirm this payment, and it may have gone through. Please check your movements before trying again.',
  retryPayment: 'Retry payment',
  insufficientFundsError: 'Payment refused due to insufficient funds',
  insufficientFundsErrorDescription:
    "Your balance doesn't cover this payment.\n\nDo more tasks to earn more money.",
  rechargeSummary: 'Recharge Summary',
};
