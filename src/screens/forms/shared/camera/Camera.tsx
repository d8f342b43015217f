/*
 * Shows the evidence camera in a modal and picks what the worker sees from the state of one hook.
 * If location services are off, or the first check is slow, a location prompt takes the place of
 * the camera. Otherwise the preview, the taken photo, the permission request, the loading overlay
 * and the buttons appear as their conditions allow. Closing goes through the hook in both cases,
 * which discards an unsaved photo before it tells the caller.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, Pressable, StyleSheet, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { LoadingArea } from '@/components/LoadingArea';
import { LocationRequest } from '@/components/location/LocationRequest';
import { QoText } from '@/components/QoText';
import { onDemand } from '@/lib/onDemand';
import { useDelayedFlag } from '@/lib/useDelayedFlag';
import { strings } from '@/locales';
import { AppModal } from '@/platform/dialogs/appModal';
import { useNativeDriver } from '@/platform/display/motion';
import { color, translucent } from '@/theme/color';
import { icons } from '@/theme/icons';
import { SAFE_AREA_PADDING, screenSize } from '@/theme/screenMetrics';
import { Buttons } from './Buttons';
import { PermissionsView } from './PermissionsView';
import { type CameraProps, useEvidenceCamera } from './useEvidenceCamera';

/** Lazy, so that the camera module loads only when the camera opens. */
const CameraPreview = onDemand(() =>
  import('@/platform/camera/camera').then((m) => m.CameraPreview),
);

/** Full-screen evidence camera, open for as long as it is mounted. */
export function Camera(props: CameraProps) {
  // Called before the early return below, so a taken photo survives a switch to the location
  // prompt and back.
  const camera = useEvidenceCamera(props);
  const isCheckSlow = useDelayedFlag(camera.isLocationEnabled === null);

  // The first location-services check takes a moment; the delay keeps the prompt from flashing.
  if (camera.isLocationEnabled === false || isCheckSlow) {
    // This branch unmounts the preview and `SlideIn`, so the camera slides in again once location
    // is on.
    return (
      <AppModal>
        <LocationRequest
          isFullScreen
          texts={{ title: strings.locationRequestTitle, message: strings.locationDisabled }}
          askForPermissionsHandler={() => void camera.openSettings()}
          dismissAction={camera.onCloseCamera}
        />
      </AppModal>
    );
  }
  // Later children draw over earlier ones, so the top bar comes last and its buttons stay within
  // reach. The preview stays mounted under the photo, and discarding the photo uncovers the live
  // picture without a restart.
  return (
    <AppModal>
      <SlideIn>
        <View style={styles.screen}>
          {camera.isReady ? (
            <CameraPreview
              ref={camera.camera}
              isFront={camera.isFront}
              onReady={camera.onCameraReady}
              style={styles.picture}
            />
          ) : null}
          {camera.shot ? (
            <Image source={{ uri: camera.shot.uri }} resizeMode="cover" style={styles.shot} />
          ) : null}
          {camera.isLocationEnabled && !camera.isPermitted ? (
            <PermissionsView onPressAllow={() => void camera.requestPermissions()} />
          ) : null}
          {camera.isDetecting ? <LoadingArea isOverlay /> : null}
          {camera.isReady && !camera.isDetecting ? <Buttons {...camera} /> : null}
          <View pointerEvents="box-none" style={styles.top}>
            <Pressable
              role="button"
              hitSlop={hitSlopFor(PILL)}
              onPress={camera.onCloseCamera}
              style={styles.pill}
            >
              <QoText type="button" color={color.neutral.x100}>
                {strings.close}
              </QoText>
            </Pressable>
            <Pressable
              role="button"
              aria-label={strings.flipCamera}
              hitSlop={hitSlopFor(PILL)}
              onPress={camera.flipCamera}
              style={styles.pill}
            >
              <Icon name={icons.cameraFlip} size={32} color={color.neutral.x100} />
            </Pressable>
          </View>
        </View>
      </SlideIn>
    </AppModal>
  );
}

/**
 * Starts its children one screen height down and moves them up into place in 250 ms, once per
 * mount.
 */
function SlideIn({ children }: { children: React.ReactNode }) {
  // Kept in state so that re-renders reuse the same value; a new one would put the content back
  // below the screen.
  const [top] = useState(() => new Animated.Value(screenSize.height));
  useEffect(() => {
    const slide = Animated.timing(top, { toValue: 0, duration: 250, useNativeDriver });
    slide.start();
    return () => slide.stop();
  }, [top]);
  return (
    <Animated.View style={[styles.fill, { transform: [{ translateY: top }] }]}>
      {children}
    </Animated.View>
  );
}

/**
 * Must stand above `styles`, which reads it while the module loads. Half of it, 22, as the radius
 * gives the pills round ends.
 */
const PILL = 44;

/**
 * The picture, the photo and the top bar are positioned absolutely and take no space, so
 * `flex-end` moves the button row to the bottom.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: color.neutral.x700 },
  picture: StyleSheet.absoluteFill,
  shot: StyleSheet.absoluteFill,
  top: {
    position: 'absolute',
    top: SAFE_AREA_PADDING.paddingTop,
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  pill: {
    minWidth: PILL,
    height: PILL,
    paddingHorizontal: 12,
    borderRadius: PILL / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: translucent(color.neutral.x700, '80'),
  },
});
