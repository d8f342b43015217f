/*
 * Lays out the order section of a task header in one of two forms. `orderIds` classifies the order
 * id and shifts first: a result of kind "slots" hands over to CrossSlots, while the others show a
 * single id, a group of chips or no id, followed by the times that are present.
 */
import { Text, View } from 'react-native';
import { OrderIdList } from '../orders/OrderIdList';
import { componentTheme } from '../theme';
import { CrossSlots } from './CrossSlots';
import { orderIds } from './headerLayout';
import { HeaderRow } from './HeaderRow';
import { type TaskHeaderProps } from './TaskHeader';
import { HeaderStyles as styles } from './taskStyles';

const { string, testids } = componentTheme;

/** The ids of a task's orders, and when they are picked and delivered. */
export function OrderBlock(props: TaskHeaderProps) {
  const { regularFont: regular, shiftDate } = props;
  const ids = orderIds(props.orderId, props.shifts);

  // Each slot shows its own times.
  if (ids?.kind === 'slots') {
    // Returning here skips the rows below, so `pickingTime` and `deliveryTime` are not shown for
    // orders grouped by slot.
    return (
      <View>
        <View style={styles.orderChips}>
          <Text style={[styles.orderText, regular]}>{string.orderId}</Text>
        </View>
        <CrossSlots shifts={ids.shifts} shiftDate={shiftDate} regularFont={regular} />
      </View>
    );
  }

  const pickingTime = props.pickingTime;
  // `||` instead of `??`, because `endOfValue` may be false or empty; both fall back to
  // `deliveryTime`, and if that is empty too the row is dropped.
  const deliveryTime = props.endOfValue || props.deliveryTime;
  return (
    <View>
      {ids?.kind === 'one' ? (
        <HeaderRow
          label={string.orderId}
          value={ids.orderId}
          testID={testids.tasks.orderId}
          regularFont={regular}
        />
      ) : null}
      {ids?.kind === 'chips' ? (
        <View style={styles.orderChips}>
          <Text style={[styles.orderText, regular]}>{string.orderId}</Text>
          {ids.orders.length > 0 ? (
            <OrderIdList tasks={ids.orders} testID={testids.tasks.orderId} />
          ) : null}
        </View>
      ) : null}
      {pickingTime ? (
        <HeaderRow
          label={props.startOfText || string.pickingTime}
          value={pickingTime}
          regularFont={regular}
        />
      ) : null}
      {deliveryTime ? (
        <HeaderRow
          label={props.endOfText || string.deliveryTime}
          value={deliveryTime}
          regularFont={regular}
        />
      ) : null}
    </View>
  );
}
