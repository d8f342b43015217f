import { type ReactNode, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { reach } from '@/app-components/touch';
import { strings } from '@/locales';
import { color, translucent } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { Moving } from '../motion';

export type ModalBottomProps = {
  onClose?: () => void;
  /** Once each time that the sheet appears. */
  onOpen?: () => void;
  customCloseButton?: ReactNode;
  children?: ReactNode;
};

/** A sheet within the screen that draws it, open for as long as it is drawn. */
export function ModalBottom(props: ModalBottomProps) {
  const { onClose, customCloseButton } = props;
  const onOpen = useRef(props.onOpen);
  useEffect(() => onOpen.current?.(), []);

  return (
    <Moving motion="fadeIn" duration={200} style={styles.layer}>
      <Pressable
        aria-hidden
        onPress={onClose}
        testID={testids.common.closeModal}
        style={StyleSheet.absoluteFill}
      />
      {customCloseButton ? (
        <Moving motion="fadeInDown" style={styles.customClose}>
          {customCloseButton}
        </Moving>
      ) : null}
      <Moving motion="fadeInUp" duration={200} delay={200}>
        <View style={styles.sheet}>
          <Pressable
            role="button"
            aria-label={strings.close}
            hitSlop={reach(40)}
            onPress={onClose}
            testID={testids.common.closeModalButton}
            style={styles.close}
          >
            <Icon name={icons.close} size={20} color={color.neutral.x700} style={styles.glyph} />
          </Pressable>
          {props.children}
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
    backgroundColor: translucent(color.neutral.x700, '80'),
  },
  customClose: { alignSelf: 'flex-end', marginRight: 15, marginBottom: -15, zIndex: 1 },
  sheet: { backgroundColor: color.neutral.x100 },
  close: { position: 'absolute', top: 5, right: 5, zIndex: 1 },
  glyph: { margin: 10 },
});
