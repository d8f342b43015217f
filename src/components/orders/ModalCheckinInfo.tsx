import { type ReactNode, useEffect, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { Button } from '../Button';
import { Moving } from '../motion';
import { QoText } from '../QoText';
import { useFreeView } from './useFreeView';

type Props = {
  message: string;
  /** Keeps the sheet above what stands at the bottom of the screen. */
  marginBottom?: StyleProp<ViewStyle>;
  onOpen?: () => void;
  onClose: () => void;
  /** The picture. */
  children?: ReactNode;
  testidText?: string;
  testidButton?: string;
};

/** Tells a worker at the foot of the screen what is missing for a check-in. */
export function ModalCheckinInfo(props: Props) {
  const onOpen = useRef(props.onOpen);
  useEffect(() => onOpen.current?.(), []);
  useFreeView();
  return (
    <Moving motion="fadeIn" duration={200} style={styles.layer}>
      <Pressable aria-hidden style={StyleSheet.absoluteFill} />
      <Moving motion="fadeInUp" duration={200} delay={200}>
        <View style={[styles.sheet, props.marginBottom]}>
          {props.children}
          <QoText
            type="heading6"
            color={color.neutral.x700}
            style={styles.message}
            testID={props.testidText}
          >
            {props.message}
          </QoText>
          <Button
            text={strings.understood}
            backgroundColor={color.brand.primary}
            onPress={props.onClose}
            testID={props.testidButton}
          />
        </View>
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
    backgroundColor: '#0000004D',
  },
  sheet: {
    alignItems: 'center',
    padding: dims.horizontalSpace,
    paddingTop: 24,
    gap: 12,
    backgroundColor: color.neutral.x100,
  },
  message: { textAlign: 'center' },
});
