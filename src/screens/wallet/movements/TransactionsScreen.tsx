/*
 * Shows all transactions in two tabs, movements and bonuses, below a header with the current
 * balance. useTransactions supplies a paged list for each tab, plus one refresh and one
 * totalStatus that both share. Each tab pages on its own through its list's loadMore, while
 * totalStatus drives the first loading view and the pull-to-refresh spinner. Row presses in either
 * tab go through the same loader to a single detail sheet outside the tabs.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { clipped } from '@/platform/display/clipped';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { testids } from '@/theme/testids';
import { analyticsTrack } from '@/utils';
import { EmptyWallet } from '../components/EmptyWallet';
import { TransactionsHeader } from '../components/TransactionsHeader';
import { WalletPage } from '../components/WalletPage';
import { DetailSheet, ListFooter, PagingList, rowRenderer, transactionKey } from './listParts';
import { useTransactionDetail } from './useTransactionDetail';
import { useTransactions } from './useTransactions';

const ids = testids.transactionsScreen;

/**
 * The key picks the list in renderScene, and the title is the text TabLabel draws.
 */
type Tab = { key: 'movements' | 'bonus'; title: string };

export function TransactionsScreen({ navigation, route }: ScreenProps<'TransactionsScreen'>) {
  const { balance, currencySymbol } = useSession();
  // The range comes from the route, so the filter chosen on the balance page applies here as well.
  const { movements, bonuses, bonusTotal, totalStatus, refresh } = useTransactions(
    route.params.dateRanges,
  );
  const loader = useTransactionDetail();
  const [index, setIndex] = useState(0);

  // Also runs on mount, so opening the screen reports the movements tab once before any tab is
  // pressed.
  useEffect(() => {
    const event = index === 0 ? 'SELECT_ALL_TRANSACTIONS' : 'SELECT_BONUSES';
    analyticsTrack(event, { source: 'TRANSACTIONS_SCREEN' });
  }, [index]);

  // The order matters: index 0 has to be movements, because the analytics effect relies on it. The
  // array is rebuilt on each render so that the bonus title follows the total. A symbol of "$" and
  // a total of 20 put "$20" after the label.
  const routes: Tab[] = [
    { key: 'movements', title: strings.movements },
    { key: 'bonus', title: `${strings.bonuses}: ${currencySymbol}${bonusTotal}` },
  ];
  const renderRow = rowRenderer(loader, currencySymbol, ids.transactionItem);

  // Any key other than "bonus" shows the movements. Tabs are lazy, so the second scene is not
  // rendered until it is first approached or opened.
  const renderScene = ({ route: { key } }: { route: Tab }) => {
    // The footer follows this list's own status but is hidden during the first load, when the
    // screen already shows a loading view. The empty message is limited to the bonus tab and waits
    // for "loaded", so a failure keeps its retry visible.
    const list = key === 'bonus' ? bonuses : movements;
    return (
      <View style={transactionsStyles.scene}>
        <PagingList
          data={list.rows}
          keyExtractor={transactionKey}
          renderItem={({ item }) => renderRow(item)}
          ListFooterComponent={
            totalStatus === 'loading' ? null : (
              <ListFooter status={list.status} onRetry={list.loadMore} />
            )
          }
          refreshing={totalStatus === 'refreshing'}
          onRefresh={refresh}
          onNearEnd={list.loadMore}
          contentContainerStyle={transactionsStyles.content}
        />
        {key === 'bonus' && list.status === 'loaded' && list.rows.length === 0 ? (
          <EmptyWallet isFullScreen text={strings.noEarnings} testID={ids.emptyWallet} />
        ) : null}
      </View>
    );
  };

  // The initial layout gives the tabs a width for their first render, before they have been
  // measured.
  return (
    <WalletPage navigation={navigation} isGrey>
      <TransactionsHeader
        balance={balance}
        currencySymbol={currencySymbol}
        subtitle={strings.currentBalance}
        containerStyle={transactionsStyles.header}
        testID={ids.balanceHeader}
      />
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={renderScene}
        renderTabBar={(props) => (
          <TabBar
            {...props}
            style={transactionsStyles.tabBar}
            indicatorStyle={transactionsStyles.indicator}
          />
        )}
        commonOptions={{ label: TabLabel }}
        initialLayout={{ width: dims.screenWidth }}
        style={clipped}
        lazy
      />
      <DetailSheet loader={loader} ids={ids} />
      {totalStatus === 'loading' ? <Loading /> : null}
    </WalletPage>
  );
}

/**
 * Selection changes both weight and colour. The text is held to one line, so a long bonus total is
 * cut short and doesn't make the tab bar taller.
 */
const TabLabel = ({ route, focused }: { route: Tab; focused: boolean }) => (
  <QoText
    type={focused ? 'subtitle1' : 'body2'}
    color={focused ? color.brand.primary : color.neutral.x600}
    isCentred
    numberOfLines={1}
    style={transactionsStyles.tabLabel}
    testID={ids.tabLabel}
  >
    {route.title}
  </QoText>
);

/**
 * The label width is worked out once, when the module loads: a screen 360 wide gives 360 / 2 - 20
 * = 160 for each of the two tabs. A third tab would need a different divisor. The header styles
 * remove the card's lower edge so that it meets the tab bar.
 */
const transactionsStyles = StyleSheet.create({
  header: { borderBottomWidth: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  tabBar: { backgroundColor: color.neutral.x100, elevation: 0, shadowOpacity: 0 },
  // The heavier, selected label is laid over the other one, and would be cut to its width.
  tabLabel: { width: dims.screenWidth / 2 - 20 },
  indicator: { height: 3, backgroundColor: color.brand.primary },
  scene: { flex: 1 },
  content: { paddingTop: 2, paddingBottom: 128 },
});
