/*
 * Shows one day's earnings, with bonuses first and completed tasks after them. useDay sends three
 * requests side by side and stores each answer as it arrives, so rows can appear before the
 * slowest one is done. The screen turns the combined status into a loading view, a list footer
 * with retry, or an empty message. Pressed rows go through the shared detail loader to the sheet
 * at the end.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Loading } from '@/components/Loading';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Transaction } from '@/model/Wallet';
import { type ApiResult } from '@/services/api/clients';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { testids } from '@/theme/testids';
import { analyticsTrack, convertDate } from '@/utils';
import { EmptyWallet } from '../components/EmptyWallet';
import { TransactionsHeader } from '../components/TransactionsHeader';
import { WalletPage } from '../components/WalletPage';
import { DetailSheet, ListFooter, rowRenderer, SectionHeading } from './listParts';
import { transactionsOn, useReportFailure } from './transactionsApi';
import { type ListStatus } from './usePagedList';
import { useTransactionDetail } from './useTransactionDetail';

const ids = testids.transactionDayDetailScreen;

/**
 * Loads movements, bonuses and the bonus total for one date. Retry repeats all three requests, and
 * data from an earlier load stays in place until a new answer replaces it.
 */
function useDay(date: string) {
  const { userId } = useSession();
  const [movements, setMovements] = useState<Transaction[]>([]);
  const [bonuses, setBonuses] = useState<Transaction[]>([]);
  const [bonusTotal, setBonusTotal] = useState<number | string>('0');
  /** "opening" lasts until the first of the three responses. */
  const [status, setStatus] = useState<'opening' | ListStatus>('opening');
  const requests = useLatestRequest();
  const reportFailure = useReportFailure();

  const { load } = useStable({
    async load() {
      const isLatest = requests.begin();
      // Waits for one request and reports whether it succeeded. An error is reported and leaves
      // the old data as it was, without stopping the other two requests.
      const apply = async <Data,>(request: Promise<ApiResult<Data>>, set: (data: Data) => void) => {
        const result = await request;
        // Has to come straight after the wait and before any state is set. Otherwise an answer to
        // a superseded load could overwrite newer data or its status.
        if (!isLatest()) return false;
        // The first answer, good or bad, ends "opening", so the large loading view gives way to
        // the list footer.
        setStatus('loading');
        if (result.error) reportFailure(result);
        else set(result.data);
        return !result.error;
      };
      setStatus('opening');
      const api = transactionsOn(userId, date);
      // The requests start together and the results keep their order. If only the bonuses fail,
      // successes is [true, false, true], the status becomes "failed", and the movements are still
      // shown beside the retry.
      const successes = await Promise.all([
        apply(api.movements(), setMovements),
        apply(api.bonuses(), setBonuses),
        apply(api.bonusTotal(), setBonusTotal),
      ]);
      // Checked once more, because a newer load may have begun while the others were pending, and
      // its status must stand.
      if (isLatest()) setStatus(successes.every(Boolean) ? 'loaded' : 'failed');
    },
  });
  useEffect(() => {
    void load();
    analyticsTrack('VIEW_DAY', { source: 'DAY_SCREEN' });
  }, [load]);

  return { movements, bonuses, bonusTotal, status, retry: () => void load() };
}

export function TransactionDayDetailScreen({
  navigation,
  route,
}: ScreenProps<'TransactionDayDetailScreen'>) {
  // The amount comes from the day row that was pressed, so the header is complete before any
  // request answers.
  const { date, amount } = route.params;
  const { currencySymbol } = useSession();
  const { movements, bonuses, bonusTotal, status, retry } = useDay(date);
  const loader = useTransactionDetail();
  const renderRow = rowRenderer(loader, currencySymbol, ids.transactionItem);

  // The empty message needs "loaded" as well as zero rows. A day that failed without rows shows
  // the footer's retry and no claim that nothing was earned.
  return (
    <WalletPage navigation={navigation} isGrey>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={transactionDetailStyles.content}
      >
        <TransactionsHeader
          balance={amount}
          currencySymbol={currencySymbol}
          title={convertDate(date, 'dddd DD MMMM, YYYY')}
          subtitle={strings.earningsOfDay}
          testID={ids.balanceHeader}
        />
        {bonuses.length > 0 ? (
          <SectionHeading text={`${strings.bonuses}: ${currencySymbol}${bonusTotal}`} />
        ) : null}
        {bonuses.map(renderRow)}
        {movements.length > 0 ? <SectionHeading text={strings.completedTasks} /> : null}
        {movements.map(renderRow)}
        {status === 'opening' ? <Loading /> : <ListFooter status={status} onRetry={retry} />}
      </ScrollView>
      {status === 'loaded' && movements.length + bonuses.length === 0 ? (
        <EmptyWallet isFullScreen text={strings.noEarningsForThisDay} testID={ids.emptyWallet} />
      ) : null}
      <DetailSheet loader={loader} ids={ids} />
    </WalletPage>
  );
}

const transactionDetailStyles = StyleSheet.create({ content: { paddingBottom: 128 } });
