import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { BounceIn } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { type OrdersHandlerOfList } from '../shared/useOrdersHandler';
import { OpenPopup } from './OpenPopup';

type Props = { handler: OrdersHandlerOfList };

/** The store stops handing orders out by itself, or has taken it up again. */
export function OHFallbackPopup({ handler }: Props) {
  const { isFallbackNoticeShown, ordersHandlerFallback: isInMaintenance } = handler.state;
  return (
    <OpenPopup
      isOpen={isFallbackNoticeShown}
      height={isInMaintenance ? 345 : 320}
      onClose={handler.closeFallbackNotice}
    >
      <Notice
        picture={isInMaintenance ? image.img.OHInactive : image.img.OHActive}
        title={isInMaintenance ? strings.auto_assignment_inactive : strings.auto_assignment_active}
        text={
          isInMaintenance
            ? strings.auto_assignment_inactive_copy
            : strings.auto_assignment_active_copy
        }
        button={isInMaintenance ? strings.see_tasks : strings.go_to_start}
        onPress={handler.closeFallbackNotice}
      />
    </OpenPopup>
  );
}

/** From now on orders come without being offered first. */
export function ForceAssignmentsPopup({ handler }: Props) {
  return (
    <OpenPopup
      isOpen={handler.state.isForcingNoticeShown}
      height={340}
      onClose={handler.closeForcingNotice}
    >
      <Notice
        picture={image.img.forceAssignments}
        title={strings.forceAssignmentsModalTitle}
        text={strings.forceAssignmentsModalCopy}
        button={strings.understood}
        onPress={handler.closeForcingNotice}
      />
    </OpenPopup>
  );
}

type NoticeProps = {
  picture: ImageSourcePropType;
  title: string;
  text: string;
  button: string;
  onPress: () => void;
};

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

/** After a check-out by the server. */
export function ModalCheckedOutAware(props: {
  onConfirmCheckin: () => void;
  onDismiss: () => void;
}) {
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

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'space-between', padding: 20, gap: 8 },
  picture: { width: 110, height: 110 },
  texts: { alignSelf: 'stretch', gap: 12 },
  button: { marginVertical: 0 },
});
