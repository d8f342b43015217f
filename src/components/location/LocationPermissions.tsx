import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { analyticsTrack } from '@/services/analytics';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { getStatusBarHeight } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { Button } from '../Button';
import { PageView } from '../container/PageView';
import { QoText } from '../QoText';

type LocationPermissionsProps = {
  texts?: { title: string; message: string };
  askForPermissionsHandler: () => void;
};

/** The gate's blocking screen while location permission is missing. */
export function LocationPermissions({ texts, askForPermissionsHandler }: LocationPermissionsProps) {
  const onPressAccept = () => {
    askForPermissionsHandler();
    analyticsTrack('allow_location', { sharedLocation: true });
  };
  return (
    <PageView style={styles.screen}>
      <Image source={image.img.QuorviBluePrimary} resizeMode="contain" style={styles.brand} />
      <View style={styles.content}>
        <Icon name={icons.mapMarker} size={60} color={color.neutral.x700} />
        <QoText type="heading3" color={color.neutral.x700} isCentred>
          {texts?.title ?? strings.locationPermissionTitle}
        </QoText>
        <QoText isCentred>{texts?.message ?? strings.locationPermissionMessage}</QoText>
      </View>
      <Button
        text={strings.locationPermissionAccept}
        noUppercase
        backgroundColor={color.brand.primary}
        fontColor={color.neutral.x100}
        onPress={onPressAccept}
        testID={testids.locationScreen.allowButton}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    paddingTop: getStatusBarHeight() + 16,
    paddingHorizontal: dims.horizontalSpace,
    backgroundColor: color.neutral.x200,
  },
  brand: { width: 70, height: 16 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
});
