import { type ReactNode, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { useOpenCloseCallbacks } from '@/components/modals/useOpenCloseCallbacks';
import { AppModal } from '@/platform/dialogs/appModal';
import { openOffer } from '@/services/checkin/openOffer';
import { useSession } from '@/services/session';
import { color, translucent } from '@/theme/color';
import { dims } from '@/theme/dims';

type Props = {
  onOpen?: () => void;
  /** Called however the modal is closed. */
  onClose?: () => void;
  customCloseButton?: ReactNode;
  children?: ReactNode;
};

/**
 * A sheet for an order, above the whole app. Neither the back button nor a press on the backdrop
 * closes it, or the order would be lost.
 */
export function ModalInvitation(props: Props) {
  useOpenCloseCallbacks(props);
  const { bottom } = useSafeAreaInsets();
  const { hideGallery, hideCallCustomerModal, hideNavigationOptions } = useSession();
  useEffect(() => {
    // On iOS, the keyboard of a field behind the sheet would stay open over its buttons.
    Keyboard.dismiss();
    // These belong to no screen, so they would cover the one that the sheet's buttons open.
    hideGallery();
    hideCallCustomerModal();
    hideNavigationOptions();
  }, [hideGallery, hideCallCustomerModal, hideNavigationOptions]);

  useOpenOffer();

  return (
    <AppModal>
      <SheetLayer
        isScrollable
        shade={translucent(color.neutral.x700, '60')}
        above={
          props.customCloseButton ? (
            <AnimatedView motion="fadeInDown" duration={200} delay={200} style={styles.close}>
              {props.customCloseButton}
            </AnimatedView>
          ) : null
        }
      >
        <View style={[styles.sheet, { paddingBottom: bottom }]}>{props.children}</View>
      </SheetLayer>
    </AppModal>
  );
}

function useOpenOffer() {
  useEffect(() => {
    openOffer.set({ isOpen: true });
    return () => openOffer.set({ isOpen: false });
  }, []);
}

/** For an invitation that is off the screen for a moment, but must not be interrupted. */
export function HiddenInvitation() {
  useOpenOffer();
  return null;
}

type ButtonProps = { text: string; onPress: () => void; testID?: string };

/** Rendered above the sheet. */
export const InvitationCloseButton = ({ text, onPress, testID }: ButtonProps) => (
  <Button
    text={`${text} X`}
    noUppercase
    backgroundColor="transparent"
    fontColor={color.neutral.x100}
    containerStyle={styles.closeButton}
    onPress={onPress}
    testID={testID}
  />
);

const styles = StyleSheet.create({
  // White text needs its own background to be readable over the screen behind.
  close: {
    alignSelf: 'flex-end',
    borderTopLeftRadius: 10,
    backgroundColor: color.neutral.x700,
  },
  closeButton: { width: 'auto', marginVertical: 0, paddingHorizontal: dims.horizontalSpace },
  sheet: { flexShrink: 1, overflow: 'hidden', backgroundColor: color.neutral.x100 },
});
