/*
 * Lists the two ends of a leg as rows, from the start at the top to the destination at the bottom.
 * LegAddresses picks the rows by the leg's mode, StopRow turns an order and its record into texts
 * and tags, and Row does the layout for stops and store alike. Nothing is stored here: the rows
 * follow from the leg and the records passed in.
 */
import { type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Tag } from '@/app-components/tags/Tag';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { type Records } from '@/services/batch/workingOrders';
import { color } from '@/theme/color';
import { typefaces } from '@/theme/font';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { formatQuestEndTime } from '@/utils';
import { getCustomerInfoAddress, stopNumberOf, storeTitleOf } from '../shared/orderRules';
import { type Leg, needsAddressCheck } from './mapRules';
import { STOP_NUMBER_SIZE, StopNumber } from './StopNumber';

/** Where the leg starts and ends. */
export function LegAddresses({ leg, records }: { leg: Leg; records: Records }) {
  const { mode, order, previousStop } = leg;
  // The record may be missing for an order that has not been worked on; StopRow then treats the
  // stop as not ready.
  const stopRow = (stop: Quest) => <StopRow order={stop} record={records[stop.id]} />;
  const storeRow = (headline: string) => (
    <Row icon={pictureOf(image.icon.StorePin)} title={storeTitleOf(order)} headline={headline} />
  );
  // Calculated in every mode, though a return shows no start row and uses its own headline for the
  // store.
  const storeHeadline =
    mode === 'toStore'
      ? strings.pickup_the_order_at + timeOf(order.pickingAndDelivery?.deliveryWindowStartTime)
      : strings.picking_completed;
  // If previousStop is A and the order is B, the rows read A, then B. Without a previous stop, the
  // leg starts at the store.
  const start = previousStop ? stopRow(previousStop) : storeRow(storeHeadline);

  // By mode, the rows are: 'toStore', the worker's location and the start; 'return', the order and
  // the store; otherwise, the start and the order.
  return (
    <View style={styles.rows}>
      {mode === 'toStore' ? (
        <Row icon={pictureOf(image.icon.IcoCurrentLocation)} title={strings.your_location} />
      ) : null}
      {mode === 'return' ? null : start}
      {mode === 'toStore' ? null : stopRow(order)}
      {mode === 'return' ? storeRow(strings.back_to_store) : null}
    </View>
  );
}

/**
 * A missing time gives an empty string, so the headline it is added to keeps its wording and
 * simply ends without a time.
 */
const timeOf = (time: string | null | undefined) => (time ? formatQuestEndTime(time) : '');

/**
 * Hidden from screen readers because the row's title already says what the picture shows.
 */
const pictureOf = (source: ImageSourcePropType) => (
  <Image source={source} resizeMode="contain" aria-hidden style={styles.picture} />
);

function StopRow({ order, record }: { order: Quest; record: SubmissionRecord | undefined }) {
  // A finished stop shows the full address with its outcome, and an open one shows displayAddress
  // with its due time.
  const { address, displayAddress, isSuggested } = getCustomerInfoAddress(order, record);
  // Computed for unfinished stops too, where it would wrongly read as returned, so it may be shown
  // only once isReady is set.
  const outcome = record?.delivered ? strings.delivered : strings.returned_order;
  const due = strings.due_delivery_time + timeOf(order.pickingAndDelivery?.deliveryWindowEndTime);
  return (
    <Row
      icon={<StopNumber number={stopNumberOf(record)} scale={0.8} />}
      // On a short screen, a long one would push the next stop out of sight.
      title={record?.isReady ? address : displayAddress}
      headline={record?.isReady ? outcome : due}
    >
      {isSuggested ? <Tag title={strings.updated} variant="positive" icon="Confirm" /> : null}
      {needsAddressCheck(order, record) ? (
        <Tag title={strings.incorrect} variant="warning" icon="WarningRound" />
      ) : null}
    </Row>
  );
}

type RowProps = { icon: ReactNode; title: string; headline?: string; children?: ReactNode };

/**
 * The children, used for tags, stand above the title. An empty headline is left out, so it adds no
 * blank line or gap.
 */
function Row({ icon, title, headline, children }: RowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.texts}>
        {children}
        <Text testID={testids.delivery.mapAddressTitle} style={styles.title}>
          {title}
        </Text>
        {headline ? (
          <Text testID={testids.delivery.mapAddressHeadline} style={styles.headline}>
            {headline}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The icon column is as wide as an unscaled stop number, 32. Pictures of 24 and numbers scaled to
 * 0.8 are centred in it, so the titles of all rows line up.
 */
const styles = StyleSheet.create({
  rows: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: STOP_NUMBER_SIZE, alignItems: 'center' },
  picture: { width: 24, height: 28 },
  texts: { flex: 1, gap: 2 },
  title: { ...typefaces.subtitle1, color: color.neutral.x700 },
  headline: { ...typefaces.body3, color: color.neutral.x500 },
});
