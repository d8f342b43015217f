/*
 * Shows the wallet's main page: the balance, the latest transactions, a paged list of earnings per
 * day and a button to redeem money. Everything above the days is the list's header, so it all
 * scrolls as one. useBalance supplies the rows and the chosen date range, and the calendar feeds a
 * new range back into it. Pressing a transaction goes through the shared loader to the detail
 * sheet, while pressing a day opens a separate screen. The scroll position travels through the
 * route params to decide whether the navigation header repeats the balance.
 */
import { memo, useCallback, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoCalendar } from '@/app-components/calendar/QoCalendar';
import { QoListItem } from '@/app-components/list/QoListItem';
import { QoButton } from '@/app-components/QoButton';
import { BalanceButtons } from '@/components/header/BalanceButtons';
import { LoadingArea } from '@/components/LoadingArea';
import { strings } from '@/locales';
import { type TransactionDay } from '@/model/Wallet';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { analyticsTrack, convertDate, priceWithCurrency } from '@/utils';
import { EmptyWallet } from '../components/EmptyWallet';
import { InformativeMessage } from '../components/InformativeMessage';
import { TransactionsHeader } from '../components/TransactionsHeader';
import { WalletPage } from '../components/WalletPage';
import { DetailSheet, ListFooter, PagingList, rowRenderer, SectionHeading } from './listParts';
import { rangeTitle } from './transactionRules';
import { dayKey, useBalance } from './useBalance';
import { useTransactionDetail } from './useTransactionDetail';

const { space } = tokens.qo;
const ids = testids.balanceScreen;

const SOURCE = { source: 'MY_MONEY_MAIN_SCREEN' };
/**
 * Months count from zero in Date, so this is 1 July 2016, the first day the calendar offers.
 */
const EARLIEST_DAY = new Date(2016, 6, 1);
/** Past this offset the balance has scrolled out of view, so the header shows it. */
const BALANCE_HIDDEN_POINTS = 48;

