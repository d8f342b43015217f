/*
 * Draws one order in a vertical list as a card beside a rail with a check badge. The parent owns
 * all state and passes in the progress flags, the cart count and the row's position. `done` and
 * `pending` choose the colours, the tag and the chevron, while the position decides where the
 * rail's line starts and stops, so that consecutive rows look joined.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type BatchedQuest } from '@/model/routeParams/task';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { getShortName } from '@/utils';

const { space } = tokens.qo;
const { brand, neutral } = color;
/**
 * Used for width, height and, halved, for the radius, which keeps the badge a circle when the size
 * changes.
 */
const BADGE_SIZE = 28;

type Props = {
  quest: BatchedQuest;
  /**
   * Shown in brackets after the customer's short name.
   */
  inCart: number;
  /**
   * Fades the card, fills the badge with the brand colour and sets the title in body type.
   */
  done: boolean;
  /**
   * Selects the warning tag, and hides the chevron even when the order is not done.
   */
  pending: boolean;
  /** The first row. */
  isHeader: boolean;
  /**
   * Can be true together with `isHeader` when the list has a single row.
   */
  isLast: boolean;
  onPress: () => void;
};

export function OrderReviewRow({ quest, inCart, done, pending, isHeader, isLast, onPress }: Props) {
  const { externalDeliveryId, customerInfo } = quest.pickingAndDelivery ?? {};
  const title = `${strings.order_id} ${externalDeliveryId ?? ''}`;
  // A customer with the short name 'Ana' and 3 in the cart reads 'Ana (3)'. Without a name, only
  // the count in brackets is left.
  const customer = `${getShortName(customerInfo?.name ?? '')} (${inCart})`;
  // The tag depends on `pending` alone, so an order that is neither pending nor done already
  // carries the completed text.
  const tag = pending ? strings.orderWithPendings : strings.orderCompleted;
  // The check icon is drawn in every state and only its background changes, so `aria-hidden` keeps
  // screen readers from announcing it as done too early. The card ignores pointer events, which
  // leaves touches to the surrounding Pressable.
  return (
    <Pressable
      role="button"

      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.rail}>
        <View style={[styles.connector, isHeader && styles.first, isLast && styles.last]} />
        <View
          role="img"
          aria-label={strings.done}
          aria-hidden={!done}
          style={[styles.badge, done && styles.doneBadge]}
        >
          <Icon name={icons.check} size={18} color={neutral.x100} />
        </View>
      </View>
      <View pointerEvents="none" style={[styles.card, done && styles.doneCard]}>
        <View style={styles.texts}>
          <Text style={pending ? orderFlowStyles.textTagWarning : orderFlowStyles.textTag}>
            {tag}
          </Text>
          <QoText type={done ? 'body1' : 'heading6'} color={neutral.x700}>
            {title}
          </QoText>
          <View style={styles.customer}>
            <QoText type="body2">{strings.client}: </QoText>
            <OrderChip
              title={customer}
              backgroundColor={quest.color}
              height={32}
              style={styles.chip}
            />
          </View>
        </View>
        {done || pending ? null : (
          <Icon
            name={icons.chevronRight}
            size={28}
            color={brand.primary}
            testID={testids.orderHandler.chevronRight}
          />
        )}
      </View>
    </Pressable>
  );
}

/**
 * The connector fills the full height of the rail, behind the badge. The first row starts it at
 * half height and the last row ends it there, so the line runs from the first badge to the last. A
 * single row applies both, which leaves a line of no height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.x3, paddingHorizontal: space.x4 },
  rail: { alignItems: 'center', justifyContent: 'center' },
  connector: { position: 'absolute', top: 0, bottom: 0, width: 3, backgroundColor: neutral.x300 },
  first: { top: '50%' },
  last: { bottom: '50%' },
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: neutral.x400,
  },
  doneBadge: { backgroundColor: brand.primary },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: space.x2,
    padding: space.x3,
    borderWidth: 1,
    borderColor: neutral.x300,
    borderRadius: space.x2,
    backgroundColor: neutral.x100,
  },
  doneCard: { opacity: 0.6 },
  texts: { flex: 1, gap: space.x1 },
  customer: { flexDirection: 'row', alignItems: 'center' },
  chip: { flexShrink: 1 },
});
