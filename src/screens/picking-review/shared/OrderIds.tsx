/*
 * Shows an order's number and request id as two labelled lines in a tinted block. Both come from
 * the quest's picking data, and the values can be selected while the labels cannot.
 */
import { StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

type LineProps = { label: string; value: string | null | undefined; testID?: string };

/**
 * The row may wrap, so a value too long to fit beside its label moves below it.
 */
const Line = ({ label, value, testID }: LineProps) => (
  <View testID={testID} style={styles.line}>
    <QoText type="heading6" color={color.neutral.x700}>
      {label}
    </QoText>
    <QoText selectable color={color.neutral.x700}>
      {value}
    </QoText>
  </View>
);

/** The numbers that the cashier asks for. */
export function OrderIds({ quest }: { quest: Quest }) {
  // A quest without picking data still renders both labels, with nothing beside them, instead of
  // throwing here.
  const { externalOrderId, checkoutNote } = quest.pickingAndDelivery ?? {};
  return (
    <View style={styles.block}>
      <Line
        label={strings.order_number}
        value={externalOrderId}
        testID={testids.orderHandler.orders}
      />
      <Line label={strings.request_id} value={checkoutNote} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: space.x2,
    marginHorizontal: rem(24),
    marginBottom: space.x6,
    padding: space.x4,
    borderRadius: space.x2,
    backgroundColor: color.neutral.x200,
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.x2,
  },
});
