import { ImageBackground, StyleSheet, Text } from 'react-native';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { useSession } from '@/services/session';
import { image } from '@/theme';

/** What the worker sees until the first profile load has ended. */
export function Splash() {
  const { hasInternet } = useSession();
  return (
    <ImageBackground source={image.bg.Welcome} style={styles.page}>
      {hasInternet === false ? (
        <Text style={styles.text}>{strings.networkLost}</Text>
      ) : (
        <Loading isFullScreen={false} size="large" style={styles.spinner} />
      )}
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  spinner: { marginTop: 60 },
  text: { textAlign: 'center', padding: 24 },
});
