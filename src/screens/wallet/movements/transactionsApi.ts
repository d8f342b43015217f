/*
 * Builds the wallet's transaction requests and wraps the session updates that go with them.
 * `transactionsIn` and `transactionsOn` bind a user and a range or day, and return functions that
 * send a request only when called, so hooks can pass them on as page fetchers. Totals and quest
 * details also have their bodies checked before use. The two hooks connect results to the session:
 * one brings the balance up to date, the other reports failures.
 */
import { useCallback } from 'react';
import { isRecord } from '@/lib/isRecord';
import { useLatest } from '@/lib/useLatest';
import { type IsLatest } from '@/lib/useLatestRequest';
import { type UserProfile } from '@/model/User';
import {
  type DateRange,
  type Transaction,
  type TransactionDay,
  type TransactionQuestDetail,
} from '@/model/Wallet';
import {
  type ApiError,
  getListApiClient,
  getRequestApiClient,
  getResponse,
} from '@/services/api/clients';
import { requireValidBody } from '@/services/api/responseChecks';
import { useSession } from '@/services/session';
import { errorTrack, formatDate, k } from '@/utils';
import { rangeFilter } from './transactionRules';

const PAGE_SIZE = 15;
const BONUSES = '&filters[]=reason_type:eq:bonus';
const WITHOUT_BONUSES = '&filters[]=reason_type:ne:bonus';

/** `offset` is the page's index, not a number of rows. */
const paging = (page: number) => `&offset=${page - 1}&limit=${PAGE_SIZE}`;

const dayFilter = (day: string) => `&filters[]=date:eq:${formatDate(day)}`;

const urlOf = (path: string, userId: string, query: string) =>
  `${path}?user_id=${encodeURIComponent(userId)}${query}`;

const list = <Row = Transaction>(userId: string, query: string) =>
  getListApiClient<Row>(urlOf(k.api.TRANSACTIONS, userId, query));

/**
 * Accepts a number or text that starts with one, such as '12.50'. The body is checked but not
 * converted, so callers receive a number or a string.
 */
const total = async (userId: string, query: string) =>
  requireValidBody(
    await getRequestApiClient<number | string>(urlOf(k.api.TRANSACTIONS_TOTAL, userId, query)),
    (body) => !Number.isNaN(parseFloat(String(body))),
  );

/**
 * Pages count from 1 here and are turned into zero-based offsets by `paging`: page 3 is sent as
 * offset 2. `movements` includes the bonuses, unlike its namesake in `transactionsOn`.
 */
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

/**
 * These requests carry no paging. Bonuses are excluded from `movements`, so a screen that shows
 * both lists does not repeat them.
 */
export const transactionsOn = (userId: string, day: string) => ({
  movements: () => list(userId, dayFilter(day) + WITHOUT_BONUSES),
  bonuses: () => list(userId, dayFilter(day) + BONUSES),
  bonusTotal: () => total(userId, dayFilter(day) + BONUSES),
});

export const getTransactionDetail = async (questId: string | number) =>
  requireValidBody(
    await getRequestApiClient<TransactionQuestDetail>(
      k.api.TRANSACTION_QUEST_DETAIL + encodeURIComponent(questId),
    ),
    isRecord,
  );

/**
 * Returns a stable function that updates the session's balance, which is as old as the profile. Call it
 * whenever the movements load. On failure it returns false, and the previous balance is kept.
 */
export function useReloadBalance() {
  const { balance, updateBalanceLocally } = useSession();
  const latestBalance = useLatest(balance);
  return useCallback(
    async (isLatest: IsLatest) => {
      // Remembered before the wait so that a change made meanwhile can be noticed. The update
      // takes the amount to subtract: with 100 in the session and 195 in the profile it passes
      // -95, which raises the balance to 195.
      const before = latestBalance.current;
      const { data, error } = await getResponse<UserProfile>(k.api.USER_DATA);
      // A payout in the meantime has lowered the balance already.
      if (isLatest() && latestBalance.current === before)
        updateBalanceLocally(before - Number(data?.balance));
      // Tells whether the request succeeded, not whether the balance changed: it is also true when
      // a newer load or a payout made the answer obsolete.
      return !error;
    },
    [latestBalance, updateBalanceLocally],
  );
}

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
