import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { SheetLayer } from '@/components/modals/SheetLayer';
import { useOpenCloseCallbacks } from '@/components/modals/useOpenCloseCallbacks';
import { color, translucent } from '@/theme/color';
import { dims } from '@/theme/dims';
import { useFreeView } from './useFreeView';

type Props = {
  onOpen?: () => void;
  /** Whatever made it go. */
  onClose?: () => void;
  customCloseButton?: ReactNode;
  children?: ReactNode;
};

/** An order on a sheet over the whole screen. A press beside it must not lose the order. */
export function ModalInvitation(props: Props) {
  useOpenCloseCallbacks(props);
  useFreeView();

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
      <View style={styles.sheet}>{props.children}</View>
    </SheetLayer>
  );
}

type ButtonProps = { text: string; onPress: () => void; testID?: string };

/** The way out of an invitation, which stands above its sheet. */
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
  // White on what lies behind the layer could not be read outdoors.
  close: {
    alignSelf: 'flex-end',
    borderTopLeftRadius: 10,
    backgroundColor: translucent(color.neutral.x700, 'B0'),
  },
  closeButton: { width: 'auto', marginVertical: 0, paddingHorizontal: dims.horizontalSpace },
  sheet: { flexShrink: 1, overflow: 'hidden', backgroundColor: color.neutral.x100 },
});
