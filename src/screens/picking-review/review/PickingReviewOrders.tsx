/*
 * Draws the orders of a batch as a list above a bottom bar, which holds either the start button or
 * a banner that says what must be finished first. The data, flags and actions come from
 * useReviewOrders, and the component keeps no state of its own. Its flags choose the titles, the
 * content of the bar and whether the loader is shown.
 */
import { FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { TourStep } from '@/app-components/tour/TourStep';
import { AnimatedView } from '@/components/AnimatedView';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { BottomBar } from '../shared/BottomBar';
import { pickingCustomsStyles } from '../shared/pickingCustomsStyles';
import { OrderReviewRow } from './OrderReviewRow';
import { ReviewBanner, ReviewMessage } from './ReviewMessage';
import { useReviewOrders } from './useReviewOrders';

const { space } = tokens.qo;
const FADE_IN_MS = 400;

/** The orders of a batch on their way through the checkout, or back to the store. */
export function PickingReviewOrders(props: ScreenProps<'FormPickingReviewOrders'>) {
  // The start button exists only when isReturn and isSplitFlow are both false, so
  // onPressStartDelivery cannot be reached in the other two cases. If both were true, the banner
  // would show the split text, while the tour would use the one for returns.
  const {
    rows,
    isReturn,
    isSplitFlow,
    hasInjection,
    ordersReviewed,
    isResending,
    onPressStartDelivery,
  } = useReviewOrders(props);

  // The item's fields are spread as props, so a field that the hook adds to its rows reaches
  // OrderReviewRow without a change here.
  function renderRow({ item, index }: ListRenderItemInfo<(typeof rows)[number]>) {
    // Both flags come from the position in the list: with a single order, index 0 is the header
    // and the last row at once.
    const row = (
      <OrderReviewRow {...item} isHeader={index === 0} isLast={index === rows.length - 1} />
    );
    // The tour explains the list by its first row, so the step named review_the_orders is mounted
    // once and not per order.
    if (index > 0) return row;
    return (
      <TourStep
        name="review_the_orders"
        order={1}
        title={isReturn ? strings.complete_the_evidence : strings.review_the_orders}
        text={isReturn ? strings.complete_the_evidence_copy : strings.review_the_orders_copy}
      >
        {row}
      </TourStep>
    );
  }

  // ordersReviewed drives the message, the disabled state and the grey background of the button
  // together. Closing the message therefore does not enable the button.
  return (
    <View style={styles.screen}>
      {hasInjection ? (
        <QoText type="subtitle1" style={styles.subtitle}>
          {strings.reviewOrdersScreenSubTitle}
        </QoText>
      ) : null}
      <AnimatedView motion="fadeInDown" duration={FADE_IN_MS} style={styles.list}>
        <FlatList
          data={rows}
          keyExtractor={({ quest }) => quest.id}
          renderItem={renderRow}
          initialNumToRender={6}
          contentContainerStyle={styles.rows}
        />
      </AnimatedView>
      <BottomBar>
        {isReturn || isSplitFlow ? (
          <ReviewBanner
            text={
              isSplitFlow
                ? strings.you_must_finish_reviewing_all_orders
                : strings.start_the_return_of_all_orders_to_finalize_delivery
            }
          />
        ) : (
          <TourStep
            name="start_the_delivery"
            order={2}
            title={strings.start_the_delivery}
            text={strings.start_the_delivery_copy}
            style={styles.start}
          >
            <ReviewMessage ordersReviewed={ordersReviewed} />
            <Button
              text={strings.startDelivery}
              disabled={!ordersReviewed}
              onPress={onPressStartDelivery}
              testID={testids.orderHandler.startDelivery}
              containerStyle={[
                pickingCustomsStyles.button,
                styles.button,
                !ordersReviewed && styles.disabledButton,
              ]}
              textStyle={pickingCustomsStyles.buttonText}
            />
          </TourStep>
        )}
      </BottomBar>
      {isResending ? <Loading /> : null}
    </View>
  );
}

/**
 * The list takes the height that is left, which keeps the bar at the bottom. In the button's style
 * array later entries win: button removes the top margin of the shared style, and disabledButton
 * comes last to replace its background.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  subtitle: { marginHorizontal: space.x4, marginTop: space.x4 },
  list: { flex: 1 },
  rows: { paddingVertical: space.x2 },
  start: { gap: space.x3 },
  button: { marginTop: 0 },
  disabledButton: { backgroundColor: color.neutral.x400 },
});
