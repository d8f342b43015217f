/*
 * Presentational dialogs that warn the worker about distance, geofences, an address or a required
 * PIN. They hold no state: the parent decides when one is mounted or shown, and hears of a button
 * press through `onDismiss` or `onConfirm`. Most are a `DeliveryDialog` with fixed texts; the
 * continue warning builds its texts from its props, and the PIN notice is laid out here on a
 * bottom modal.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { strings } from '@/locales';
import { type NoPosition, noPositionTexts } from '@/services/location/findPosition';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { DeliveryDialog, deliveryDialogStyles } from '../shared/DeliveryDialog';
import { deliveryStyles } from '../shared/deliveryStyles';
import { BottomBar } from '../shared/OrderFields';

/**
 * The parent has to remove the dialog in this callback, since the dialogs here do not hide
 * themselves.
 */
type Dismissable = { onDismiss: () => void };
type Confirmable = { onConfirm: () => void };

/**
 * The button reads "continue" but calls `onDismiss`: the dialog only informs, and no other
 * callback tells the parent of a choice.
 */
export const ModalGFWarningFarNavigation = ({ onDismiss }: Dismissable) => (
  <DeliveryDialog
    headerText={strings.geofence_warning_far_title_question}
    bodyText={strings.geofence_warning_far_navigation}
    upperButtonText={strings.continue}
    upperButtonHandler={onDismiss}
  />
);

/**
 * `noPosition` is the reason why no position could be found; leave it out when the worker was
 * located and is simply too far away.
 */
type ContinueProps = Dismissable &
  Confirmable & { allowFarFromDestination: boolean; noPosition?: NoPosition };

/**
 * Going back is the upper button and going on the bottom one. The bottom label is set only when
 * `allowFarFromDestination` is true, while `onConfirm` is passed in both cases, so the label is
 * what tells the two variants apart.
 */
export function ModalGFWarningContinue({
  allowFarFromDestination,
  noPosition,
  onDismiss,
  onConfirm,
}: ContinueProps) {
  const confirmation = allowFarFromDestination
    ? strings.geofence_warning_far_confirmation_allow
    : strings.geofence_warning_far_confirmation;
  // With a reason, its title replaces the "far" title and its body comes before the confirmation,
  // parted by a blank line. Without one, the confirmation is the whole body.
  const reason = noPosition && noPositionTexts(noPosition);
  return (
    <DeliveryDialog
      headerText={reason?.title ?? strings.geofence_warning_far_title}
      bodyText={reason ? `${reason.body}\n\n${confirmation}` : confirmation}
      upperButtonText={strings.questGoBack}
      upperButtonHandler={onDismiss}
      bottomButtonText={
        allowFarFromDestination ? strings.continue_away_from_destination : undefined
      }
      bottomButtonTextStyle={deliveryDialogStyles.negativeLabel}
      bottomButtonhandler={onConfirm}
    />
  );
}

/**
 * Takes no `onDismiss`, so its single button always means going on.
 */
export const ModalGFWarningNotClosed = ({ onConfirm }: Confirmable) => (
  <DeliveryDialog
    headerText={strings.geofence_warning_not_closed_title}
    bodyText={strings.geofence_warning_not_closed_body}
    upperButtonText={strings.continue}
    upperButtonHandler={onConfirm}
  />
);

export const ModalConfirmAddress = ({ onConfirm }: Confirmable) => (
  <DeliveryDialog
    headerText={strings.warning_confirm_address_title}
    bodyText={strings.warning_confirm_address_body}
    upperButtonText={strings.confirm_address}
    upperButtonHandler={onConfirm}
  />
);

/**
 * Has no header text; the icon colour and the body carry the message.
 */
export const ModalStoreDistance = ({ onDismiss }: Dismissable) => (
  <DeliveryDialog
    iconColor={color.negative.x700}
    bodyText={strings.you_must_be_located_at_the_store_address_to_continue_with_the_order}
    upperButtonText={strings.understood}
    upperButtonHandler={onDismiss}
  />
);

/** Closes only through its button. */
export const ModalPinRequired = ({ show, onClose }: { show: boolean; onClose: () => void }) => (
  <ModalBottomV2 show={show}>
    <View style={styles.pinNotice}>
      <Image source={image.img.PinRequired} aria-hidden style={styles.pinPicture} />
      <Text role="heading" style={[deliveryStyles.h4, styles.centered]}>
        {strings.verificationPin}
      </Text>
      <Text style={[deliveryStyles.body1, styles.centered]}>
        {strings.to_deliver_this_order_you_are_required_to_enter_the_PIN_that_the_customer_receives}
      </Text>
    </View>
    <BottomBar>
      <Button
        text="Entendido"
        textStyle={deliveryStyles.labelWhite}
        containerStyle={deliveryStyles.button}
        onPress={onClose}
      />
    </BottomBar>
  </ModalBottomV2>
);

/**
 * Declared after the components that use it, which works because they read it when they render,
 * after the module has loaded. `paddingBottom` overrides `padding` for that side, giving 24 on
 * three sides and 12 below.
 */
const styles = StyleSheet.create({
  pinNotice: { alignItems: 'center', gap: 12, padding: 24, paddingBottom: 12 },
  pinPicture: { width: 72, height: 72 },
  centered: { textAlign: 'center' },
});
