/*
 * Provides two ready-made dialogs on top of ModalComponent, one with two buttons and one with a
 * single button. Both take their texts and images from the component theme and report a press to
 * `onPressHandler` as an action type without a payload. Neither holds any state, so closing the
 * dialog is up to the caller.
 */
import { StyleSheet } from 'react-native';
import { ModalComponent } from '../modal/ModalComponent';
import { OsAlertModalStyles, ShopperModalStyles } from '../modal/modalStyles';
import { componentTheme } from '../theme';
import { type CardFonts, fontProps } from './fonts';

const { image, string } = componentTheme;

/**
 * The type parameter limits the actions a dialog may send, so a caller of OsAlertModal need not
 * handle ACCEPT_AND_RESERVE.
 */
type Props<Type extends string> = CardFonts & { onPressHandler?: (action: { type: Type }) => void };

/** Warns of the penalty for dropping an order, before it is taken. */
export function ShopperWarningModal(props: Props<'ACCEPT_AND_RESERVE' | 'CANCEL'>) {
  // Without a handler both buttons still render, and a press does nothing.
  return (
    <ModalComponent
      {...fontProps(props)}
      image={image.icon.WarningBlue}
      imageStyle={ShopperModalStyles.imageStyle}
      headerText={string.penaltyNotice}
      headerTextStyle={[ShopperModalStyles.headerStyle, styles.apart]}
      bodyText={string.penaltyMessage}
      bodyTextStyle={ShopperModalStyles.textStyle}
      upperButtonText={string.acceptAndReserve}
      upperButtonStyle={ShopperModalStyles.acceptButton}
      upperButtonTextStyle={ShopperModalStyles.primaryButtonText}
      upperButtonHandler={() => props.onPressHandler?.({ type: 'ACCEPT_AND_RESERVE' })}
      bottomButtonText={string.cancel}
      bottomButtonStyle={[ShopperModalStyles.cancelButton, styles.below]}
      bottomButtonTextStyle={ShopperModalStyles.blueText}
      bottomButtonhandler={() => props.onPressHandler?.({ type: 'CANCEL' })}
    />
  );
}

/** One client's orders are picked in an Android-only app. */
export function OsAlertModal(props: Props<'CANCEL'>) {
  // The sole button sits in the upper slot; no bottom button props are passed.
  return (
    <ModalComponent
      {...fontProps(props)}
      image={image.icon.WarningBlue}
      imageStyle={OsAlertModalStyles.warningIcon}
      headerText={string.notice}
      headerTextStyle={[OsAlertModalStyles.warningText, styles.apart]}
      bodyText={string.osNoticeMessage}
      bodyTextStyle={[OsAlertModalStyles.textStyle, styles.apart]}
      upperButtonText={string.cancel}
      upperButtonStyle={OsAlertModalStyles.buttonStyle}
      upperButtonTextStyle={ShopperModalStyles.primaryButtonText}
      upperButtonHandler={() => props.onPressHandler?.({ type: 'CANCEL' })}
    />
  );
}

/**
 * Declared below the components that use it, which works because they read it when they render,
 * after the module has loaded.
 */
const styles = StyleSheet.create({ apart: { marginBottom: 12 }, below: { marginTop: 12 } });
