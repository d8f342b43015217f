/*
 * Draws one row of the route list: a track on the left with a number or pin and a connecting line,
 * the texts in the middle and a drag handle on the right. The same component serves the store and
 * the customers' stops, told apart by isHeader, which drops the customer, the products link and
 * the handle. It holds no state; the list decides numbering, order and which row is last.
 */
import { type Ref } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { type FormSchema } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { color } from '@/theme/color';
import { font, typefaces } from '@/theme/font';
import { icons } from '@/theme/icons';
import { deliveryStyles } from '../shared/deliveryStyles';
import { IconLink } from '../shared/OrderFields';
import { STOP_NUMBER_SIZE, StopNumber } from './StopNumber';

type Props = {
  /** Shown when there is no number. */
  pin?: ImageSourcePropType;
  /**
   * Counted from 1 by the list. A 0 would be treated like no number and show the pin.
   */
  number?: number;
  /** Shown when there is no order. */
  title?: string;
  /**
   * When given, its delivery number forms the title and the title prop is ignored.
   */
  quest?: Quest;
  /**
   * The products link needs it together with the quest; if either is missing, a press does
   * nothing.
   */
  schema?: FormSchema;
  /** Opens the order's products. */
  onPress?: (quest: Quest, schema: FormSchema) => void;
  /** The store's row. */
  isHeader?: boolean;
  /**
   * Leaves out the connecting line and the space beneath, so the track ends at this row.
   */
  isLast?: boolean;
  /**
   * Fades the row and lightens its title. It does not remove the handle, so keeping a finished
   * stop in place is up to the list.
   */
  isDone?: boolean;
  /** For the tour, which points at the drag handle. */
  handleRef?: Ref<View>;
};

/** One stop of the full route. */
export function Address(props: Props) {
  const {
    pin,
    number,
    quest,
    schema,
    onPress,
    isHeader,
    isLast,
    isDone = false,
    handleRef,
  } = props;
  // The store's row has no quest, so both values are undefined there and the texts below fall
  // back.
  const { externalDeliveryId, customerInfo } = quest?.pickingAndDelivery ?? {};
  const title = quest ? `${strings.order_id} ${externalDeliveryId ?? ''}` : props.title;

  // The products link is left out for DELIVERY_SHOPPER orders as well as for the store. On the
  // handle, collapsable={false} keeps Android from flattening the view away, which would leave the
  // tour nothing to measure.
  return (
    <View style={[styles.row, isDone && styles.done]}>
      <View style={styles.track}>
        {number ? (
          <StopNumber number={number} />
        ) : (
          <Image source={pin} resizeMode="contain" aria-hidden style={styles.pin} />
        )}
        {isLast ? null : <View style={styles.line} />}
      </View>
      <View style={[styles.texts, !isLast && styles.spaced]}>
        <Text style={[styles.title, isHeader && deliveryStyles.h5, isDone && styles.doneTitle]}>
          {title}
        </Text>
        {isHeader ? null : (
          <Text style={deliveryStyles.body2}>
            {`${strings.client}: ${customerInfo?.name ?? ''}\n${customerInfo?.address ?? ''}`}
          </Text>
        )}
        {isHeader || quest?.type === QUEST_TYPES.DELIVERY_SHOPPER ? null : (
          <View style={styles.link}>
            <IconLink
              label={strings.see_products}
              icon={icons.chevronRight}
              onPress={() => quest && schema && onPress?.(quest, schema)}
            />
          </View>
        )}
      </View>
      {isHeader ? null : (
        <View ref={handleRef} collapsable={false} style={styles.handle}>
          <Icon name={icons.dragHorizontalVariant} size={20} color={color.neutral.x600} />
        </View>
      )}
    </View>
  );
}

/**
 * The track and the pin take their size from StopNumber, so numbers and pin line up. The line
 * grows with flex to fill whatever height the texts give the row, and the spacing is a margin on
 * the texts so that the line runs through it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, backgroundColor: color.neutral.x100 },
  done: { opacity: 0.7 },
  track: { width: STOP_NUMBER_SIZE, alignItems: 'center' },
  pin: { width: 26, height: STOP_NUMBER_SIZE },
  line: { flex: 1, width: 2, backgroundColor: color.neutral.x400 },
  texts: { flex: 1, paddingTop: 4 },
  spaced: { marginBottom: 24 },
  title: { ...typefaces.heading6, color: color.neutral.x700 },
  doneTitle: { fontWeight: font.weight.regular },
  link: { alignSelf: 'flex-start' },
  handle: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
