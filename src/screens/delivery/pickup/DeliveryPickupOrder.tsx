/*
 * Renders the pickup step: a header with the store and date, chips for switching between orders,
 * the selected order's details and products, and a button that confirms having it. State and
 * actions come from usePickup, while the tour, toasts and batch dialog come from usePickupNotices.
 * Choosing a chip changes the selected order, and everything below the header follows from that.
 * Confirming the last order leaves a blank view until the hook has replaced the screen.
 */
import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { FlatList, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { OrderChip } from '@/app-components/orders/OrderChip';
import { TourStep } from '@/app-components/tour/TourStep';
import { AnimatedView } from '@/components/AnimatedView';
import { strings } from '@/locales';
import { type OrderDetail, type Quest } from '@/model/Quest';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { getShortName } from '@/utils';
import { DeliveryDialog } from '../shared/DeliveryDialog';
import { deliveryStyles } from '../shared/deliveryStyles';
import { BottomBar } from '../shared/OrderFields';
import { PickupDetails, ProductLine } from './PickupDetails';
import { productLinesOf } from './pickupRules';
import { type Pickup, usePickup } from './usePickup';
import { usePickupNotices } from './usePickupNotices';

// The LLLL format in the header comes from this plugin; without it the long localized date would
// not be expanded.
dayjs.extend(localizedFormat);

/** At the store: the worker checks each order of the route and confirms having it. */
export function DeliveryPickupOrder(props: ScreenProps<'FormDeliveryPickupOrder'>) {
  // The hook runs here, above the early return, because its effects must stay alive to navigate
  // while the blank view is showing.
  const pickup = usePickup(props);
  // A resumed task passes through here on its way to the map.
  if (pickup.hasAllOrders) return <View style={deliveryStyles.screen} />;
  // The notices are hooks of PickupView, so a task that merely passes through does not start the
  // tour, the dialog or the toasts.
  return <PickupView {...props} pickup={pickup} />;
}

/**
 * Stands in when neither the form nor the order lists a product, so the list is not left empty. It
 * is called during render, so its texts are read then and not when the module loads.
 */
const placeholderLine = (): OrderDetail => ({
  aisle: strings.description,
  longName: strings.pick_up_the_product_in_store,
  quantity: 1,
  unit: strings.unit,
});

type Props = ScreenProps<'FormDeliveryPickupOrder'> & { pickup: Pickup };

function PickupView({ navigation, route, pickup }: Props) {
  const { orders, order, schema } = pickup;
  // isFocused is handed over as a function because the notices ask it again when a delayed warning
  // comes due, long after this render.
  const notices = usePickupNotices({
    quest: route.params.quest,
    batch: orders,
    selected: order,
    isFocused: navigation.isFocused,
  });
  const lines = productLinesOf(order, schema);
  // This concerns the selected order alone: its button is disabled once it is in hand, while the
  // chips still lead to the others.
  const isDone = pickup.isPickedOut(order.id);

  // The list is remounted for each order, so product lines can be keyed by position; their sku may
  // be missing and cannot serve as a key. The chips are step 1 of the tour and the button is step
  // 2. A single order has no chips, and usePickupNotices does not start the tour for it either.
  return (
    <View style={deliveryStyles.screen}>
      <AnimatedView motion="fadeInDown" duration={500} style={styles.head}>
        <View style={styles.inset}>
          <Text role="heading" style={deliveryStyles.h3}>
            {strings.pickup_order}
          </Text>
          <Text testID={testids.delivery.store} style={deliveryStyles.body1}>
            {order.store?.name}
          </Text>
          <Text testID={testids.delivery.taskDate} style={[deliveryStyles.body2, styles.date]}>
            {dayjs().format('LLLL')}
          </Text>
        </View>
        {orders.length > 1 ? <OrderChips {...pickup} /> : null}
      </AnimatedView>
      <FlatList
        // Scrolls back to the top for another order.
        key={order.id}
        data={lines.length > 0 ? lines : [placeholderLine()]}
        renderItem={({ item }) => <ProductLine line={item} />}
        keyExtractor={(_, position) => String(position)}
        ListHeaderComponent={<PickupDetails order={order} onPressCall={pickup.callCustomer} />}
        contentContainerStyle={styles.inset}
      />
      <BottomBar>
        <TourStep
          name="pick_up_orders"
          order={2}
          title={strings.pick_up_orders}
          text={strings.pick_up_orders_copy}
        >
          <Button
            text={strings.i_already_have_the_order}
            textStyle={deliveryStyles.labelWhite}
            containerStyle={[deliveryStyles.button, isDone && deliveryStyles.buttonDisabled]}
            disabled={isDone}
            isLoading={pickup.isBusy}
            indicatorColor={color.neutral.x100}
            onPress={pickup.onPressPickedOut}
            testID={testids.delivery.buttonOrder}
          />
        </TourStep>
      </BottomBar>

      {pickup.isAskingToWait ? (
        <DeliveryDialog
          icon={icons.information}
          iconSize={64}
          iconColor={color.brand.primary}
          headerText={strings.delivery_modal_title}
          bodyText={strings.delivery_modal_text}
          upperButtonText={strings.delivery_modal_iniciar}
          upperButtonHandler={pickup.startRoute}
          bottomButtonText={strings.delivery_modal_volver}
          bottomButtonhandler={pickup.returnToQuest}
        />
      ) : null}
      {notices.isExplainingBatch ? (
        <DeliveryDialog
          image={image.img.InfoBatch}
          imageStyle={styles.batchPicture}
          headerText={strings.batch_modal_title}
          bodyText={strings.batch_modal_text}
          upperButtonText={strings.batch_modal_button}
          upperButtonHandler={notices.onPressUnderstood}
        />
      ) : null}
    </View>
  );
}

/**
 * The number is the count of order details, with a missing or empty list shown as 1 to match the
 * single placeholder line: three details give "(3)", none give "(1)". Products from the form are
 * not counted here, so the list below can have a different length.
 */
function chipTitleOf({ pickingAndDelivery: order }: Quest) {
  return `${getShortName(order?.customerInfo?.name ?? '')} (${order?.orderDetails?.length || 1})`;
}

/**
 * select takes a position in orders, so the chips must be mapped from that same array without
 * sorting or filtering. The index given to each chip is what leads back to its order.
 */
function OrderChips({ orders, order: selected, select, isPickedOut }: Pickup) {
  return (
    <TourStep
      name="identifies_orders"
      order={1}
      title={strings.identifies_orders}
      text={strings.identifies_orders_copy}
    >
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.inset, styles.chips]}
      >
        {orders.map((order, position) => (
          <OrderChip
            key={order.id}
            index={position}
            title={chipTitleOf(order)}
            backgroundColor={color.informative.x700}
            selected={order.id === selected.id}
            checked={isPickedOut(order.id)}
            onPress={select}
          />
        ))}
      </ScrollView>
    </TourStep>
  );
}

/**
 * inset is shared by the header, the chips and the list, which keeps their left and right edges in
 * line.
 */
const styles = StyleSheet.create({
  head: { gap: 8, paddingTop: 16, paddingBottom: 12, backgroundColor: color.neutral.x200 },
  inset: { paddingHorizontal: 16 },
  date: { color: color.neutral.x600 },
  chips: { paddingVertical: 4 },
  batchPicture: { width: 160, height: 120 },
});
