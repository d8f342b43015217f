/*
 * Draws the door screen from what useDoor returns and holds no state of its own. The hook decides
 * which order is shown, whether the worker is really at its door, and what each press does; this
 * component reads the order's fields and places them. The bottom button's label and its
 * destination depend on the same needsPin value, so they agree. Pressing it with unread messages
 * opens the warning at the bottom instead of the next screen.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { Tag } from '@/app-components/tags/Tag';
import { AnimatedView } from '@/components/AnimatedView';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { strings } from '@/locales';
import { PendingMessagesWarning } from '@/screens/picking/shared/PendingMessagesWarning';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { icons } from '@/theme/icons';
import { isEnabledCorrectAddress } from '@/utils';
import { paymentLabelsOf } from '../shared/deliveryHelpers';
import { deliveryStyles } from '../shared/deliveryStyles';
import { BottomBar, CallLink, IconLink, OrderField } from '../shared/OrderFields';
import { customerNameOf, getCustomerInfoAddress } from '../shared/orderRules';
import { useDoor } from './useDoor';

/** At the customer's door: who gets the order and what they pay. Leads to the PIN or signature. */
export function DeliveryRecommendation(props: ScreenProps<'FormDeliveryRecomendation'>) {
  // The order comes from the hook and not from the route's params, because in a batch the arrived
  // order can differ from the one the screen was opened with.
  const { order, record, ...door } = useDoor(props);
  // A plain background while the hook leaves for the map or takes this screen out of the stack, so
  // details of an order that is not at its door do not flash up.
  if (!door.isAtDoor) return <View style={deliveryStyles.screen} />;

  // Both are optional: a missing comment hides the delivery instructions, while the order number
  // keeps its row.
  const { externalOrderId, comment } = order.pickingAndDelivery ?? {};
  // Takes the record as well as the order, since a corrected address is stored in the submission.
  // isSuggested then adds the "updated" tag beside the label.
  const { displayAddress, isSuggested } = getCustomerInfoAddress(order, record);
  return (
    <View style={deliveryStyles.screen}>
      <ScrollView>
        <AnimatedView motion="fadeInDown" delay={500} duration={500} style={styles.content}>
          <Text role="heading" style={deliveryStyles.h3}>
            {strings.deliver_order}
          </Text>
          <OrderField
            label={strings.client}
            value={customerNameOf(order)}
            aside={<CallLink onPress={door.callCustomer} />}
          />
          <OrderField label={strings.order_id} value={externalOrderId} />
          <OrderField
            label={strings.payment_type}
            value={paymentLabelsOf(order).join('\n')}
            aside={<Text style={deliveryStyles.h4}>{door.amount}</Text>}
          />
          <OrderField
            badge={isSuggested && <Tag title={strings.updated} variant="positive" icon="Confirm" />}
            label={strings.delivery_address}
            value={displayAddress}
          >
            {isEnabledCorrectAddress(order) ? (
              <View style={styles.correction}>
                <IconLink
                  label={strings.correct_address}
                  icon={icons.mapMarker}
                  onPress={door.reportWrongAddress}
                />
              </View>
            ) : null}
          </OrderField>
          {comment ? <OrderField label={strings.delivery_instructions} value={comment} /> : null}
        </AnimatedView>
      </ScrollView>
      <BottomBar>
        <Button
          text={door.needsPin ? strings.enter_pin : strings.proceed_to_signature}
          textStyle={deliveryStyles.labelWhite}
          containerStyle={deliveryStyles.button}
          onPress={door.navigateToNextScreen}
        />
      </BottomBar>
      <ModalBottomV2 show={door.isWarningOfMessages} onClose={door.closeWarning}>
        <PendingMessagesWarning onClose={door.closeWarning} />
      </ModalBottomV2>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  correction: { alignSelf: 'flex-end' },
});
