/*
 * Renders the bottom bar of the evidence camera, which has two states. Without a shot it offers
 * one button to take a picture; with a shot it offers discard and save side by side. It holds no
 * state: the camera hook supplies the values and the handlers.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { color, translucent } from '@/theme/color';
import { font } from '@/theme/font';
import { rem } from '@/theme/rem';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { type useEvidenceCamera } from './useEvidenceCamera';

/**
 * Derived from the hook's return type, so renaming a member there fails type checking here.
 */
type Props = Pick<
  ReturnType<typeof useEvidenceCamera>,
  'shot' | 'busyWith' | 'isPreviewReady' | 'takePicture' | 'savePicture' | 'discardPicture'
>;

/**
 * `press` gathers the handlers. `Camera` spreads the whole hook result into this component, so
 * other members land in it too and are ignored.
 */
export function Buttons({ shot, busyWith, isPreviewReady, ...press }: Props) {
  return (
    <View style={styles.row}>
      {shot ? (
        <>
          <View style={styles.half}>
            <Button
              text={strings.discardPhoto}
              textStyle={styles.halfLabel}
              backgroundColor={color.neutral.x100}
              disabled={busyWith !== null}
              onPress={press.discardPicture}
            />
          </View>
          <View style={styles.half}>
            <Button
              text={strings.savePhoto}
              textStyle={styles.halfLabel}
              backgroundColor={color.brand.primary}
              isLoading={busyWith === 'saving'}
              onPress={() => void press.savePicture()}
            />
          </View>
        </>
      ) : (
        <Button
          text={strings.takePhoto}
          backgroundColor={color.brand.primary}
          isLoading={busyWith === 'taking' || !isPreviewReady}
          onPress={() => void press.takePicture()}
        />
      )}
    </View>
  );
}

/**
 * The translucent row lies over the picture, which stays visible behind the buttons.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom - 16,
    backgroundColor: translucent(color.neutral.x700, '80'),
  },
  half: { flex: 1 },
  // Scales with the screen, to stay on one line on a narrow phone.
  halfLabel: { fontSize: rem(font.button.size) },
});
