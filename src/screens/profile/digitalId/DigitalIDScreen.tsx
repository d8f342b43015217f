/*
 * Shows the credential and exports it as a PDF. A press in the header reaches `downloadID` through
 * the route params and sets `isExporting`; the printer starts once the pictures of the card inside
 * it have settled too, and `onPrintCompleted` ends the export and opens the file. If the pictures
 * take too long, a timer ends the export instead. The second card gets no callbacks, so it has no
 * say in when printing starts.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Container } from '@/components/container/Container';
import { CREDENTIAL_FILE_NAME, CredentialPrinter } from '@/components/CredentialPrinter';
import { Text } from '@/components/Text';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { pdfExport } from '@/platform/files/pdfExport';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { trackProfileEvent } from '../profileEvents';
import { selfieUrlOf } from '../selfieUrl';
import { CredentialCard } from './CredentialCard';

/** Image requests have no timeout of their own. */
const PICTURES_TIMEOUT_MS = 20_000;

/** The worker's credential for entering stores. The header's button exports it as a PDF. */
export function DigitalIDScreen({
  navigation,
}: ScreenProps<'DigitalIDScreen' | 'DigitalIDModalScreen'>) {
  const session = useSession();
  const [isExporting, setExporting] = useState(false);
  const [settledPhotoUrl, setSettledPhotoUrl] = useState<string>();
  const [isQrCodeSettled, setQrCodeSettled] = useState(false);
  const photoUrl = selfieUrlOf(session.shopperDetails);
  // A picture that failed counts as settled, so it does not hold up the export. The photo is
  // tracked by URL: if it changes from A to B after A has settled, the export waits for B. Without
  // a photo, the QR code decides alone.
  const arePicturesSettled = isQrCodeSettled && (!photoUrl || photoUrl === settledPhotoUrl);

  const { trackView, downloadID, onPhotoSettled, onQrCodeSettled } = useStable({
    trackView: () => trackProfileEvent('profile_digital_id', session),
    downloadID: () => setExporting(true),
    onPhotoSettled: () => setSettledPhotoUrl(photoUrl),
    onQrCodeSettled: () => setQrCodeSettled(true),
  });

  useEffect(() => trackView(), [trackView]);
  // Runs again whenever an export starts or ends, since the header learns of it through
  // `downloading`.
  useEffect(
    () => navigation.setParams({ downloadID, downloading: isExporting }),
    [navigation, downloadID, isExporting],
  );

  useEffect(() => {
    // The timer covers the wait for the pictures and nothing after it. Once they settle, the
    // cleanup stops it, so a slow print is not cut off; a later export that has to wait gets the
    // full 20 seconds again.
    if (!isExporting || arePicturesSettled) return undefined;
    const timer = setTimeout(() => setExporting(false), PICTURES_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isExporting, arePicturesSettled]);

  // Ends the export with or without a path, or the header would stay in its downloading state.
  const onPrintCompleted = (path?: string) => {
    setExporting(false);
    // Like a failed export, a failure to open shows only as the download button coming back.
    if (path) pdfExport.open(path, CREDENTIAL_FILE_NAME).catch(() => {});
  };

  return (
    <Container navigation={navigation} style={styles.screen}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <CredentialPrinter
          pressedPrintButton={isExporting && arePicturesSettled}
          onPrintCompleted={onPrintCompleted}
        >
          <CredentialCard onPhotoSettled={onPhotoSettled} onQrCodeSettled={onQrCodeSettled} />
        </CredentialPrinter>
        <CredentialCard />
        <Text
          color="dark-gray"
          textStyle={styles.disclaimer}
          testID={testids.digitalIdScreen.footerText}
        >
          {strings.digitalIdDisclaimer}
        </Text>
      </ScrollView>
    </Container>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color.neutral.x200 },
  content: { paddingHorizontal: 15, paddingVertical: 20 },
  disclaimer: { marginTop: 10 },
});
