/*
 * Lays out the facts of an order for a popup: reward, place, and then either shift slots or the
 * orders with their date and delivery window. The texts are derived from the quest, while the
 * caller supplies the reward and the way the orders are drawn.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CrossSlots } from '@/app-components/tasks/CrossSlots';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type BatchOrderChip } from '@/model/FormattedQuest';
import { type Quest } from '@/model/Quest';
import { formatShiftDate } from '@/services/format/dates';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { offerTexts } from '../handler/offerTexts';
import { offeredOrders } from '../shared/invitationRules';
import { OfferRow } from './OfferRow';

const ids = testids.orderHandler;

type Props = {
  quest: Quest;
  /**
   * The amount without its currency, which is put in front of it below. It is a string, so any
   * formatting is up to the caller.
   */
  reward: string;
  /**
   * Called for a quest that has orders to list; with slots it is not called at all.
   */
  renderOrders: (orders: readonly BatchOrderChip[]) => ReactNode;
};

export function OfferDetails({ quest, reward, renderOrders }: Props) {
  const texts = offerTexts(quest);
  // The result carries either `slots` or `orders`. The `in` check below picks the layout and also
  // narrows the type, so `offered.orders` can be read only in the other branch.
  const offered = offeredOrders(quest);
  // Used by the slot layout alone. A quest without `pickingAndDelivery` passes undefined on to the
  // formatter.
  const shiftDate = formatShiftDate(quest.pickingAndDelivery?.deliveryWindowStartTime);
  return (
    <ScrollView contentContainerStyle={styles.details}>
      <QoText type="heading1" color={color.neutral.x700} testID={ids.rewardAmount}>
        {texts.currency + reward}
      </QoText>
      <QoText type="body2" isCentred testID={ids.store}>
        {texts.place}
      </QoText>
      <View style={styles.label}>
        <QoText type="subtitle1" color={color.brand.primary} testID={ids.newOrder}>
          {strings.new_order}
        </QoText>
      </View>
      <View style={styles.rows}>
        {'slots' in offered ? (
          <CrossSlots shifts={offered.slots} shiftDate={shiftDate} />
        ) : (
          <>
            {renderOrders(offered.orders)}
            <OfferRow label={strings.date} value={texts.date} testID={ids.date} />
            <OfferRow
              label={strings.delivery_window}
              value={texts.window}
              testID={ids.deliveryWindow}
            />
          </>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  details: { alignItems: 'center', gap: 8 },
  label: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.brand.primary,
  },
  rows: { width: '100%', marginTop: 4 },
});
