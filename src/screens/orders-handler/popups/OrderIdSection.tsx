/*
 * Shows the order ids of an offer, either as one labelled row or as a label with a list beneath it
 * that takes its settings from a provider.
 */
import { StyleSheet, View } from 'react-native';
import { OrderId } from '@/app-components/orders/OrderId';
import { OrderIdList } from '@/app-components/orders/OrderIdList';
import { OrderIdListProvider } from '@/app-components/orders/OrderIdListProvider';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type BatchOrderChip } from '@/model/FormattedQuest';
import { testids } from '@/theme/testids';
import { orderIdListConfig } from '../shared/orderIdLists';
import { OfferRow } from './OfferRow';

/** One order id fits in a row; a batch gets a list below the label. */
export function OrderIdSection({ tasks }: { tasks: readonly BatchOrderChip[] }) {
  const [first, ...others] = tasks;
  // Both checks are needed: an empty array leaves `first` undefined and takes the list branch, as
  // do two or more orders.
  if (first && !others.length) {
    return (
      <OfferRow label={strings.order_id} testID={testids.orderHandler.orderId}>
        <OrderId task={first} ignoreExpressColor />
      </OfferRow>
    );
  }
  return (
    <View style={styles.list}>
      <QoText type="body2">{`${strings.order_ids}:`}</QoText>
      <OrderIdListProvider config={orderIdListConfig}>
        <OrderIdList tasks={tasks} />
      </OrderIdListProvider>
    </View>
  );
}

const styles = StyleSheet.create({ list: { width: '100%', paddingVertical: 4 } });
