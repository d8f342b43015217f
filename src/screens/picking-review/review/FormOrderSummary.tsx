/*
 * Sums up one picked order as counts of found, replaced, added and removed lines, plus the total
 * in the cart. useOrderSummary supplies the data and the handlers; this screen only lays them out.
 * In the batch flow it is a checkout step with a progress bar and a button to the next one,
 * otherwise a plain summary. A failed audit puts a modal on top of it.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { QoButton } from '@/app-components/QoButton';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { getStringLanguage } from '@/screens/delivery/shared/deliveryHelpers';
import { TextInformation } from '@/screens/picking/shared/TextInformation';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { BottomBar } from '../shared/BottomBar';
import { getCheckoutSettings, getPickingSteps } from '../shared/checkoutRules';
import { PickingSteps } from '../shared/PickingSteps';
import { AuditModal } from './AuditModal';
import { linesInCart } from './summaryRules';
import { useOrderSummary } from './useOrderSummary';

const { space } = tokens.qo;
const { brand, neutral } = color;

/** What was found, replaced, added and removed in one order. */
export function FormOrderSummary(props: ScreenProps<'FormOrderSummary'>) {
  // `batchFlow` switches the progress steps, the customer chip and the bottom button together. The
  // order drawer opens this screen without it, so none of the three appear there.
  const { quest, batchFlow } = props.route.params;
  // What remains in `handlers` are the callbacks. `audit` doubles as the modal's visibility: the
  // modal is mounted while it has a value, so dismissing has to clear it in the hook.
  const { summary, audit, upsellingPaymentMethod, ...handlers } = useOrderSummary(props);
  // The four lists feed one count each. The total comes from linesInCart on the whole summary
  // instead of from adding these counts, since deleted lines are not in the cart.
  const { found, modified, added, deleted } = summary;

  // The reminder to charge for extra products appears only with an upselling payment method. Its
  // name is lowercased to build the text key, so 'CASH' would look up 'up_cash'; a new method
  // needs a text under that pattern.
  return (
    <View style={styles.screen}>
      <ScrollView>
        {batchFlow ? <PickingSteps steps={getPickingSteps(quest, 'summary')} /> : null}
        <View style={styles.content}>
          <OrderTitle quest={quest} hasChip={batchFlow} />
          <View style={styles.card}>
            <Count icon={icons.checkCircle} label={strings.order_product_found} of={found} />
            <Count
              icon={icons.arrowURightTopBold}
              label={strings.order_product_modified}
              of={modified}
            />
            <Count icon={icons.viewList} label={strings.order_product_added} of={added} />
            <Count icon={icons.delete} label={strings.order_product_removed} of={deleted} />
          </View>
          <View testID={testids.orderHandler.orderTotal} style={[styles.card, styles.totalCard]}>
            <Count
              icon={icons.cart}
              label={strings.order_summary_total}
              of={linesInCart(summary)}
              isBold
            />
          </View>
          <DetailsButton text={strings.order_summary_details} onPress={handlers.onPressDetails} />
          {upsellingPaymentMethod ? (
            <TextInformation
              text={strings.dont_forget_to_charge_for_additional_products_in(
                getStringLanguage(`up_${upsellingPaymentMethod.toLowerCase()}`),
              )}
            />
          ) : null}
        </View>
      </ScrollView>
      {batchFlow ? (
        <BottomBar>
          <QoButton
            label={nextStepLabel(quest)}
            onPress={handlers.onPressNext}
            testID={testids.orderHandler.buttonReview}
            containerStyle={styles.button}
          />
        </BottomBar>
      ) : null}
      {audit ? (
        <AuditModal
          audit={audit}
          summary={summary}
          onPressProducts={handlers.onPressAuditProducts}
          onPressContinue={handlers.onDismissAudit}
        />
      ) : null}
    </View>
  );
}

/**
 * Names the step that follows, in order of priority. An order with both a review step and a pin
 * says review, because that comes first; checkout is the label when it has neither. The label does
 * not steer the navigation, which is up to onPressNext, so the two have to agree.
 */
function nextStepLabel(quest: Quest) {
  const { hasReviewStep, hasPin } = getCheckoutSettings(quest);
  if (hasReviewStep) return strings.go_to_review;
  return hasPin ? strings.go_to_validate : strings.go_to_checkout;
}

/**
 * The optional colour is added to the type because quests in a batch carry one. A quest without it
 * gets the brand colour on its chip.
 */
function OrderTitle({ quest, hasChip }: { quest: Quest & { color?: string }; hasChip?: boolean }) {
  // Orders without picking details still render: the id and the name become empty text, and the
  // comment block is left out.
  const { externalOrderId, customerInfo, comment } = quest.pickingAndDelivery ?? {};
  return (
    <View style={styles.title}>
      <QoText
        role="heading"
        type="heading4"
        color={neutral.x700}
        testID={testids.orderHandler.titleOrderId}
      >
        {`${strings.order_id} ${externalOrderId ?? ''}`}
      </QoText>
      {hasChip ? (
        <OrderChip
          title={customerInfo?.name ?? ''}
          backgroundColor={quest.color ?? brand.primary}
          height={32}
          style={styles.chip}
        />
      ) : null}
      {comment ? (
        <View>
          <QoText type="subtitle1" color={neutral.x700}>
            {strings.customer_comments}
          </QoText>
          <QoText type="body2">{comment}</QoText>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `of` is a list of anything, since only its length is used. That lets the same row count summary
 * lines of every kind.
 */
type CountProps = { icon: Glyph; label: string; of: unknown[]; isBold?: boolean };

/**
 * `accessible` joins icon, label and number into one element for screen readers, read as the label
 * followed by the count, such as 'label: 3'. An empty list is still shown, with 0.
 */
const Count = ({ icon, label, of: lines, isBold }: CountProps) => (
  <View accessible aria-label={`${label}: ${lines.length}`} style={styles.count}>
    <Icon name={icon} size={22} color={brand.primary} />
    <QoText type={isBold ? 'heading6' : 'body2'} color={neutral.x700} style={styles.label}>
      {label}
    </QoText>
    <QoText type="heading6" color={neutral.x700}>
      {lines.length}
    </QoText>
  </View>
);

/**
 * A text-only button; the role tells assistive technology that it can be pressed.
 */
const DetailsButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.details}>
    <QoText type="subtitle1" color={neutral.x600} isCentred>
      {text}
    </QoText>
  </Pressable>
);

/**
 * `label` takes the free width in a count row, which pushes the numbers to the right edge so that
 * they line up.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: neutral.x100 },
  content: { gap: space.x3, padding: space.x4 },
  title: { gap: space.x2 },
  chip: { alignSelf: 'flex-start', maxWidth: '100%' },
  card: {
    paddingHorizontal: space.x4,
    paddingVertical: space.x1,
    borderWidth: 1,
    borderColor: neutral.x300,
    borderRadius: space.x2,
  },
  totalCard: { backgroundColor: neutral.x200 },
  count: { flexDirection: 'row', alignItems: 'center', gap: space.x3, paddingVertical: space.x2 },
  label: { flex: 1 },
  details: { paddingVertical: space.x3 },
  button: { alignSelf: 'stretch' },
});
