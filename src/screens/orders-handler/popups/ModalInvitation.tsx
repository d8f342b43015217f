import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { useOpenCloseCallbacks } from '@/components/modals/useOpenCloseCallbacks';
import { useBottomInset } from '@/platform/display/bottomInset';
import { color, translucent } from '@/theme/color';
import { dims } from '@/theme/dims';
import { useHideStickyToasts } from './useHideStickyToasts';

type Props = {
  onOpen?: () => void;
  /** Called however the modal is closed. */
  onClose?: () => void;
  customCloseButton?: ReactNode;
  children?: ReactNode;
};

/**
 * A full-screen sheet for an order. A backdrop press does not close it, or the order would be lost.
 */
export function ModalInvitation(props: Props) {
  useOpenCloseCallbacks(props);
  useHideStickyToasts();
  const paddingBottom = useBottomInset();

  return (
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
      <View style={[styles.sheet, { paddingBottom }]}>{props.children}</View>
    </SheetLayer>
  );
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
