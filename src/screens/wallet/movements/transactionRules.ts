/*
 * Holds the rules that turn wallet data into query filters, titles and the contents of the detail
 * card, without requests or state. A date range becomes a filter for the API and a title for the
 * screen, with null meaning all dates in both. `detailOf` picks between a bill card and a task
 * card, then decides whether the sums shown come from the quest or from the movement.
 */
import { strings } from '@/locales';
import {
  type DateRange,
  type Transaction,
  type TransactionDetail,
  type TransactionQuestDetail,
} from '@/model/Wallet';
import { convertDate, formatDate } from '@/services/format/dates';
import {
  priceWithCurrency,
  roundAmount,
  selectTransactionTitle,
  selectTransactionType,
} from '@/services/wallet/walletHelpers';

export const monthSoFar = (now = new Date()): DateRange => ({
  start: new Date(now.getFullYear(), now.getMonth(), 1),
  end: now,
});

/**
 * `useBalance` also compares ranges by this text, so two ranges whose ends format to the same
 * dates count as equal even if their times differ.
 */
export const rangeFilter = (range: DateRange | null): string =>
  range
    ? `&filters[]=date:ge:${formatDate(range.start)}&filters[]=date:le:${formatDate(range.end)}`
    : '';

export const rangeTitle = (range: DateRange | null): string =>
  range
    ? [range.start, range.end].map((day) => convertDate(formatDate(day), 'MMMM DD')).join(' - ')
    : strings.all;

export function detailOf(
  transaction: Transaction,
  quest: TransactionQuestDetail,
  currencySymbol: string,
): TransactionDetail {
  if (transaction.reason_type === 'BILLQ7') return billDetail(transaction, quest, currencySymbol);
  const detail = taskDetail(quest, currencySymbol);
  // A reward with a negative amount falls through, so its card shows the movement's own signed
  // amount as the total.
  if (transaction.reason_type === 'REWARD' && !transaction.amount.startsWith('-')) return detail;
  // What the task paid is another movement.
  const amountTotal = priceWithCurrency(transaction.amount, currencySymbol, true);
  return { ...detail, amount: undefined, amountTotal };
}

function billDetail(bill: Transaction, quest: TransactionQuestDetail, currencySymbol: string) {
  const amount = priceWithCurrency(bill.amount, currencySymbol, true);
  return {
    logo: selectTransactionType(bill.reason_type, bill.amount).logo,
    title: selectTransactionTitle(bill.reason_type),
    subtitle: bill.reason_details,
    date: bill.updated_at,
    account: quest.provider_fields?.account,
    amount,
    amountTotal: amount,
  };
}

function taskDetail(quest: TransactionQuestDetail, currencySymbol: string) {
  const { pickingAndDelivery: order, rewardAmount, completion, store } = quest;
  const logoUrl = store?.retailer?.logoUrl;
  const work = order?.pickingOnly ? strings.picking : `${strings.picking} + ${strings.delivery}`;
  // A missing or unreadable reward makes the total NaN, and both sums are then left off the card.
  // An unreadable bonus just counts as 0, so '40.00' with 'x' still gives 40. Rounding removes
  // float residue such as 0.1 + 0.2 = 0.30000000000000004.
  const total = roundAmount(
    parseFloat(String(rewardAmount)) + (Number(completion?.bonusAmount) || 0),
  );
  return {
    logo: logoUrl ? { uri: logoUrl } : undefined,
    title: quest.description,
    subtitle: order ? work : undefined,
    date: order?.deliveryWindowEndTime,
    distance: quest.deliveryDistance,
    totalLineItems: order?.orderInfo?.totalLineItems,
    address: store?.address,
    brand: quest.brand?.name,
    autoPayment: completion?.autoPayment,
    ...(!Number.isNaN(total) && {
      amount: `${currencySymbol} ${rewardAmount}`,
      amountTotal: `${currencySymbol} ${total}`,
    }),
  };
}
