/*
 * Renders a batch's orders as one date row followed by a row for each delivery slot, with the
 * slot's order chips on the left and its name on the right. `Object.entries` sets the sequence, so
 * names such as "11:00 - 12:00" appear in the order in which they were added to `shifts`.
 */
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { type OrdersBySlot } from '@/model/FormattedQuest';
import { OrderId } from '../orders/OrderId';
import { componentTheme } from '../theme';
import { HeaderRow } from './HeaderRow';
import { HeaderStyles as styles } from './taskStyles';

const { string, testids } = componentTheme;

type Props = {
  shifts: OrdersBySlot;
  /**
   * When missing, the date row still appears, with its label and an empty value.
   */
  shiftDate?: string;
  regularFont?: StyleProp<TextStyle>;
  /** Passed to every order's chip. */
  testID?: string;
};

/** A batch's orders, grouped by delivery slot. */
export function CrossSlots({ shifts, shiftDate, regularFont, testID }: Props) {
  return (
    <View>
      <HeaderRow label={string.date} value={shiftDate} regularFont={regularFont} />
      {Object.entries(shifts).map(([slot, orders]) => (
        <View key={slot} style={styles.crossSlotsContainer}>
          <View style={styles.crossSlotsLeftColumn} testID={testids.tasks.orderId}>
            {orders.map((order, position) => (
              <OrderId key={position} task={order} ignoreExpressColor testID={testID} />
            ))}
          </View>
          <Text style={[styles.orderText, styles.crossSlotsRightColumn, regularFont]}>{slot}</Text>
        </View>
      ))}
    </View>
  );
}
