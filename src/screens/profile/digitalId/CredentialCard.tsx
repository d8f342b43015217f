/*
 * Draws the worker's credential from the session: logo, titles, photo, name, document number,
 * validity and a QR code. The photo and the QR code load by URL, and the two callbacks tell the
 * parent when each has finished, so that it can wait before it exports the card. Both callbacks
 * are optional, so the same card also serves for plain display.
 */
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { k } from '@/services/config';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { selfieUrlOf } from '../selfieUrl';
import { documentValueOf } from './documentValue';

/** Each fires when its picture has loaded or failed. Pass stable functions, or the web reloads it. */
type Props = { onPhotoSettled?: () => void; onQrCodeSettled?: () => void };

export function CredentialCard({ onPhotoSettled, onQrCodeSettled }: Props) {
  const worker = useSession();
  // Without a URL the photo's square stays empty but keeps its place, so the rest of the card does
  // not shift. No image is mounted then and `onPhotoSettled` does not fire, so a parent that waits
  // for it has to cover that case itself.
  const photoUrl = selfieUrlOf(worker.shopperDetails);
  // The validity date is worked out on each render as the last day of the device's current year.
  // `fadeDuration={0}` turns off Android's fade-in, so that a picture is fully opaque as soon as
  // its load ends and an export does not catch it half transparent. The QR code's URL ends in the
  // worker's phone number, so a new number loads a new picture.
  return (
    <ImageBackground
      source={image.bg.DigitalID}
      resizeMode="cover"
      style={styles.card}
      imageStyle={styles.background}
    >
      <Image
        aria-label="Quorvi"
        source={image.img.LogoHorizontal}
        resizeMode="contain"
        style={styles.logo}
      />
      <View>
        <Text size="xlarge" fontFamily="bold" color="white" textAlign="center">
          {strings.digitalID}
        </Text>
        <Text size="large" color="white" textAlign="center">
          {strings.forStoreAccess}
        </Text>
      </View>
      <View style={styles.square}>
        {photoUrl ? (
          <Image
            aria-hidden
            source={{ uri: photoUrl }}
            fadeDuration={0}
            onLoadEnd={onPhotoSettled}
            style={styles.square}
          />
        ) : null}
      </View>
      <Text size="title" fontFamily="bold" color="white" textAlign="center">
        {`${worker.name}\n${worker.lastname1} ${worker.lastname2}`.toUpperCase()}
      </Text>
      <View style={styles.bottomRow}>
        <View style={styles.details}>
          <Text fontFamily="bold" color="white" textAlign="right">
            {strings.curp}
          </Text>
          <Text size="small" color="white" textAlign="right" textStyle={styles.document}>
            {documentValueOf(worker)}
          </Text>
          <Text color="white" textAlign="right">
            {strings.credentialValidUntil}
          </Text>
          <Text fontFamily="bold" color="white" textAlign="right">
            {`31/12/${new Date().getFullYear()}`}
          </Text>
        </View>
        <View style={styles.qrColumn}>
          <View style={[styles.square, styles.qrFrame]}>
            <Image
              aria-label="QR"
              source={{ uri: k.api.QR_URL + worker.phone }}
              fadeDuration={0}
              onLoadEnd={onQrCodeSettled}
              style={styles.qrCode}
            />
          </View>
          <Text size="xsmall" color="white" textAlign="center">
            {strings.websiteUrl}
          </Text>
        </View>
      </View>
    </ImageBackground>
  );
}

/**
 * On a screen 400 wide the card is at least 1.25 × 400 = 500 high. The QR code of 80 sits centred
 * in a frame of 90, which leaves a margin of 5 on each side.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    // A long name makes it grow.
    minHeight: 1.25 * dims.screenWidth,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingVertical: 8,
    borderRadius: 15,
    overflow: 'hidden',
  },
  background: { width: '100%', height: '100%' },
  logo: { width: 158, height: 36 },
  square: { width: 90, height: 90 },
  bottomRow: { flexDirection: 'row', gap: 12 },
  details: { width: 170 },
  document: { marginBottom: 8 },
  qrColumn: { width: 90, gap: 2 },
  qrFrame: { alignItems: 'center', justifyContent: 'center', backgroundColor: color.neutral.x100 },
  qrCode: { width: 80, height: 80 },
});
