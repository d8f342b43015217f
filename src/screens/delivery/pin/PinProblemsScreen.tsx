/*
 * Lists what to try when the PIN does not work, then what to have ready for support, with a button
 * that opens the support screen. It is static apart from the order id, which comes from the
 * route's quest and can be copied.
 */
import { StyleSheet, Text } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { deliveryStyles } from '../shared/deliveryStyles';
import { Instruction } from './Instruction';
import { PinPage } from './PinPage';

/** What to do when resending does not help, and what support will ask for. */
export function PinProblemsScreen({ navigation, route }: ScreenProps<'FormPinProblemsScreen'>) {
  const { ResendBlue, CheckBlue, Assignment, CameraBlue } = image.icon;
  // This is externalOrderId, not the externalDeliveryId that the problem forms show. If it is
  // absent, the row still appears, with an empty text.
  const orderId = route.params.quest.pickingAndDelivery?.externalOrderId ?? '';
  const button = (
    <QoButton
      size="medium"
      containerStyle={deliveryStyles.fullWidth}
      label={strings.go_to_support}
      onPress={() => navigation.navigate('ModalSupportScreen')}
      testID={testids.pinProblemsScreen.goToSupportButton}
    />
  );
  // The button goes to PinPage separately from the children, so it stays in view while the
  // instructions scroll. Only the order id row asks for a copy button.
  return (
    <PinPage buttons={button}>
      <Text role="heading" style={deliveryStyles.h3}>
        {strings.problems_with_the_PIN}
      </Text>
      <Instruction icon={ResendBlue} text={strings.first_try_resending_a_new_PIN_to_the_customer} />
      <Instruction
        icon={CheckBlue}
        text={strings.login_via_the_go_to_support_button_to_request_a_new_PIN_internally}
      />
      <Text style={[deliveryStyles.h5, styles.reminder]}>
        {strings.remember_support_will_ask_you}
      </Text>
      <Text style={deliveryStyles.subtitle2}>{strings.order_id}</Text>
      <Instruction icon={Assignment} text={orderId} showCopy />
      <Instruction icon={CameraBlue} text={strings.photo_of_the_facade_and_purchase_ticket} />
    </PinPage>
  );
}

const styles = StyleSheet.create({ reminder: { marginTop: 24 } });
