/*
 * Renders the pieces that make up the wallet's movement lists: rows, section headings, a scrolling
 * list with its footer, and the sheet that shows one movement in detail. Pressing a row hands its
 * transaction to the loader; the row shows as loading while `loader.loadingId` matches it, and the
 * sheet opens once `loader.detail` is set. Scrolling close to the bottom asks the caller for more
 * rows, and the footer reflects the status of that request. Nothing here keeps state of its own:
 * the loader and the caller's paged list decide what appears.
 */
import { memo } from 'react';
import {
  FlatList,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
} from 'react-native';
import { QoListItem } from '@/app-components/list/QoListItem';
import { QoButton } from '@/app-components/QoButton';
import { BottomSheet } from '@/app-components/sheet/BottomSheet';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Transaction } from '@/model/Wallet';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import {
  convertDate,
  priceWithCurrency,
  selectTransactionDescription,
  selectTransactionTitle,
  selectTransactionType,
} from '@/utils';
import { DetailItem } from '../components/DetailItem';
import { type ListStatus } from './usePagedList';
import { type DetailLoader } from './useTransactionDetail';

const { space } = tokens.qo;

const SCROLL_THROTTLE_MS = 400;
const NEAR_END_POINTS = 20;

/**
 * Serves both as the React key of a row and as the `keyOf` with which `usePagedList` drops
 * repeated rows, so it has to stay unique per movement.
 */
export const transactionKey = ({ id }: Transaction) => String(id);

type RowProps = {
  transaction: Transaction;
  currencySymbol: string;
  isLoading: boolean;
  onPress: (transaction: Transaction) => unknown;
  testID: string;
};

/**
 * With `memo`, a press redraws just the rows whose `isLoading` flips. That works only while
 * `onPress` and the transaction objects keep their identity between renders.
 */
const TransactionRow = memo(function TransactionRow(props: RowProps) {
  const { transaction } = props;
  const { amount, reason_type: reasonType } = transaction;
  const look = selectTransactionType(reasonType, amount);
  return (
    <QoListItem
      label={priceWithCurrency(amount, props.currencySymbol, true)}
      labelStyle={{ color: look.color }}
      logoName={look.logo}
      logoColor={look.color}
      title={selectTransactionTitle(reasonType)}
      description={selectTransactionDescription(reasonType, transaction.reason_details)}
      overline={convertDate(transaction.updated_at, 'MMMM DD, YYYY HH:mm', true).toUpperCase()}
      icon={null}
      loading={props.isLoading}
      disabled={!transaction.account?.quest_id}
      onPress={() => props.onPress(transaction)}
      testID={props.testID}
    />
  );
});

/** Returns a screen's render function for its movement rows. */
export function rowRenderer(loader: DetailLoader, currencySymbol: string, testID: string) {
  return function renderRow(transaction: Transaction) {
    return (
      <TransactionRow
        key={transactionKey(transaction)}
        transaction={transaction}
        currencySymbol={currencySymbol}
        isLoading={loader.loadingId === transaction.id}
        onPress={loader.retrieveTransactionDetail}
        testID={testID}
      />
    );
  };
}

type SheetProps = {
  loader: DetailLoader;
  ids: { bottomSheet: string; transactionDetails: string };
};

/**
 * Visibility follows `loader.detail` alone. While it is null, the spread adds no props and
 * `DetailItem` gets just its test ID.
 */
export const DetailSheet = ({ loader, ids }: SheetProps) => (
  <BottomSheet
    visible={loader.detail !== null}
    closeSheet={loader.close}
    size="auto"
    testID={ids.bottomSheet}
  >
    <DetailItem {...loader.detail} testID={ids.transactionDetails} />
  </BottomSheet>
);

export const SectionHeading = ({ text }: { text: string }) => (
  <QoText role="heading" type="heading6" color={color.neutral.x700} style={styles.heading}>
    {text}
  </QoText>
);

/** A spinner while a page loads, and a retry after a failure: a browser has no pull-to-refresh. */
export function ListFooter({ status, onRetry }: { status: ListStatus; onRetry: () => void }) {
  if (status === 'loaded') return null;
  if (status === 'loading') return <Loading isFullScreen={false} size="small" />;
  return (
    <QoButton type="text" label={strings.retry} onPress={onRetry} containerStyle={styles.retry} />
  );
}

type PagingListProps<Row> = FlatListProps<Row> & {
  onNearEnd: () => void;
  onScrollOffset?: (offset: number) => void;
};

/**
 * The caller's props are spread first, so the ones set below win: an `onScroll` passed in would be
 * ignored, and `onScrollOffset` is the way to follow the position.
 */
export function PagingList<Row>({ onNearEnd, onScrollOffset, ...list }: PagingListProps<Row>) {
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    const bottom = layoutMeasurement.height + contentOffset.y;
    // With a 600 point viewport and 2000 points of content, this holds from an offset of 1380, as
    // 600 + 1380 = 2000 - 20. It can hold for several events in a row, so `onNearEnd` must
    // tolerate repeats; `loadMore` in `usePagedList` does, because it ignores calls while a page
    // is in flight.
    if (bottom >= contentSize.height - NEAR_END_POINTS) onNearEnd();
    onScrollOffset?.(contentOffset.y);
  };
  return (
    <FlatList
      {...list}
      tabIndex={0}
      onScroll={onScroll}
      // The throttle can swallow the last event of a gesture.
      onScrollEndDrag={onScroll}
      onMomentumScrollEnd={onScroll}
      scrollEventThrottle={SCROLL_THROTTLE_MS}
      showsVerticalScrollIndicator={false}
      windowSize={11}
      maxToRenderPerBatch={4}
      updateCellsBatchingPeriod={16}
    />
  );
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: space.x4, marginTop: space.x5, marginBottom: space.x2 },
  retry: { marginTop: space.x4 },
});
