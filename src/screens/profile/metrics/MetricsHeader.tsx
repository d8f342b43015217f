/*
 * Draws the coloured band with the worker's identity and hangs the metrics carousel from its lower
 * edge. The scroll offset comes from the page's list and is read here inside animated styles,
 * which shrink the band and fade the identity. Whether there are metrics switches the whole
 * layout: without them the band has a fixed height, nothing fades and no overhang is reserved. The
 * page imports two of the measures to keep its own padding in step.
 */
import { useCallback, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { QoText } from '@/components/QoText';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { selfieUrlOf } from '../selfieUrl';
import { type MetricItem } from './metricRules';
import { MetricsCarousel } from './MetricsCarousel';

const ids = testids.profileScreen;

/**
 * Also the scroll distance over which the band collapses, so a change alters the pace as well as
 * the height.
 */
export const BAND_HEIGHT = 174;
const COLLAPSED_BAND_HEIGHT = 64;
const BAND_HEIGHT_WITHOUT_METRICS = 112;
/**
 * 174 - 64 = 110, the height that the band loses and that the list makes up for with padding.
 */
export const COLLAPSE_DISTANCE = BAND_HEIGHT - COLLAPSED_BAND_HEIGHT;
/** How far the carousel hangs below the band. */
const OVERHANG = 62;
const PHOTO_SIZE = 64;

type Props = { data: MetricItem[]; scrollOffset: SharedValue<number> };

/** The worker's photo, name and metrics. With metrics, it collapses as the menu scrolls. */
export function MetricsHeader({ data, scrollOffset }: Props) {
  const { name, lastname1, lastname2, shopperDetails } = useSession();
  const photoUrl = selfieUrlOf(shopperDetails);
  const hasMetrics = data.length > 0;

  // At an offset of 87, half of 174, the band is 119 high. From 174 on, `clamp` holds it at 64.
  // `hasMetrics` is a dependency because the style must switch when the metrics appear.
  const bandStyle = useAnimatedStyle(() => {
    const heights = [BAND_HEIGHT, COLLAPSED_BAND_HEIGHT];
    return {
      height: hasMetrics
        ? interpolate(scrollOffset.get(), [0, BAND_HEIGHT], heights, 'clamp')
        : BAND_HEIGHT_WITHOUT_METRICS,
    };
  }, [hasMetrics, scrollOffset]);
  // The fade ends at an offset of 110, when the band is still about 104 high, so the identity is
  // gone before the band reaches its smallest height. At 55 the opacity is 0.5.
  const fadeStyle = useAnimatedStyle(
    () => ({
      opacity: hasMetrics
        ? interpolate(scrollOffset.get(), [0, COLLAPSE_DISTANCE], [1, 0], 'clamp')
        : 1,
    }),
    [hasMetrics, scrollOffset],
  );

  // The key on `Photo` remounts it when the address changes, which resets `hasFailed`. Otherwise
  // one failed load would also hide the next photo.
  return (
    <View style={[styles.header, hasMetrics && styles.overhang]} testID={ids.profileHeader}>
      <Animated.View style={[styles.band, bandStyle]}>
        <Animated.View style={[styles.identity, fadeStyle]}>
          <Photo key={photoUrl} url={photoUrl} />
          <QoText
            type="subtitle1"
            color={color.neutral.x100}
            numberOfLines={1}
            testID={ids.userName}
          >
            {`${name} ${lastname1} ${lastname2}`}
          </QoText>
        </Animated.View>
      </Animated.View>
      {hasMetrics ? <MetricsCarousel data={data} /> : null}
    </View>
  );
}

/**
 * Falls back to the brand icon when there is no address or the load fails. A failure lasts until
 * the component is remounted.
 */
function Photo({ url }: { url?: string }) {
  const [hasFailed, setFailed] = useState(false);
  // react-native-web reloads an image whenever a load callback changes.
  const onError = useCallback(() => setFailed(true), []);
  return (
    <View aria-hidden style={styles.circle}>
      {url && !hasFailed ? (
        <Image
          source={{ uri: url }}
          onError={onError}
          style={styles.photo}
          testID={ids.profilePicture}
        />
      ) : (
        <Image source={image.img.QuorviIcon} resizeMode="contain" style={styles.brandIcon} />
      )}
    </View>
  );
}

/**
 * The padding makes the header 62 points taller than the band, so the carousel lies within its
 * bounds, and the equal negative margin lets the list start right below the band. The `zIndex`
 * keeps the carousel above the list that slides under it. With the carousel's 118 points, 56
 * overlap the band, which leaves 8 above it when the band is down to 64.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1 },
  // Android does not deliver swipes to a child outside its parent's bounds.
  overhang: { paddingBottom: OVERHANG, marginBottom: -OVERHANG },
  band: { overflow: 'hidden', backgroundColor: color.brand.primary },
  identity: { alignItems: 'center', gap: 12, paddingTop: 4, paddingHorizontal: 16 },
  circle: {
    width: PHOTO_SIZE,
    height: PHOTO_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PHOTO_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: color.neutral.x300,
  },
  photo: { width: PHOTO_SIZE, height: PHOTO_SIZE },
  brandIcon: { width: 32, height: 32 },
});
