/*
 * Loads the movements of a range, its bonuses and the bonus total side by side, and refreshes the
 * balance along with them. Each paged list tracks its own status and failures, while `totalStatus`
 * follows only the bonus total. A pull to refresh runs the same load under a different status.
 */
import { useEffect, useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type DateRange } from '@/model/Wallet';
import { useSession } from '@/services/session';
import { transactionKey } from './listParts';
import { transactionsIn, useReloadBalance, useReportFailure } from './transactionsApi';
import { usePagedList } from './usePagedList';

/** All movements of a date range, its bonuses, and their total. */
export function useTransactions(range: DateRange | null) {
  const { userId } = useSession();
  const movements = usePagedList({ keyOf: transactionKey });
  const bonuses = usePagedList({ keyOf: transactionKey });
  const [bonusTotal, setBonusTotal] = useState<number | string>('0');
  const [totalStatus, setTotalStatus] = useState<'loading' | 'refreshing' | 'done'>('loading');
  const requests = useLatestRequest();
  const reloadBalance = useReloadBalance();
  const reportFailure = useReportFailure();

  const { load } = useStable({
    async load(isPull: boolean) {
      const isLatest = requests.begin();
      const api = transactionsIn(userId, range);
      setTotalStatus(isPull ? 'refreshing' : 'loading');
      // On the first load an empty page 1 ends the list. After a pull it does not, so `loadMore`
      // can still ask for page 2.
      void movements.reload(api.movements, !isPull);
      void bonuses.reload(api.bonuses, !isPull);
      void reloadBalance(isLatest);
      const result = await api.bonusTotal();
      if (!isLatest()) return;
      setTotalStatus('done');
      // A failure leaves the previous total in place, though the status is 'done' either way.
      if (result.error) reportFailure(result);
      else setBonusTotal(result.data);
    },
  });
  // `void` discards the promise, since React accepts only a cleanup function or nothing from an
  // effect.
  useEffect(() => void load(false), [load]);

  return { movements, bonuses, bonusTotal, totalStatus, refresh: () => void load(true) };
}
