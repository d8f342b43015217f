/*
 * Fills a two-button dialog with a picture and texts, and keeps no record of the answer.
 */
import { StyleSheet } from 'react-native';
import { TwoButtonDialog } from '@/components/modals/TwoButtonDialog';
import { strings } from '@/locales';
import { image } from '@/theme/images';

type Props = { onConfirmSubmit?: () => void; onDismiss?: () => void };

/** Asks whether the worker will deliver too, when picking and delivery are paid separately. */
export function ModalIsDeliveryUser({ onConfirmSubmit, onDismiss }: Props) {
  // The upper button confirms. A "no" arrives through `onDismiss`, as there is no separate
  // callback for declining, so whatever must happen after a refusal belongs in that callback.
  return (
    <TwoButtonDialog
      image={image.img.Onboarding.delivery}
      imageStyle={styles.picture}
      title={strings.modal_is_delivery_user_header}
      message={strings.modal_is_delivery_user_body}
      upperButtonText={strings.modal_is_delivery_user_yes}
      upperButtonHandler={onConfirmSubmit}
      bottomButtonText={strings.modal_is_delivery_user_no}
      bottomButtonhandler={onDismiss}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: 120, height: 120 } });
