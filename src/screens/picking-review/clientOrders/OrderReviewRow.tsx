/*
 * Draws one order of the batch: a badge on a vertical rail at the left, and a card with the
 * order's details and actions at the right. `getRowStatus` reduces the order to a single status,
 * and that status picks the colours, the icon, the wording and which buttons exist. The row keeps
 * no state of its own and hands evidence, cancellation and options to its parent; only the deep
 * link is opened from here. The first row also carries the steps of the guided tour.
 */
import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { Icon } from '@/app-components/Icon';
import { OrderId } from '@/app-components/orders/OrderId';
import { TourStep } from '@/app-components/tour/TourStep';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type BatchedQuest } from '@/model/routeParams/task';
import { convertDate, formatDeliveryWindow } from '@/services/format/dates';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { openBellvoDeepLinkForQuest } from '@/utils';
import { pickingCustomsStyles } from '../shared/pickingCustomsStyles';
import { getRowStatus, type RowStatus } from './clientOrderRules';

const { space } = tokens.qo;
const { brand, neutral, negative, positive, warning } = color;
/**
 * Used for width and height, and halved for the radius: 36 gives a radius of 18, hence a circle.
 */
const BADGE_SIZE = 36;

/**
 * Partial on purpose: a status without an entry, such as `picking_in_progress`, falls back to the
 * warning colour in `OrderInfo`.
 */
const statusColors: Partial<Record<RowStatus, string>> = {
  completed: positive.x700,
  cancelled: negative.x700,
  without_starting: neutral.x700,
};
/**
 * Only orders that are over have an entry; the others get a grey badge.
 */
const badgeColors: Partial<Record<RowStatus, string>> = {
  completed: brand.primary,
  cancelled: negative.x700,
};

type Props = {
  quest: BatchedQuest;
  /** The first row, which the tour explains. */
  isHeader: boolean;
  /**
   * Together with `isHeader` it trims the rail. The first row's line starts at the middle and the
   * last row's ends there, so a single order, being both, shows no line.
   */
  isLast: boolean;
  /** The order must wait for another one. */
  disabled: boolean;
  goToEvidence: (order: BatchedQuest) => void;
  /**
   * `manually` is true when the worker finishes the order by hand from this row, and false when
   * the list's sheet cancels it.
   */
  onCancel: (order: BatchedQuest, manually: boolean) => void;
  onPressOptions: (order: BatchedQuest) => void;
};

export function OrderReviewRow(props: Props) {
  const { quest, isHeader, isLast, disabled } = props;
  const session = useSession();
  const status = getRowStatus(quest);
  // An order that is over is faded and loses its buttons, including the options in the corner.
  const isOver = status === 'completed' || status === 'cancelled';
  // Changes the main button from opening the other app to uploading evidence, and hides the button
  // for finishing by hand, as that has already happened or is no longer the next step.
  const needsEvidence = status === 'pending_evidence';

  // The name serves as two text keys: 'order_status' reads `strings.order_status` for the title
  // and `strings.order_status_copy` for the text. The union type lets the compiler check both.
  // `order` sets the place in the tour, which differs from the layout: the badge is drawn first
  // but explained fourth. Only the first row's steps are active, so the tour does not repeat for
  // each order.
  const step = (
    order: number,
    name: 'access_your_orders_easily' | 'order_status' | 'cancel_task' | 'finished_task',
  ) => ({ name, order, title: strings[name], text: strings[`${name}_copy`], active: isHeader });

  return (
    <TourStep {...step(1, 'access_your_orders_easily')}>
      <View testID={`clientOrder-${quest.id}`} style={styles.row}>
        <View style={styles.rail}>
          <View style={[styles.line, isHeader && styles.firstLine, isLast && styles.lastLine]} />
          <TourStep {...step(4, 'finished_task')} shape="circle">
            <View style={[styles.badge, { backgroundColor: badgeColors[status] ?? neutral.x400 }]}>
              <Icon
                name={status === 'cancelled' ? icons.close : icons.check}
                size={22}
                color={positive.x700}
              />
            </View>
          </TourStep>
        </View>
        <View style={[styles.card, isOver && styles.faded]}>
          <TourStep {...step(2, 'order_status')}>
            <OrderInfo quest={quest} status={status} />
          </TourStep>
          {isOver ? null : (
            <Button
              text={needsEvidence ? strings.upload_evidence : strings.goToBellvoApp}
              disabled={disabled}
              onPress={() =>
                needsEvidence
                  ? props.goToEvidence(quest)
                  : void openBellvoDeepLinkForQuest(quest, session)
              }
              containerStyle={[
                pickingCustomsStyles.button,
                styles.button,
                disabled && styles.disabledButton,
              ]}
              textStyle={pickingCustomsStyles.buttonText}
            />
          )}
          {isOver || needsEvidence ? null : (
            <Button
              text={strings.finishManually}
              onPress={() => props.onCancel(quest, true)}
              containerStyle={[pickingCustomsStyles.secondButton, styles.link]}
              textStyle={pickingCustomsStyles.secondButtonText}
            />
          )}
          {isOver ? null : (
            <TourStep {...step(3, 'cancel_task')} shape="circle" style={styles.optionsCorner}>
              <Pressable
                role="button"
                aria-label={strings.order_options}
                onPress={() => props.onPressOptions(quest)}
                style={styles.options}
              >
                <Icon name={icons.dotsHorizontal} size={24} color={neutral.x700} />
              </Pressable>
            </TourStep>
          )}
        </View>
      </View>
    </TourStep>
  );
}

