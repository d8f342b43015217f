/*
 * Shows the waiting page while `useGate` decides where the worker goes, and swaps it for the
 * location request when that hook asks for it. The screen makes no decision itself: `gateState`
 * selects what is drawn, and `requestPermissions` hands the worker's answer back to the hook. It
 * also starts loading the vendor clients when nobody is logged in.
 */
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Container } from '@/components/container/Container';
import { Loading } from '@/components/Loading';
import { LocationPermissions } from '@/components/location/LocationPermissions';
import { k } from '@/services/config';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getAccessToken } from '@/services/storage/storage';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { image } from '@/theme/images';
import { CONTENT_SPACING } from '@/theme/screenMetrics';
import { loadVendorClients } from '../startServices';
import { useGate } from './useGate';

/** The entry gate: shown on every launch and after every logout. */
export function AuthScreen({ navigation }: ScreenProps) {
  const { gateState, requestPermissions } = useGate(navigation);
  // The empty dependency list makes this run once per mount. The timer is not cleared on unmount,
  // so the clients still load if the gate has gone within the 100 ms.
  useEffect(() => {
    // A logged-in worker is about to open the stores screen, which takes priority.
    if (getAccessToken()) return;
    // Let the browser paint first. On a fast phone the gate has unmounted before this fires.
    setTimeout(loadVendorClients, 100);
  }, []);

  // `requestPermissions` returns a promise; `void` drops it because the handler's caller has no
  // use for it.
  if (gateState === 'askingForLocation') {
    return <LocationPermissions askForPermissionsHandler={() => void requestPermissions()} />;
  }
  // Both 'checking' and 'refused' end up here. The spinner shows for 'checking' only, so a refused
  // worker sees a still page behind the alert.
  return (
    <Container backgroundImage={image.bg.Welcome} navigation={navigation} style={styles.page}>
      <StatusBar style="dark" />
      <View style={styles.middle}>
        {gateState === 'checking' ? <Loading isFullScreen={false} size="large" /> : null}
      </View>
      {k.device.ENV === 'DEV' ? <Text style={styles.environment}>DEV</Text> : null}
      <Text style={styles.version}>{`Version ${k.device.APP_VERSION}`}</Text>
    </Container>
  );
}

/**
 * The middle part takes the free height even without a spinner, which keeps the version text at
 * the bottom.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: CONTENT_SPACING },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  environment: {
    ...typeface(font.subtitle1),
    width: '100%',
    marginBottom: 12,
    textAlign: 'center',
    color: color.neutral.x100,
    backgroundColor: color.positive.x500,
  },
  version: { ...typeface(font.caption), textAlign: 'center', color: color.neutral.x600 },
});
