/*
 * Shows a full-screen layer with an alert strip while the session reports no internet, and renders
 * nothing otherwise. It keeps no state, so the layer follows `hasInternet` directly.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { useSession } from '@/services/session';
import { color, shade } from '@/theme/color';
import { icons } from '@/theme/icons';
import { getHeaderHeight } from '@/theme/screenMetrics';

/** Covers every screen and blocks touches while the device is offline. */
export function NetworkStatus() {
  const { hasInternet } = useSession();
  if (hasInternet) return null;
  return (
    <View style={styles.overlay}>
      <View role="alert" style={styles.strip}>
        <Icon name={icons.networkStrengthAlert} size={30} color={color.neutral.x100} />
        <QoText type="body2" color={color.neutral.x100} style={styles.text}>
          {strings.networkLost.toUpperCase()}
        </QoText>
      </View>
    </View>
  );
}

/**
 * The overlay's 900 and 18 stay below the 1000 and 20 of the notification banner. The top padding
 * keeps the strip beneath the header, while the tinted background fills the whole area.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 900,
    elevation: 18,
    paddingTop: getHeaderHeight(),
    backgroundColor: shade('33'),
  },
  strip: {
    minHeight: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingHorizontal: 16,
    backgroundColor: color.negative.x700,
  },
  text: { flexShrink: 1 },
});
