/*
 * Keeps the state behind the detail sheet: which movement is loading and which card is open. A
 * press marks the row, fetches its quest, and lets `detailOf` combine the two into the card;
 * closing sets the card back to null. Each press begins a new request, which makes earlier ones
 * obsolete.
 */
import { useState } from 'react';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { type Transaction, type TransactionDetail } from '@/model/Wallet';
import { useSession } from '@/services/session';
import { analyticsTrack } from '@/utils';
import { detailOf } from './transactionRules';
import { getTransactionDetail, useReportFailure } from './transactionsApi';

/** Loads the detail card of the movement that was pressed last. */
export function useTransactionDetail() {
  const { currencySymbol } = useSession();
  const [detail, setDetail] = useState<TransactionDetail | null>(null);
  const [loadingId, setLoadingId] = useState<Transaction['id'] | null>(null);
  const requests = useLatestRequest();
  const reportFailure = useReportFailure();

  const actions = useStable({
    async retrieveTransactionDetail(transaction: Transaction) {
      const isLatest = requests.begin();
      setLoadingId(transaction.id);
      const result = await getTransactionDetail(transaction.account?.quest_id ?? '');
      // If row A is pressed and then row B, A's answer stops here. Clearing `loadingId` before
      // this check would remove B's loading mark too early.
      if (!isLatest()) return;
      setLoadingId(null);
      if (result.error) {
        // Without this, the card of an earlier movement could stay open after a different one
        // failed to load.
        setDetail(null);
        reportFailure(result);
        return;
      }
      setDetail(detailOf(transaction, result.data, currencySymbol));
      analyticsTrack('VIEW_PAYMENT_CARD', { source: 'PAYMENT_CARD_MODAL' });
    },
    close: () => setDetail(null),
  });

  return { detail, loadingId, ...actions };
}

export type DetailLoader = ReturnType<typeof useTransactionDetail>;
