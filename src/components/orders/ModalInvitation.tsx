import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { color, translucent } from '@/theme/color';
import { SheetLayer } from '../modals/SheetLayer';
import { useAppearance } from '../modals/useAppearance';
import { Moving } from '../motion';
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
  useAppearance(props);
  useFreeView();

  return (
    <SheetLayer
      shade={translucent(color.neutral.x700, '60')}
      above={
        props.customCloseButton ? (
          <Moving motion="fadeInDown" duration={200} delay={200} style={styles.close}>
            {props.customCloseButton}
          </Moving>
        ) : null
      }
    >
      <View style={styles.sheet}>{props.children}</View>
    </SheetLayer>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end' },
  sheet: { overflow: 'hidden', backgroundColor: color.neutral.x100 },
});
