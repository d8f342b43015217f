import { useEffect, useState } from 'react';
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

type Failure = { showLastPage?: () => void };

/** If the failed page has replaced the last one, there is no way back, and nothing reports that. */
const RETURN_TIMEOUT_MS = 30_000;

/**
 * An embedded external page, with a spinner while it loads and a retry if it fails. The retry returns
 * to the last page that was open, as it may hold a form that the worker has filled in.
 */
export function ExternalWebView({ style, ...page }: Props) {
  const [progress, setProgress] = useState<'loading' | 'returning' | 'ready' | Failure>('loading');
  const failure = typeof progress === 'object' ? progress : undefined;

  useEffect(() => {
    if (progress !== 'returning') return undefined;
    const timer = setTimeout(() => setProgress({}), RETURN_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [progress]);

  function onPressRetry() {
    setProgress(failure?.showLastPage ? 'returning' : 'loading');
    failure?.showLastPage?.();
  }

  return (
    <View style={[styles.page, style]}>
      {!failure || failure.showLastPage ? (
        <WebPage
          {...page}
          onLoad={() => setProgress('ready')}
          onError={(showLastPage) => setProgress({ showLastPage })}
        />
      ) : null}
      {progress === 'loading' || progress === 'returning' ? (
        <LoadingArea isOverlay style={styles.loading} />
      ) : null}
      {failure ? (
        <View style={[StyleSheet.absoluteFill, styles.failed]}>
          <QoText color={color.neutral.x700} isCentred>
            {strings.errorDescription}
          </QoText>
          <Button text={strings.errorRetry} noUppercase onPress={onPressRetry} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  failed: {
    justifyContent: 'center',
    paddingHorizontal: dims.horizontalSpace,
    backgroundColor: color.neutral.x100,
  },
  loading: { backgroundColor: color.neutral.x100 },
});
