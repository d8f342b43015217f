/*
 * Shows an information modal with one button and holds tours back while its screen is focused. The
 * hold lives in the shared tourState, so the effect that sets it also has to release it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ModalComponent } from '@/app-components/modal/ModalComponent';
import { tourState } from '@/app-components/tour/tour';
import { dialogStyles } from '@/components/modals/dialogStyles';
import { strings } from '@/locales';
import { useIsScreenFocused } from '@/platform/dialogs/screenFocus';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { StyleFont } from '@/utils';

/** Tells the worker that some brands' orders legally require a Carta Porte (a waybill). */
export function ModalCartaPorteAware({ onDismissModal }: { onDismissModal: () => void }) {
  const isVisible = useIsScreenFocused();
  // A tour would start underneath this modal.
  useEffect(() => {
    // With the screen out of focus nothing is held, so tours on the screen that covers this one
    // can run.
    if (!isVisible) return;
    tourState.set({ isHeld: true });
    // Runs when focus is lost and when the modal unmounts. Without it, tours would stay held after
    // the notice is gone.
    return () => tourState.set({ isHeld: false });
  }, [isVisible]);

  return (
    <ModalComponent
      icon={icons.information}
      iconSize={40}
      iconColor={color.brand.primary}
      headerText={strings.carta_porte_modal_title}
      headerTextStyle={styles.title}
      bodyText={strings.carta_porte_modal_body}
      bodyTextStyle={styles.body}
      boldFont={StyleFont.bold}
      upperButtonText={strings.understood}
      upperButtonStyle={dialogStyles.filled}
      upperButtonTextStyle={dialogStyles.onFilled}
      upperButtonHandler={onDismissModal}
    />
  );
}

const styles = StyleSheet.create({
  title: { ...face(font.heading4), marginTop: 8 },
  body: { marginVertical: 16 },
});