export function BalanceScreen({ navigation, route }: ScreenProps<'BalanceScreen'>) {
  const { balance, currencySymbol } = useSession();
  // Two statuses are in play: status covers the page as a whole, and days.status covers the paged
  // day list. A range of null means no filter, whereas the calendar uses undefined for that, hence
  // the conversions where the two meet.
  const { range, chooseRange, latest, days, status, isEmpty, refresh } = useBalance();
  const loader = useTransactionDetail();
  // Kept in component state, so a closed banner stays closed until the screen is mounted again.
  const [isBannerShown, setBannerShown] = useState(true);
  const [isCalendarOpen, setCalendarOpen] = useState(false);
  const showBalance = route.params?.showBalance ?? false;

  // A layout effect sets the header button before the frame is painted, so the header doesn't lag
  // behind the param. Setting undefined removes the button again.
  useLayoutEffect(() => {
    const chip = () => <BalanceButtons onPress={() => navigation.navigate('BalanceScreen')} />;
    navigation.setOptions({ headerRight: showBalance ? chip : undefined });
  }, [navigation, showBalance]);

  // Params are set when the threshold is crossed, not on each scroll event, which would re-render
  // the screen constantly. At offset 60 with showBalance false the param becomes true; at 80
  // nothing more happens; back at 48 it becomes false, as the comparison is strict.
  const onScrollOffset = (offset: number) => {
    const isHidden = offset > BALANCE_HIDDEN_POINTS;
    if (isHidden !== showBalance) navigation.setParams({ showBalance: isHidden });
  };

  // The current range goes along, so the full list starts with the same filter as this page.
  const onPressSeeAll = () => {
    analyticsTrack('SELECT_VIEW_ALL_TRANSACTIONS', SOURCE);
    navigation.navigate('TransactionsScreen', { dateRanges: range });
  };

  // Keeps the same identity between renders. DayRow is memoised, and a fresh callback each time
  // would make every row render again. The day's amount is passed on so that the next screen can
  // show it at once.
  const onPressDay = useCallback(
    ({ created_at: date, amount }: TransactionDay) => {
      analyticsTrack('SELECT_DAY', SOURCE);
      navigation.navigate('TransactionDayDetailScreen', { date, amount });
    },
    [navigation],
  );

  const onPressTransactions = () => {
    navigation.navigate('RedemptionOptionsScreen');
    analyticsTrack('money_redeem_start', { balance, date: new Date().toISOString() });
  };

  // A failed page load puts its retry here, above the day list, and that retry calls refresh and
  // not loadMore. Each heading appears only when its section has rows.
  const header = (
    <>
      <TransactionsHeader
        balance={balance}
        currencySymbol={currencySymbol}
        title={rangeTitle(range)}
        subtitle={strings.currentBalance}
        onButtonPressed={() => setCalendarOpen(true)}
        testID={ids.balanceHeader}
      />
      {latest.length > 0 ? (
        <>
          <SectionHeading text={strings.movementHistory} />
          {latest.map(rowRenderer(loader, currencySymbol, ids.transactionItem))}
          <QoButton
            type="link"
            label={strings.seeAll}
            onPress={onPressSeeAll}
            containerStyle={balanceStyles.seeAll}
            testID={ids.seeAllButton}
          />
        </>
      ) : null}
      {status === 'failed' ? <ListFooter status="failed" onRetry={refresh} /> : null}
      {days.rows.length > 0 ? <SectionHeading text={strings.earningsPerDay} /> : null}
    </>
  );

  // An empty wallet takes precedence. If both the page and the day list failed, the footer is left
  // out, because the header already offers a retry and two would be shown. If only the day list
  // failed, the footer offers loadMore.
  const footer = isEmpty ? (
    <EmptyWallet text={strings.noEarnings} testID={ids.emptyWallet} />
  ) : status === 'failed' && days.status === 'failed' ? null : (
    <ListFooter status={days.status} onRetry={days.loadMore} />
  );

  // Later siblings are drawn over earlier ones, so the banner and action bar lie on top of the
  // list. During the first load an opaque cover with a zIndex hides them all, and the footer is
  // held back too.
  return (
    <WalletPage navigation={navigation} isGrey>
      <PagingList
        data={days.rows}
        keyExtractor={dayKey}
        renderItem={({ item }) => (
          <DayRow day={item} currencySymbol={currencySymbol} onPress={onPressDay} />
        )}
        ListHeaderComponent={header}
        ListFooterComponent={status === 'loading' ? null : footer}
        refreshing={status === 'refreshing'}
        onRefresh={refresh}
        onNearEnd={days.loadMore}
        onScrollOffset={onScrollOffset}
        contentContainerStyle={isBannerShown ? balanceStyles.underBanner : balanceStyles.content}
      />
      {isBannerShown ? (
        <InformativeMessage
          message={strings.tasks_under_review_without_payment}
          onPressClose={() => setBannerShown(false)}
          testID={ids.infoMessage}
        />
      ) : null}
      <View style={balanceStyles.action}>
        <QoButton
          size="medium"
          label={strings.makeTransactions}
          onPress={onPressTransactions}
          containerStyle={balanceStyles.wide}
          testID={ids.makeTransactionsButton}
        />
      </View>
      {status === 'loading' ? (
        <View style={balanceStyles.cover}>
          <LoadingArea />
        </View>
      ) : null}
      <DetailSheet loader={loader} ids={ids} />
      <QoCalendar
        type="filter"
        visible={isCalendarOpen}
        value={range ?? undefined}
        minDate={EARLIEST_DAY}
        maxDate={new Date()}
        onConfirm={(chosen) => chooseRange(chosen ?? null)}
        onPressClose={() => setCalendarOpen(false)}
        testID={ids.calendar}
      />
    </WalletPage>
  );
}

type DayRowProps = {
  day: TransactionDay;
  currencySymbol: string;
  onPress: (day: TransactionDay) => void;
};

/**
 * renderItem is a new function on each render, so the saving comes from here: a row is skipped
 * while its day object, currency symbol and onPress stay the same.
 */
const DayRow = memo(function DayRow({ day, currencySymbol, onPress }: DayRowProps) {
  return (
    <QoListItem
      subtitle={convertDate(day.created_at, 'dddd DD')}
      label={priceWithCurrency(day.amount, currencySymbol, true)}
      onPress={() => onPress(day)}
      testID={ids.dayItem}
    />
  );
});

/**
 * Both paddings keep the last rows reachable above the action bar. With the banner open the end of
 * the list needs 64 points more, 160 against 96, which equals the banner's own offset from the
 * bottom.
 */
const balanceStyles = StyleSheet.create({
  content: { paddingBottom: 96 },
  // The end of the list, which may be its retry button, must scroll out from under the banner.
  underBanner: { paddingBottom: 160 },
  seeAll: { marginTop: space.x2 },
  action: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: space.x4,
    paddingVertical: space.x3,
    backgroundColor: color.neutral.x100,
  },
  wide: { alignSelf: 'stretch' },
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: color.neutral.x100 },
});
