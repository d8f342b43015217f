import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type DateRange, type Transaction, type TransactionDay } from '@/model/Wallet';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';
import { monthSoFar, rangeFilter } from './transactionRules';
import { transactionsIn, useReloadBalance, useReportFailure } from './transactionsApi';
import { usePagedList } from './usePagedList';

export const dayKey = (day: TransactionDay) => day.created_at;

/**
 * The balance, the latest movements and the earnings per day, reloaded whenever the screen gains focus.
 * If the device is offline or the load fails, they load once the network is back: after a payout whose
 * response got lost, the old balance would make the worker repeat it.
 */
export function useBalance() {
  const { userId, balance, hasInternet } = useSession();
  const isFocused = useIsFocused();
  const latestBalance = useLatest(balance);
  /** Undefined until the worker chooses a range; null is all dates. */
  const [chosenRange, chooseRange] = useState<DateRange | null>();
  /** The range that the rows on screen belong to. */
  const [range, setRange] = useState<DateRange | null>(monthSoFar);
  const [latest, setLatest] = useState<Transaction[]>([]);
  const [status, setStatus] = useState<'loading' | 'refreshing' | 'loaded' | 'failed'>('loading');
  const days = usePagedList({ keyOf: dayKey, clearsOnFailure: true });
  const requests = useLatestRequest();
  /** Replaced on each focus and choice of dates, after which an earlier load no longer counts. */
  const latestLoad = useRef({ hasSucceeded: false });
  const reloadBalance = useReloadBalance();
  const reportFailure = useReportFailure();

  const { load } = useStable({
    async load(owner: string, chosen: DateRange | null | undefined, isPull: boolean) {
      const isLatest = requests.begin();
      const thisLoad = { hasSucceeded: false };
      latestLoad.current = thisLoad;
      // Worked out on every load, as the app may have been open since yesterday.
      const nextRange = chosen === undefined ? monthSoFar() : chosen;
      if (rangeFilter(nextRange) !== rangeFilter(range)) days.clear();
      setRange(nextRange);
      setStatus(isPull ? 'refreshing' : 'loading');

      const api = transactionsIn(owner, nextRange);
      const loadLatest = async () => {
        const result = await api.latest();
        if (!isLatest()) return false;
        setLatest(result.data ?? []);
        setStatus(result.error ? 'failed' : 'loaded');
        if (result.error) reportFailure(result);
        return !result.error;
      };
      const successes = await Promise.all([
        loadLatest(),
        reloadBalance(isLatest),
        days.reload(api.days),
      ]);
      thisLoad.hasSucceeded = successes.every(Boolean);
      if (isPull || !isLatest()) return;
      analyticsTrack('view_my_money', {
        balance: latestBalance.current,
        date: new Date().toISOString(),
      });
    },
  });

  useEffect(() => {
    latestLoad.current = { hasSucceeded: false };
  }, [isFocused, userId, chosenRange]);

  useEffect(() => {
    // Right after login the profile is still loading.
    if (!isFocused || !hasInternet || !userId || latestLoad.current.hasSucceeded) return;
    void load(userId, chosenRange, false);
  }, [load, isFocused, hasInternet, userId, chosenRange]);

  const hasLoaded = status === 'loaded' && days.hasFirstPage;
  return {
    range,
    chooseRange,
    latest,
    days,
    status,
    isEmpty: hasLoaded && latest.length === 0 && days.rows.length === 0,
    refresh: () => void load(userId, chosenRange, true),
  };
}
