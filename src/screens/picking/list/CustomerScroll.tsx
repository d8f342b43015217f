/*
 * Shows a row of chips, one for all orders and one for each customer, that narrows a batch's list.
 * The selection belongs to the caller: the chips get its handler and their index, and
 * currentCustomer decides which one looks selected. Only the awaiting state is read from the store
 * here.
 */
import { type Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { strings } from '@/locales';
import { type BatchedQuest } from '@/model/routeParams/task';
import { selectors, useAppSelector } from '@/store';
import { tokens } from '@/theme/tokens';
import { getShortName } from '@/utils';
import { isAwaitingCustomer } from '../shared/stockoutFlags';

const { color, space } = tokens.qo;
const { getSubmission } = selectors.SubmissionSelector;

type Props = {
  /**
   * The position links an order to its count and its chip: the second order reads counts[1] and is
   * customer 2.
   */
  orders: BatchedQuest[];
  /** Each order's count in the active tab. */
  counts: number[];
  allCount: number;
  /** 0 is "All"; the orders are counted from 1. */
  currentCustomer: number;
  onCustomerChange: (customer: number) => void;
  /**
   * Both refs sit on views with collapsable off, as Android may otherwise drop a view that only
   * does layout, leaving nothing to measure.
   */
  rowRef?: Ref<View>;
  customersRef?: Ref<View>;
};

/** The chips that filter a batch's list by customer. */
export function CustomerScroll(props: Props) {
  const { orders, counts, currentCustomer, onCustomerChange } = props;
  // The selector builds a new array each time, so without the shallow comparison each store change
  // would render the row again.
  const awaiting = useAppSelector(
    (state) => orders.map(({ id }) => isAwaitingCustomer(getSubmission(state, id)?.flags)),
    shallowEqual,
  );
  // Stays below the hook, which has to run on each render. A single order leaves nothing to
  // filter.
  if (orders.length < 2) return null;
  return (
    <View ref={props.rowRef} collapsable={false}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        <OrderChip
          title={`${strings.all} (${props.allCount})`}
          backgroundColor={color.brand.primary}
          selected={currentCustomer === 0}
          index={0}
          onPress={onCustomerChange}
        />
        <View ref={props.customersRef} collapsable={false} style={styles.customers}>
          {orders.map(({ id, color: orderColor, pickingAndDelivery }, position) => (
            <OrderChip
              key={id}
              title={`${getShortName(pickingAndDelivery?.customerInfo?.name ?? '')} (${counts[position]})`}
              backgroundColor={orderColor}
              selected={currentCustomer === position + 1}
              index={position + 1}
              inProgress={awaiting[position]}
              last={position === orders.length - 1}
              onPress={onCustomerChange}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingLeft: space.x4, paddingVertical: space.x3 },
  customers: { flexDirection: 'row' },
});
