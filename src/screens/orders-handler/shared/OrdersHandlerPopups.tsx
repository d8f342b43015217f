import { Image, StyleSheet } from 'react-native';
import { strings } from '@/locales';
import { image } from '@/theme/images';
import { CheckinPopup } from '../popups/CheckinPopup';
import { ForceAssignedPopup } from '../popups/ForceAssignedPopup';
import { OrderHandlerInvitation } from '../popups/OrderHandlerInvitation';
import {
  ForceAssignmentsPopup,
  ModalCheckedOutAware,
  OHFallbackPopup,
} from '../popups/OrderNotices';
import { ModalCheckinInfo } from './ModalCheckinInfo';
import { type OrdersHandlerWithPopups } from './useOrdersHandler';

/** All check-in and order popups of a task list. Orders render last, so they are on top. */
export function OrdersHandlerPopups({ handler }: { handler: OrdersHandlerWithPopups }) {
  const { isFarNoticeShown, showCheckedOutModal } = handler.state;
  return (
    <>
      <CheckinPopup handler={handler} />
      <OHFallbackPopup handler={handler} />
      <ForceAssignmentsPopup handler={handler} />
      {isFarNoticeShown ? (
        <ModalCheckinInfo message={strings.you_are_far_from_store} onClose={handler.closeFarNotice}>
          <Image source={image.icon.MapCheckin} resizeMode="contain" style={styles.map} />
        </ModalCheckinInfo>
      ) : null}
      {showCheckedOutModal ? (
        <ModalCheckedOutAware
          onConfirmCheckin={handler.confirmStillThere}
          onDismiss={handler.dismissStillThere}
        />
      ) : null}
      <OrderHandlerInvitation handler={handler} />
      <ForceAssignedPopup handler={handler} />
    </>
  );
}

const styles = StyleSheet.create({ map: { width: 80, height: 80 } });
