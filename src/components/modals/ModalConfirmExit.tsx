import { StyleSheet } from 'react-native';
import { strings } from '@/locales';
import { image } from '@/theme/images';
import { TwoButtonDialog } from './TwoButtonDialog';

/** Confirms leaving the sign-up, which can be resumed later. */
export function ModalConfirmExit(props: { onConfirmExit?: () => void; onCancel?: () => void }) {
  return (
    <TwoButtonDialog
      image={image.img.signup.confirmExit}
      imageStyle={styles.picture}
      title={strings.modalConfirmExitTitle}
      message={strings.modalConfirmExitMessage}
      upperButtonText={strings.modalConfirmExitButtonCancel}
      upperButtonHandler={props.onCancel}
      bottomButtonText={strings.modalConfirmExitButtonConfirm}
      bottomButtonhandler={props.onConfirmExit}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: 120, height: 100 } });
