/*
 * Draws three notices about order assignment and check-in. Two are popups opened by flags in the
 * handler's state, and they share one card layout; the third is a plain modal whose two actions
 * are handed in by its parent. None of them keeps state of its own, so a notice goes away only
 * when the handler or parent reacts to the callback.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { BounceIn } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { type OrdersHandlerWithPopups } from '../shared/useOrdersHandler';
import { ControlledPopup } from './ControlledPopup';

type Props = { handler: OrdersHandlerWithPopups };

/** Announces that automatic assignment was paused or resumed at the store. */
export function OHFallbackPopup({ handler }: Props) {
  // The two flags are independent: the first opens the popup, the second picks its height,
  // picture, texts and button label. If the second changes while the popup is open, the content
  // changes with it.
  const { isFallbackNoticeShown, ordersHandlerFallback: isFallback } = handler.state;
  // Closing the popup and pressing its button make the same call, whether the label reads
  // `see_tasks` or `go_to_start`.
  return (
    <ControlledPopup
      isOpen={isFallbackNoticeShown}
      height={isFallback ? 345 : 320}
      onClose={handler.closeFallbackNotice}
    >
      <Notice
        picture={isFallback ? image.img.OHInactive : image.img.OHActive}
        title={isFallback ? strings.auto_assignment_inactive : strings.auto_assignment_active}
        text={
          isFallback ? strings.auto_assignment_inactive_copy : strings.auto_assignment_active_copy
        }
        button={isFallback ? strings.see_tasks : strings.go_to_start}
        onPress={handler.closeFallbackNotice}
      />
    </ControlledPopup>
  );
}

/** Announces that orders are now assigned without an invitation. */
export function ForceAssignmentsPopup({ handler }: Props) {
  // Here too the button does no more than close, so dismissing the popup counts the same as
  // pressing `understood`.
  return (
    <ControlledPopup
      isOpen={handler.state.isForceAssignmentsNoticeShown}
      height={340}
      onClose={handler.closeForceAssignmentsNotice}
    >
      <Notice
        picture={image.img.forceAssignments}
        title={strings.forceAssignmentsModalTitle}
        text={strings.forceAssignmentsModalCopy}
        button={strings.understood}
        onPress={handler.closeForceAssignmentsNotice}
      />
    </ControlledPopup>
  );
}

type NoticeProps = {
  picture: ImageSourcePropType;
  title: string;
  text: string;
  button: string;
  onPress: () => void;
};

/**
 * The card takes the available height and puts what is left over between picture, title, text and
 * button. The height set on the popup therefore decides how loosely they are spaced, and longer
 * texts need a taller popup.
 */
function Notice({ picture, title, text, button, onPress }: NoticeProps) {
  return (
    <View style={styles.card}>
      <BounceIn>
        <Image source={picture} resizeMode="contain" style={styles.picture} />
      </BounceIn>
      <QoText type="heading5" color={color.neutral.x700} isCentred>
        {title}
      </QoText>
      <QoText type="body2" isCentred>
        {text}
      </QoText>
      <Button
        text={button}
        noUppercase
        backgroundColor={color.brand.primary}
        containerStyle={styles.button}
        onPress={onPress}
      />
    </View>
  );
}

/** Shown after a server-side check-out. */
export function ModalCheckedOutAware(props: {
  onConfirmCheckin: () => void;
  onDismiss: () => void;
}) {
  // There is no visibility prop: the modal shows for as long as it is mounted, so both callbacks
  // have to lead the parent to unmount it.
  return (
    <ModalComponent
      icon={icons.alertCircle}
      iconSize={70}
      bodyView={
        <View style={styles.texts}>
          <QoText type="heading3" color={color.brand.primary} isCentred>
            {strings.checkout_warning_title}
          </QoText>
          <QoText isCentred>{strings.checkout_warning_copy}</QoText>
          <Button
            text={strings.checkin}
            backgroundColor={color.brand.primary}
            containerStyle={styles.button}
            onPress={props.onConfirmCheckin}
          />
          <Button
            text={strings.checkout_warning_cancel}
            noUppercase
            backgroundColor="transparent"
            containerStyle={styles.button}
            onPress={props.onDismiss}
          />
        </View>
      }
    />
  );
}

/**
 * The button's zero margin leaves vertical spacing to the `gap` of the container.
 */
const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'space-between', padding: 20, gap: 8 },
  picture: { width: 110, height: 110 },
  texts: { alignSelf: 'stretch', gap: 12 },
  button: { marginVertical: 0 },
});
