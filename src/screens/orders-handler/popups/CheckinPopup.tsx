/*
 * Shows the current step of a check-in or check-out and passes the worker's choice back to the
 * handler. `handler.state` decides whether the popup is open and which step it shows; the buttons
 * call handler methods, and the change of state that follows comes back as new props. The popup
 * keeps one piece of state of its own, the last step that was not null, because the card stays
 * visible for a moment after the handler has cleared the step.
 */
import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { type CheckinStep } from '../handler/context';
import { type OrdersHandlerWithPopups } from '../shared/useOrdersHandler';
import { ControlledPopup } from './ControlledPopup';

const ids = testids.orderHandler;

export function CheckinPopup({ handler }: { handler: OrdersHandlerWithPopups }) {
  const { checkinStep, isCheckinSent } = handler.state;
  // Keep the last step's content during the closing animation.
  const [shown, setShown] = useState<CheckinStep>('detecting');
  // Setting state while rendering makes React run the component again before it renders the
  // children, so a new step does not first appear with the old content. The comparison ends that
  // loop, and the null check keeps the old step. When `checkinStep` goes from 'farCheckOut' to
  // null, `shown` stays 'farCheckOut' and the height stays 300 while the card closes.
  if (checkinStep && checkinStep !== shown) setShown(checkinStep);

  return (
    <ControlledPopup
      isOpen={checkinStep !== null}
      height={shown === 'detecting' ? 150 : 300}
      question={shown}
      modal={isCheckinSent}
      onClose={handler.closeCheckinPopup}
    >
      <Step step={shown} handler={handler} />
    </ControlledPopup>
  );
}

/**
 * Every step needs its own case here, as there is no default. 'detecting' has no button, so it is
 * left by closing the popup or by a new step from the handler.
 */
function Step({ step, handler }: { step: CheckinStep; handler: OrdersHandlerWithPopups }) {
  const { checkout, checkoutAndDisconnect, closeCheckinPopup } = handler;
  switch (step) {
    case 'detecting':
      return (
        <View style={styles.card}>
          <Loading size={60} isFullScreen={false} />
          <QoText type="body2" isCentred>
            {strings.detecting_your_gps_location}
          </QoText>
        </View>
      );
    case 'confirmCheckOut':
      return (
        <Prompt
          picture={image.img.Onboarding.checkin}
          message={strings.when_you_leave_store_you_will_atu_stop_receiving_tasks}
          action={strings.yes_disconnect}
          onPress={checkout}
          onCancel={closeCheckinPopup}
        />
      );
    // Both warnings differ in the title alone. They confirm with `checkoutAndDisconnect`, whereas
    // 'confirmCheckOut' above calls `checkout`; the two are not interchangeable.
    case 'farCheckOut':
    case 'unlocatedCheckOut':
      return (
        <Prompt
          picture={image.img.WarningRed}
          title={
            step === 'farCheckOut'
              ? strings.you_are_checking_out_of_the_store
              : strings.location_not_found_title
          }
          message={strings.your_payment_may_be_affected}
          action={strings.checkout}
          onPress={checkoutAndDisconnect}
          onCancel={closeCheckinPopup}
        />
      );
    // Without `onCancel` there is a single button, and it closes the popup: no check-out can be
    // started from this step.
    case 'ordersInProgress':
      return (
        <Prompt
          picture={image.img.WarningRed}
          title={strings.you_are_checking_out_when_you_have_orders_in_progress}
          action={strings.ok}
          onPress={closeCheckinPopup}
        />
      );
  }
}

type PromptProps = {
  picture: ImageSourcePropType;
  title?: string;
  message?: string;
  action: string;
  onPress: () => void;
  /**
   * Leaving this out removes the second button and also changes the test ID of the first, from
   * `buttonCheckout` to `buttonConfirm`.
   */
  onCancel?: () => void;
};

function Prompt({ picture, title, message, action, onPress, onCancel }: PromptProps) {
  return (
    <View style={styles.card}>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      {title ? (
        <QoText type="heading6" color={color.neutral.x700} isCentred>
          {title}
        </QoText>
      ) : null}
      {message ? (
        <QoText type="body2" isCentred>
          {message}
        </QoText>
      ) : null}
      <View style={styles.buttons}>
        <Button
          text={action}
          backgroundColor={color.brand.primary}
          containerStyle={styles.button}
          onPress={onPress}
          testID={onCancel ? ids.buttonCheckout : ids.buttonConfirm}
        />
        {onCancel ? (
          <Button
            text={strings.cancel}
            backgroundColor={color.neutral.x100}
            containerStyle={styles.button}
            onPress={onCancel}
            testID={ids.buttonCancel}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    gap: 12,
  },
  picture: { width: 72, height: 72 },
  buttons: { alignSelf: 'stretch', gap: 4 },
  button: { marginVertical: 0 },
});
