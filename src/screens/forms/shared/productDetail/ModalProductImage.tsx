/*
 * Shows one product's picture over the whole screen, with its amount and, if known, its UPC above
 * it. The owner toggles it through the handle in `ref`, and the close button and the back action
 * use the same toggle. `ZoomablePicture` lets two fingers scale the picture for as long as they
 * touch it, and then lets it spring back.
 */
import { type Ref, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { type ModalHandle, useModal } from '@/app-components/modal/useModal';
import { componentTheme } from '@/app-components/theme';
import { BackButton } from '@/components/header/BackButton';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { AppModal } from '@/platform/dialogs/appModal';
import { CachedImage } from '@/platform/media/cachedImage';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { tokens } from '@/theme/tokens';
import { SAFE_AREA_PADDING } from '@/utils';

const { space } = tokens.qo;

type Props = { ref: Ref<ModalHandle>; product: OrderProduct | undefined };

/** The product's picture, full screen. */
export function ModalProductImage({ ref, product }: Props) {
  const { toggle, isModalOpen } = useModal(ref);
  // Without a product there is nothing to show, even if the handle has been toggled. The check
  // comes after the hook, so that the order of hooks stays the same when a product arrives later.
  if (!product) return null;
  // A piece count wins over the quantity: 3 pieces of a product with quantity 1.5 read "3" and the
  // word for units. With a count of 0 or none, the quantity and its own unit are shown, and
  // missing parts are left blank.
  const { quantity, alternative_quantity: pieces, attributes, image } = product;
  return (
    <AppModal visible={isModalOpen} onBack={toggle}>
      <View style={styles.screen}>
        <BackButton isModal goBack={toggle} color={color.neutral.x500} style={styles.close} />
        <QoText type="heading6" color={color.neutral.x700} style={styles.chip}>
          {pieces ? `${pieces} ${strings.units}` : `${quantity ?? ''} ${attributes?.units ?? ''}`}
        </QoText>
        {attributes?.upc ? <QoText type="subtitle1">{`UPC: ${attributes.upc}`}</QoText> : null}
        <ZoomablePicture url={image?.large} />
      </View>
    </AppModal>
  );
}

/**
 * An empty or missing `url` falls back to the placeholder picture, hence `||` and not `??` on the
 * image source.
 */
function ZoomablePicture({ url }: { url: string | null | undefined }) {
  // A shared value lives outside React state, so the picture follows the fingers without a render
  // for each movement.
  const scale = useSharedValue(1);
  // Memoised so that a render does not hand the detector a new gesture. The event's scale is
  // relative to the start of the pinch, so fingers moved to twice their distance give 2, and the
  // next pinch starts from 1 again. `onFinalize` also runs when the gesture is cancelled, so the
  // picture does not stay enlarged.
  const pinch = useMemo(
    () =>
      Gesture.Pinch()
        .onUpdate((event) => scale.set(event.scale))
        .onFinalize(() => scale.set(withSpring(1))),
    [scale],
  );
  const zoom = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // The detector needs a real native view, which `collapsable={false}` keeps Android from
  // flattening away. That view fills the stage and takes the touches, because the scaled picture
  // ignores them, so a pinch may also start beside the picture.
  return (
    <GestureDetector gesture={pinch}>
      <View collapsable={false} style={styles.stage}>
        <Animated.View testID="product-picture" pointerEvents="none" style={zoom}>
          <CachedImage source={url || componentTheme.image.img.Product} style={styles.picture} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    gap: space.x2,
    paddingTop: SAFE_AREA_PADDING.paddingTop,
    overflow: 'hidden',
    backgroundColor: color.neutral.x100,
  },
  close: { alignSelf: 'flex-end', marginRight: space.x2 },
  chip: {
    paddingVertical: space.x1,
    paddingHorizontal: space.x3,
    borderRadius: space.x4,
    overflow: 'hidden',
    backgroundColor: color.neutral.x300,
  },
  stage: { flex: 1, justifyContent: 'center', paddingBottom: space.x10 },
  picture: { width: dims.screenWidth, height: dims.screenWidth },
});
