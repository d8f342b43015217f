/*
 * Draws a centred block for a quest: its order tags, if it has any, above a chip with the
 * customer's name and the external order id in brackets.
 */
import { StyleSheet, View } from 'react-native';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { Tags } from '@/app-components/tags/Tags';
import { type Quest, TAG_TYPES } from '@/model/Quest';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';

/** Shows the order's tags, customer and id. */
export function OrderBlock({ quest }: { quest: Quest }) {
  // Without pickingAndDelivery both values are undefined, and the chip's title is just the empty
  // brackets.
  const { customerInfo, externalOrderId } = quest.pickingAndDelivery ?? {};
  // Tags of other types on the quest are left out here.
  const tags = (quest.tags ?? []).filter(({ type }) => type === TAG_TYPES.ORDER);
  return (
    <View style={styles.block}>
      {tags.length > 0 ? <Tags tags={tags} /> : null}
      <OrderChip
        title={`${customerInfo?.name ?? ''} (${externalOrderId ?? ''})`}
        backgroundColor={(quest as { color?: string }).color ?? color.brand.primary}
        height={40}
        wraps
        style={styles.chip}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: rem(8), marginHorizontal: rem(24), marginBottom: rem(24) },
  chip: { maxWidth: '100%', marginRight: 0 },
});
