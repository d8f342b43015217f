import { type ReactNode, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { color, translucent } from '@/theme/color';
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
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    latest.current.onOpen?.();
    return () => latest.current.onClose?.();
  }, []);

  useFreeView();

  return (
    <Moving motion="fadeIn" duration={200} style={styles.layer}>
      <Pressable aria-hidden style={StyleSheet.absoluteFill} />
      {props.customCloseButton ? (
        <Moving motion="fadeInDown" duration={200} delay={200} style={styles.close}>
          {props.customCloseButton}
        </Moving>
      ) : null}
      <Moving motion="fadeInUp" duration={200} delay={200}>
        <View style={styles.sheet}>{props.children}</View>
      </Moving>
    </Moving>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: 1000,
    elevation: 5,
    justifyContent: 'flex-end',
    backgroundColor: translucent(color.neutral.x700, '60'),
  },
  close: { alignSelf: 'flex-end' },
  sheet: { overflow: 'hidden', backgroundColor: color.neutral.x100 },
});
