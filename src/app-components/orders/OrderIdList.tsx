/*
 * Shows a wrapping row of order chips, cut off at the number set by the nearest provider, followed
 * by a "+n" chip for the rest. The cut-off is copied into state on mount, and a press on the "+n"
 * chip can raise it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type BatchOrderChip } from '@/model/FormattedQuest';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { OrderId } from './OrderId';
import { useOrderIdList } from './OrderIdListProvider';

type Props = { tasks: readonly BatchOrderChip[]; testID?: string };

export function OrderIdList({ tasks, testID }: Props) {
  const { maxShown, allowExpand } = useOrderIdList();
  const [shown, setShown] = useState(maxShown);
  // With 5 tasks and 3 shown this is 2, giving a "+2" chip; with 2 tasks it is -1 and no chip
  // appears.
  const hidden = tasks.length - shown;

  return (
    <View style={styles.row} testID={testID}>
      {tasks.slice(0, shown).map((task, position) => (
        // An order may be listed twice, so the index is the key.
        <OrderId key={position} task={task} ignoreExpressColor />
      ))}
      {hidden > 0 ? (
        <Pressable
          role="button"
          hitSlop={hitSlopFor(24)}
          onPress={() => {
            // Makes hidden 0, which removes the overflow chip itself.
            if (allowExpand) setShown(tasks.length);
          }}
        >
          <OrderId task={{ orderId: `+${hidden}` }} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginTop: tokens.qo.space.x2 },
});
