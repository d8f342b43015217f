import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { WebPage } from '@/platform/media/webPage';
import { type WebPageProps } from '@/platform/media/webPage.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { Button } from './Button';
import { LoadingArea } from './LoadingArea';
import { QoText } from './QoText';

type Props = Omit<WebPageProps, 'onLoad' | 'onError'>;

/** An embedded external page, with a spinner while it loads and a retry if it fails. */
export function ExternalWebView({ style, ...page }: Props) {
  const [progress, setProgress] = useState<'loading' | 'ready' | 'failed'>('loading');
  if (progress === 'failed') {
    return (
      <View style={[styles.page, styles.failed, style]}>
        <QoText color={color.neutral.x700} isCentred>
          {strings.errorDescription}
        </QoText>
        <Button text={strings.errorRetry} noUppercase onPress={() => setProgress('loading')} />
      </View>
    );
  }
  return (
    <View style={[styles.page, style]}>
      <WebPage
        {...page}
        onLoad={() => setProgress('ready')}
        onError={() => setProgress('failed')}
      />
      {progress === 'loading' ? <LoadingArea isOverlay style={styles.loading} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  failed: { justifyContent: 'center', paddingHorizontal: dims.horizontalSpace },
  loading: { backgroundColor: color.neutral.x100 },
});
