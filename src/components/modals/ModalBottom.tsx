import { type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { useBottomInset } from '@/platform/display/bottomInset';
import { color, translucent } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { AnimatedView } from '../AnimatedView';
import { SheetLayer } from './SheetLayer';
import { useOpenCloseCallbacks } from './useOpenCloseCallbacks';

type ModalBottomProps = {
  onClose?: () => void;
  /** Called once on mount. */
  onOpen?: () => void;
  customCloseButton?: ReactNode;
  children?: ReactNode;
};

/** A bottom sheet rendered inside its screen, visible while mounted. */
export function ModalBottom(props: ModalBottomProps) {
  const { onClose, customCloseButton } = props;
  const paddingBottom = useBottomInset();
  useOpenCloseCallbacks({ onOpen: props.onOpen });

  return (
    <SheetLayer
      shade={translucent(color.neutral.x700, '80')}
      onPressBackdrop={onClose}
      backdropTestID={testids.common.closeModal}
      above={
        customCloseButton ? (
          <AnimatedView motion="fadeInDown" style={styles.customClose}>
            {customCloseButton}
          </AnimatedView>
        ) : null
      }
    >
      <View style={[styles.sheet, { paddingBottom }]}>
        <Pressable
          role="button"
          aria-label={strings.close}
          hitSlop={hitSlopFor(40)}
          onPress={onClose}
          testID={testids.common.closeModalButton}
          style={styles.close}
        >
          <Icon name={icons.close} size={20} color={color.neutral.x700} style={styles.glyph} />
        </Pressable>
        {props.children}
      </View>
    </SheetLayer>
  );
}

const styles = StyleSheet.create({
  customClose: { alignSelf: 'flex-end', marginRight: 15, marginBottom: -15, zIndex: 1 },
  sheet: { backgroundColor: color.neutral.x100 },
  close: { position: 'absolute', top: 5, right: 5, zIndex: 1 },
  glyph: { margin: 10 },
});
