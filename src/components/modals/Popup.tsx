import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, Keyboard, Platform, Pressable, StyleSheet } from 'react-native';
import { DoubleTapShield } from '@/app-components/PressShield';
import { useLatest } from '@/lib/useLatest';
import { AppModal } from '@/platform/dialogs/appModal';
import { useNativeDriver } from '@/platform/display/motion';
import { color, translucent } from '@/theme/color';

export type PopupHandle = { open: () => void; close: () => void };

type PopupProps = {
  ref?: Ref<PopupHandle>;
  height?: number;
  width?: number;
  /** A press outside the card does nothing. */
  modal?: boolean;
  /** Identifies the content, if it can change to another question while the popup is open. */
  question?: string;
  onOpen?: () => void;
  onClose?: () => void;
  children?: ReactNode;
};

const ANIMATION_MS = 200;
/** Offset of the card above the centre. */
const LIFT = 70;

/** A popup card, opened and closed through its ref. */
export function Popup(props: PopupProps) {
  const { width = 300, height, modal = false } = props;
  const [isVisible, setVisible] = useState(false);
  const [openings, setOpenings] = useState(0);
  const [scale] = useState(() => new Animated.Value(0.1));
  const [lifted] = useState(() => new Animated.Value(0));
  const latest = useLatest(props);

  const spring = () =>
    Animated.spring(scale, { toValue: 1, bounciness: 15, useNativeDriver }).start();

  const open = () => {
    if (isVisible) spring();
    setVisible(true);
    setOpenings((count) => count + 1);
    props.onOpen?.();
  };
  const close = () =>
    Animated.timing(scale, { toValue: 0.01, duration: ANIMATION_MS, useNativeDriver }).start(
      ({ finished }) => {
        // Reopened in the meantime.
        if (!finished) return;
        setVisible(false);
        latest.current.onClose?.();
      },
    );
  useImperativeHandle(props.ref, () => ({ open, close }));

  useEffect(() => {
    if (isVisible) spring();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- runs only on open
  }, [isVisible]);

  useEffect(() => {
    // Android resizes the window for the keyboard itself.
    if (Platform.OS !== 'ios') return undefined;
    const animateTo = (toValue: number) =>
      Animated.timing(lifted, { toValue, duration: ANIMATION_MS, useNativeDriver: false }).start();
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', (event) =>
        animateTo(event.endCoordinates.height - LIFT),
      ),
      Keyboard.addListener('keyboardWillHide', () => animateTo(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [lifted]);

  if (!isVisible) return null;
  return (
    <AppModal onBack={modal ? undefined : close}>
      <Animated.View style={styles.layer}>
        <Animated.View style={[styles.layer, { bottom: lifted }]}>
          {modal ? null : <Pressable aria-hidden style={StyleSheet.absoluteFill} onPress={close} />}
          <Animated.View
            style={[styles.card, { width, height, opacity: scale, transform: [{ scale }] }]}
          >
            {props.children}
          </Animated.View>
        </Animated.View>
        <DoubleTapShield key={`${openings} ${props.question}`} />
      </Animated.View>
    </AppModal>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: translucent(color.neutral.x700, '60'),
  },
  card: {
    marginTop: -LIFT,
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: color.neutral.x100,
    elevation: 3,
    shadowColor: color.neutral.x700,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.2,
    shadowRadius: 6,
  },
});
