/*
 * Fills the screen while the session is not ready, with a spinner or, when offline, a message that
 * the network is lost.
 */
import { StyleSheet } from 'react-native';
import { Container } from '@/components/container/Container';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { useSession } from '@/services/session';
import { image } from '@/theme/images';
import { rem } from '@/theme/rem';

/** Shown until the first profile load finishes. */
export function Splash() {
  const { hasInternet } = useSession();
  // The comparison with `false` is deliberate: `hasInternet` can also be null while the connection
  // is unknown, and then the spinner stays instead of a false alarm.
  return (
    <Container backgroundImage={image.bg.Welcome} style={styles.page}>
      {hasInternet === false ? (
        <Text size="xlarge" fontFamily="semibold" textStyle={styles.text}>
          {strings.networkLost}
        </Text>
      ) : (
        <Loading isFullScreen={false} size="large" style={styles.spinner} />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  spinner: { marginTop: rem(60) },
  text: { textAlign: 'center', paddingHorizontal: 32 },
});