function OrderInfo({ quest, status }: { quest: BatchedQuest; status: RowStatus }) {
  // The empty object keeps the destructuring from throwing when a quest has no picking data; the
  // row then shows 0 items and no date.
  const { externalOrderId, deliveryWindowStartTime, orderInfo } = quest.pickingAndDelivery ?? {};
  // Letter case is ignored, so a tag named "Pronto" or "PRONTO" counts as well.
  const expressOrder = quest.tags?.some(({ name }) => name?.toLowerCase() === 'pronto');
  const lines = orderInfo?.totalLineItems ?? 0;
  // Without a start time the conversion is skipped and the field stays empty.
  const date = deliveryWindowStartTime && convertDate(deliveryWindowStartTime, 'DD/MMMM', true);
  return (
    <View style={styles.info}>
      <View style={styles.besideOptions}>
        <Field label={strings.order_id}>
          <OrderId task={{ orderId: externalOrderId, expressOrder }} ignoreExpressColor />
        </Field>
      </View>
      <Field label={strings.date}>
        <QoText type="body2">{date}</QoText>
      </Field>
      <Field label={strings.delivery_window}>
        <QoText type="body2">{formatDeliveryWindow(quest)}</QoText>
      </Field>
      <View style={[styles.field, styles.spread]}>
        <QoText type="body2">{`${lines} ${lines === 1 ? strings.item : strings.items}`}</QoText>
        <QoText type="subtitle2" color={statusColors[status] ?? warning.x700}>
          {strings[status]}
        </QoText>
      </View>
    </View>
  );
}

const Field = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.field}>
    <QoText type="subtitle2" color={neutral.x700}>{`${label}:`}</QoText>
    {children}
  </View>
);

/**
 * `as const` keeps the literal types. As plain strings, these values would not fit the style types
 * where the object is spread below.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `firstLine` and `lastLine` override one edge of `line`, so they must follow it in the style
 * array. `besideOptions` keeps the order id clear of the options button, which is positioned over
 * the card's corner and takes no space in the layout.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.x3, paddingHorizontal: space.x4 },
  rail: centred,
  line: { position: 'absolute', top: 0, bottom: 0, width: 3, backgroundColor: neutral.x400 },
  firstLine: { top: '50%' },
  lastLine: { bottom: '50%' },
  badge: { ...centred, width: BADGE_SIZE, height: BADGE_SIZE, borderRadius: BADGE_SIZE / 2 },
  card: {
    flex: 1,
    marginVertical: space.x2,
    padding: space.x3,
    borderRadius: space.x2,
    backgroundColor: neutral.x100,
  },
  faded: { opacity: 0.6 },
  info: { gap: space.x2 },
  besideOptions: { marginRight: space.x8 },
  field: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.x1 },
  spread: { justifyContent: 'space-between' },
  button: { marginTop: space.x3 },
  disabledButton: { backgroundColor: neutral.x400 },
  link: { marginTop: 0, marginBottom: -space.x2 },
  optionsCorner: { position: 'absolute', top: 0, right: 0 },
  options: { ...centred, width: 44, height: 44 },
});
