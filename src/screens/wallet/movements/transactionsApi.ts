import { useCallback } from 'react';
import {
  type DateRange,
  type Transaction,
  type TransactionDay,
  type TransactionQuestDetail,
} from '@/model/Wallet';
import { type ApiError, getRequestApiClient } from '@/services/api/clients';
import { useSession } from '@/services/session';
import { errorTrack, formatDate, k } from '@/utils';
import { rangeFilter } from './transactionRules';

const PAGE_SIZE = 15;
const BONUSES = '&filters[]=reason_type:eq:bonus';
const WITHOUT_BONUSES = '&filters[]=reason_type:ne:bonus';

/** `offset` is the page's index, not a number of rows. */
const paging = (page: number) => `&offset=${page - 1}&limit=${PAGE_SIZE}`;

const dayFilter = (day: string) => `&filters[]=date:eq:${formatDate(day)}`;

const get = <Data>(path: string, userId: string, query: string) =>
  getRequestApiClient<Data>(`${path}?user_id=${encodeURIComponent(userId)}${query}`);

const list = <Row = Transaction>(userId: string, query: string) =>
  get<Row[]>(k.api.TRANSACTIONS, userId, query);

const total = (userId: string, query: string) =>
  get<number | string>(k.api.TRANSACTIONS_TOTAL, userId, query);

export const transactionsIn = (userId: string, range: DateRange | null) => {
  const filter = rangeFilter(range);
  return {
    latest: () => list(userId, `&offset=0&limit=2${filter}`),
    days: (page: number) =>
      list<TransactionDay>(userId, `&group_types[]=days${paging(page)}${filter}`),
    movements: (page: number) => list(userId, paging(page) + filter),
    bonuses: (page: number) => list(userId, BONUSES + paging(page) + filter),
    bonusTotal: () => total(userId, BONUSES + filter),
  };
};

export const transactionsOn = (userId: string, day: string) => ({
  movements: () => list(userId, dayFilter(day) + WITHOUT_BONUSES),
  bonuses: () => list(userId, dayFilter(day) + BONUSES),
  bonusTotal: () => total(userId, dayFilter(day) + BONUSES),
});

export const getTransactionDetail = (questId: string | number) =>
  getRequestApiClient<TransactionQuestDetail>(
    k.api.TRANSACTION_QUEST_DETAIL + encodeURIComponent(questId),
  );

/** Returns a stable function that reports a failed request and shows the error dialog. */
export function useReportFailure() {
  const { updateError } = useSession();
  return useCallback(
    ({ error, traceId }: { error: ApiError; traceId: string }) => {
      errorTrack(new Error('retrieve-transactions'), { error, traceId });
      updateError({ ...error, traceId });
    },
    [updateError],
  );
}
