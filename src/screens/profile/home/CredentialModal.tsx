/*
 * Shows a two-button dialog and keeps no state of its own. A press on either button goes to the
 * parent as a `CredentialAction`. In `useProfileMenu` both actions hide the dialog. `UPDATE_DATA`
 * then opens the form, while `GO_BACK` drops a pending wish to see the digital ID.
 */
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { CredentialModalStyles as styles } from '@/app-components/modal/modalStyles';
import { componentTheme } from '@/app-components/theme';
import { font } from '@/theme/font';

export type CredentialAction = { type: 'UPDATE_DATA' | 'GO_BACK' };

/**
 * The dialog does not navigate by itself, so a new action type needs its own branch in
 * `onCredentialAction`, which handles whatever is not `UPDATE_DATA` as going back.
 */
type Props = { onPressHandler: (action: CredentialAction) => void };

/** Asks for an update of the personal data, which the digital ID needs. */
export function CredentialModal({ onPressHandler }: Props) {
  const { image, string } = componentTheme;
  return (
    <ModalComponent
      image={image.img.Credential}
      imageStyle={styles.imageStyle}
      bodyText={string.createCredential}
      bodyTextStyle={[styles.textStyle, { marginVertical: 16 }]}
      boldWeight={{ fontWeight: font.weight.bold }}
      upperButtonText={string.updateData}
      upperButtonTextStyle={styles.updateButtonWhite}
      upperButtonStyle={styles.updateButton}
      upperButtonHandler={() => onPressHandler({ type: 'UPDATE_DATA' })}
      bottomButtonText={string.back}
      bottomButtonTextStyle={styles.buttonText}
      bottomButtonStyle={styles.backButton}
      bottomButtonhandler={() => onPressHandler({ type: 'GO_BACK' })}
    />
  );
}
