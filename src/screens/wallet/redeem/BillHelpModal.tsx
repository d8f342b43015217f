/*
 * Draws a help icon and, once it is pressed, a bottom sheet over a dimmed screen with a picture of
 * a bill. The flag from `useModal` decides whether the sheet is visible, and `open` and `close`
 * are the two handlers that change it. Each of them also tells the parent, so that it can track
 * the opening and react to the closing.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { useModal } from '@/services/hooks/useModal';
import { color, shade } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;
const ids = testids.redeemRewardScreen;

const ICON_SIZE = 20;
/**
 * Worked out once, when the module loads. The picture's height is 0.55 of it, so a 360-wide screen
 * gives a picture of 328 by 180.4.
 */
const PICTURE_WIDTH = dims.screenWidth - 32;

type Props = { onModalOpen: () => void; onModalClose?: () => void };

/** A help icon that shows where a bill's number is printed. */
export function BillHelpModal({ onModalOpen, onModalClose }: Props) {
  const { toggle, isModalOpen } = useModal();
  // The bottom inset is added so that the picture stays above the system's own bar.
  // `paddingBottom` takes precedence over the general `padding` of the sheet.
  const paddingBottom = space.x8 + useSafeAreaInsets().bottom;
  // Serves the backdrop and the close icon alike. The sheet lies inside the backdrop's
  // `Pressable`, so a tap on the picture closes it too. A tap on the icon goes to the innermost
  // `Pressable`, so the parent is told once.
  const close = () => {
    toggle('closed');
    onModalClose?.();
  };
  const open = () => {
    onModalOpen();
    toggle('opened');
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label={strings.invoiceNumber}
        onPress={open}
        style={styles.help}
        testID={ids.helpOpenButton}
      >
        <Icon name={icons.helpCircle} size={ICON_SIZE} color={color.brand.primary} />
      </Pressable>
      <AppModal visible={isModalOpen}>
        <Pressable accessible={false} onPress={close} style={styles.backdrop}>
          <View style={[styles.sheet, { paddingBottom }]}>
            <View style={styles.titleRow}>
              <QoText role="heading" type="heading6" color={color.neutral.x700}>
                {strings.invoiceNumber}
              </QoText>
              <Pressable
                role="button"
                aria-label={strings.close}
                hitSlop={hitSlopFor(ICON_SIZE)}
                onPress={close}
                testID={ids.helpCloseButton}
              >
                <Icon name={icons.close} size={ICON_SIZE} color={color.neutral.x600} />
              </Pressable>
            </View>
            <Image
              aria-hidden
              source={image.withdraw.Bill}
              resizeMode="contain"
              style={styles.picture}
            />
          </View>
        </Pressable>
      </AppModal>
    </>
  );
}

const styles = StyleSheet.create({
  help: { justifyContent: 'center', paddingHorizontal: space.x3 },
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: shade('80') },
  sheet: {
    gap: space.x4,
    padding: space.x4,
    borderTopLeftRadius: space.x4,
    borderTopRightRadius: space.x4,
    backgroundColor: color.neutral.x100,
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: PICTURE_WIDTH, height: PICTURE_WIDTH * 0.55 },
});
