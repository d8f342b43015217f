/*
 * Holds the dialogs of the bank account screen, all built on one local `Dialog` that supplies the
 * shared styles, an accept button and the back handling. It spreads the caller's remaining props
 * last, so a dialog replaces a default just by passing the same prop. The header and body texts
 * are taken out before that spread, which keeps their trimmed versions in force. The dialogs hold
 * no state: the caller decides which one is mounted and what its callbacks do.
 */
import { StyleSheet, View } from 'react-native';
import { ModalComponent, type ModalComponentProps } from '@/app-components/modal/ModalComponent';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

type Props = { dismiss: () => void };

/** By default, the only button accepts the dialog and does the same as the back button. */
const Dialog = ({ dismiss, headerText, bodyText, ...props }: Props & ModalComponentProps) => (
  <ModalComponent
    onBack={dismiss}
    iconSize={64}
    iconStyle={styles.icon}
    headerText={headerText?.trim()}
    headerTextStyle={styles.title}
    bodyText={bodyText?.trim()}
    bodyTextStyle={styles.body}
    upperButtonText={strings.accept}
    upperButtonHandler={dismiss}
    upperButtonStyle={dialogStyles.filled}
    upperButtonTextStyle={dialogStyles.onFilled}
    bottomButtonStyle={props.bottomButtonText ? dialogStyles.plain : undefined}
    bottomButtonTextStyle={dialogStyles.onPlain}
    {...props}
  />
);

/**
 * Without a `bankName`, or with an empty one, the bank's row is left out. The number and the name
 * are shown exactly as passed.
 */
type ConfirmProps = Props & {
  bankName?: string;
  clabeNumber: string;
  fullName: string;
  onAccept: () => void;
};

const Row = ({ label, value }: { label: string; value: string }) => (
  <View>
    <QoText type="body2">{label}</QoText>
    <QoText type="heading6" color={color.neutral.x700}>
      {value}
    </QoText>
  </View>
);

/**
 * Replaces the default accept handler, so only the upper button confirms. The edit button and the
 * back button both call `dismiss`, which returns to the form without saving.
 */
export const WithdrawBankAccountInfoConfirmModal = (props: ConfirmProps) => (
  <Dialog
    dismiss={props.dismiss}
    headerText={strings.confirmDataEntered}
    bodyViewStyle={styles.rows}
    bodyView={
      <>
        {props.bankName ? <Row label={strings.bank} value={props.bankName} /> : null}
        <Row label={strings.clabeNumberOfYourAccount} value={props.clabeNumber} />
        <Row label={strings.fullName} value={props.fullName} />
      </>
    }
    upperButtonText={strings.confirm}
    upperButtonHandler={props.onAccept}
    bottomButtonText={strings.edit.toUpperCase()}
    bottomButtonhandler={props.dismiss}
  />
);

/**
 * Has a single way on: its button and the back button both call `dismiss`, to which the screen
 * gives the step to the withdrawal.
 */
export const WithdrawBankInfoSavedModal = ({ dismiss }: Props) => (
  <Dialog
    dismiss={dismiss}
    icon={icons.checkCircle}
    iconColor={color.positive.x700}
    headerText={strings.bankInfoSaved}
  />
);

export const WithdrawBankInfoUpdatedModal = ({ dismiss }: Props) => (
  <Dialog
    dismiss={dismiss}
    icon={icons.cashCheck}
    iconColor={color.positive.x700}
    headerText={strings.updateClabeInProgressTitle}
    bodyText={strings.updateClabeInProgressDetails}
  />
);

export const WithdrawCLABEInfoModal = ({ dismiss }: Props) => (
  <Dialog
    dismiss={dismiss}
    icon={icons.information}
    iconColor={color.informative.x500}
    headerText={strings.clabNumberInterbank}
    bodyText={strings.clabInfoDetails}
  />
);

/**
 * Accepting or going back only closes the alert and leaves the worker on the form; cancelling also
 * calls `onCancel`, with which the screen navigates back.
 */
export function AccountChangeSecurityAlertModal(props: Props & { onCancel: () => void }) {
  const onPressCancel = () => {
    // Closes the dialog before leaving, so that it is not still open when the navigation starts.
    props.dismiss();
    props.onCancel();
  };
  return (
    <Dialog
      dismiss={props.dismiss}
      icon={icons.alertCircle}
      iconColor={color.warning.x500}
      headerText={strings.securityAlert}
      bodyText={strings.securityAlertDetails}
      bottomButtonText={strings.cancel}
      bottomButtonhandler={onPressCancel}
    />
  );
}

const styles = StyleSheet.create({
  icon: { marginBottom: space.x4 },
  title: { ...typeface(font.heading4), marginBottom: space.x3 },
  body: { marginBottom: space.x3 },
  rows: { alignSelf: 'stretch', gap: space.x3, marginBottom: space.x3 },
});
