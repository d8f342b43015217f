import { Image, Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { getHeaderHeight, getTabBarHeight } from '@/theme/screenMetrics';
import { Button } from '../Button';
import { PageView } from '../container/PageView';
import { Text } from '../Text';

type LocationRequestProps = {
  texts?: { title: string; message: string };
  askForPermissionsHandler: () => void;
  dismissAction: () => void;
  /** Fills the screen instead of the area between header and tabs. */
  isFullScreen?: boolean;
};

/** Explains why the location is needed. The parent handles accept and decline. */
export function LocationRequest(props: LocationRequestProps) {
  const respond = (sharedLocation: boolean) => {
    if (sharedLocation) props.askForPermissionsHandler();
    else props.dismissAction();
    analyticsTrack('allow_location', { sharedLocation });
  };
  return (
    <PageView style={[styles.panel, !props.isFullScreen && styles.betweenBars]}>
      <Image source={image.img.LocationNeeded} resizeMode="cover" style={styles.picture} />
      <View style={styles.half}>
        <View style={styles.texts}>
          <Text isNew size="title" fontFamily="bold" textAlign="center">
            {props.texts?.title ?? strings.locationRequestTitle}
          </Text>
          <Text isNew size="large" textAlign="center">
            {props.texts?.message ?? strings.locationRequestMessage}
          </Text>
        </View>
        <View style={styles.actions}>
          <Button
            text={strings.locationRequestAccept}
            containerStyle={styles.accept}
            onPress={() => respond(true)}
          />
          <Text isNew size="medium" onPress={() => respond(false)} textStyle={styles.decline}>
            {strings.no.toUpperCase()}
          </Text>
        </View>
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    backgroundColor: color.neutral.x100,
  },
  betweenBars: {
    top: getHeaderHeight() + (Platform.OS === 'ios' ? 0 : 20),
    bottom: getTabBarHeight(),
  },
  picture: { width: '100%', height: '50%' },
  half: { flex: 1, paddingHorizontal: dims.horizontalSpace },
  texts: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  actions: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  accept: { height: 'auto', minHeight: dims.buttonHeight, paddingVertical: 6 },
  decline: { paddingVertical: 12, paddingHorizontal: 32 },
});
