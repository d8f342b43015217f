/*
 * Gathers the check-in and order popups of a task list around one handler. Most receive the
 * handler and read their own flags from it, while the distance notice and the check-out notice
 * know nothing of it and are mounted here according to its state.
 */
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

type Props = {
  handler: OrdersHandlerWithPopups;
  /** Orders cover the whole app, so they are hidden while another screen is focused. */
  isFocused: boolean;
};

/** All check-in and order popups of a task list. */
export function OrdersHandlerPopups({ handler, isFocused }: Props) {
  const { isFarNoticeShown, showCheckedOutModal } = handler.state;
  // Only the last two receive `isFocused`. The others stay independent of focus here, so an open
  // notice is not closed by a change of screen through this component.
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
      <OrderHandlerInvitation handler={handler} isFocused={isFocused} />
      <ForceAssignedPopup handler={handler} isFocused={isFocused} />
    </>
  );
}

/**
 * A fixed box, in which `contain` fits the whole picture without cropping.
 */
const styles = StyleSheet.create({ map: { width: 80, height: 80 } });
