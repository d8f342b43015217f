import { type ReactNode } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppModal } from '@/platform/dialogs/appModal';
import { shade } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { Backdrop } from '../Backdrop';
import { hitSlopFor } from '../hitSlop';
import { DoubleTapShield } from '../PressShield';
import { componentTheme } from '../theme';
import { type SheetSize } from './sheetRules';
import { useSheet } from './useSheet';

const { color, space } = tokens.qo;

type SheetProps = {
  /** Called after the closing animation; the parent then hides the sheet. */
  closeSheet: () => void;
  size?: SheetSize;
  closeButtonVisible?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
};

type Props = SheetProps & { visible: boolean };

/** A draggable bottom sheet. */
export function BottomSheet({ visible, ...sheet }: Props) {
  return (
    <AppModal visible={visible}>
      <View style={styles.backdrop} testID={sheet.testID}>
        {/* Remounted on every open, so that the content is measured again. */}
        {visible ? <Sheet {...sheet} /> : null}
      </View>
    </AppModal>
  );
}

function Sheet({
  closeSheet,
  size = 'medium',
  closeButtonVisible = true,
  containerStyle,
  style,
  children,
}: SheetProps) {
  const { bottom } = useSafeAreaInsets();
  const { panelStyle, canGrow, onContentLayout, pan, close } = useSheet(size, bottom, closeSheet);

  return (
    <>
      <Backdrop onPress={close} />
      <Animated.View style={[styles.panel, containerStyle, panelStyle]}>
        <View
          style={[styles.content, { paddingBottom: space.x4 + bottom }, style]}
          onLayout={onContentLayout}
        >
          {children}
        </View>
        <GestureDetector gesture={pan}>
          <View style={styles.strip}>{canGrow ? <View style={styles.bar} /> : null}</View>
        </GestureDetector>
        {closeButtonVisible ? (
          <Pressable
            role="button"
            aria-label={componentTheme.string.close}
            hitSlop={hitSlopFor(CLOSE_SIZE)}
            onPress={close}
            style={styles.close}
            testID={componentTheme.testids.bottomSheet.closeButton}
          >
            <Image
              source={componentTheme.image.icon.Close}
              resizeMode="contain"
              tintColor={color.neutral.x600}
              style={styles.closeIcon}
            />
          </Pressable>
        ) : null}
      </Animated.View>
      <DoubleTapShield />
    </>
  );
}

const CLOSE_SIZE = 14;

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: shade('66') },
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 1,
    left: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.neutral.x100,
    overflow: 'hidden',
  },
  content: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    paddingTop: space.x8,
    paddingHorizontal: space.x4,
  },
  strip: { position: 'absolute', top: 0, right: 0, left: 0, height: 32, alignItems: 'center' },
  bar: {
    width: 64,
    height: 4,
    marginTop: 16,
    borderRadius: 2,
    backgroundColor: color.neutral.x400,
  },
  close: { position: 'absolute', top: 16, right: 16 },
  closeIcon: { width: CLOSE_SIZE, height: CLOSE_SIZE },
});
