/*
 * The detail blocks that describeStep puts into an open step: pickup, tags, customer and payment.
 * Each takes its data from the order it is given and keeps no state. The tag and payment blocks
 * return null when they have nothing to show, so callers can place them without checking first.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Tags } from '@/app-components/tags/Tags';
import { strings } from '@/locales';
import { type Quest, TAG_TYPES } from '@/model/Quest';
import { storeTitle } from '@/services/format/formatters';
import { testids } from '@/theme/testids';
import { paymentLabelsOf } from '../shared/deliveryHelpers';
import { deliveryStyles } from '../shared/deliveryStyles';
import { CallLink, OrderField } from '../shared/OrderFields';
import { TerminalWarning } from '../shared/OrderNotices';
import { customerNameOf } from '../shared/orderRules';

const ids = testids.delivery;

export function PickupBlock({ batch }: { batch: readonly Quest[] }) {
  // The first order's store stands for the whole batch; with an empty batch it is undefined, hence
  // the optional access below.
  const store = batch[0]?.store;
  return (
    <>
      <OrderField
        label={strings.pickup_in}
        value={storeTitle(store, ' - ')}
        testID={ids.stepStoreName}
      >
        <Text testID={ids.stepStoreAddress} style={deliveryStyles.body2}>
          {store?.address}
        </Text>
      </OrderField>
      <OrderField
        label={strings.order_id}
        value={batch.map((order) => order.pickingAndDelivery?.externalDeliveryId).join('\n')}
      />
    </>
  );
}

export function OrderTags({ order }: { order: Quest }) {
  // Tags of other types are dropped, and an order without a tag list counts as having none.
  const tags = (order.tags ?? []).filter(({ type }) => type === TAG_TYPES.ORDER);
  if (tags.length === 0) return null;
  return (
    <View testID={ids.tags} style={styles.tags}>
      <Tags tags={tags} />
    </View>
  );
}

export const CustomerBlock = ({ order, onCall }: { order: Quest; onCall: () => void }) => (
  <OrderField
    label={strings.deliver_to}
    value={customerNameOf(order)}
    aside={<CallLink onPress={onCall} />}
    testID={ids.deliverTo}
  />
);

export function PaymentBlock({ order, amount }: { order: Quest; amount: string }) {
  // The order's own amount is renamed to due and just decides whether a sum is shown; the text
  // comes from the amount prop. With 0 due, the payment method still appears, without a sum.
  const { paymentMode, amount: due } = order.pickingAndDelivery?.paymentInfo ?? {};
  if (!paymentMode) return null;
  return (
    <OrderField
      label={strings.payment_type}
      value={paymentLabelsOf(order).join(' - ')}
      testID={ids.paymentMethod}
    >
      {due ? <Text style={deliveryStyles.h5}>{amount}</Text> : null}
      <TerminalWarning order={order} />
    </OrderField>
  );
}

const styles = StyleSheet.create({ tags: { marginTop: 8 } });
