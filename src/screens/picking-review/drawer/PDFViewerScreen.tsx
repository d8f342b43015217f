/*
 * Shows one PDF, taken from the `url` route parameter, behind a loading placeholder, and falls
 * back to a centred message when there is no url or the viewer reports an error. The error state
 * is one-way: nothing here sets it back to 'start', so the screen must be mounted again for
 * another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { LoadingArea } from '@/components/LoadingArea';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { PdfView } from '@/platform/media/pdfView';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { errorTrack } from '@/utils';

const FADE_IN_MS = 250;

/** The order's transport document. */
export function PDFViewerScreen({ route }: ScreenProps<'PDFViewer'>) {
  const { url } = route.params;
  const [status, setStatus] = useState<'start' | 'error'>('start');

  // A null url is expected input: useDrawerActions opens this screen even when its lookup found no
  // document, and the message covers that case too.
  if (!url || status === 'error') {
    return (
      <View style={[styles.container, styles.center]}>
        <QoText type="body1" isCentred>
          {strings.carta_porte_error_message}
        </QoText>
      </View>
    );
  }
  return (
    <AnimatedView motion="fadeIn" duration={FADE_IN_MS} style={styles.container}>
      <PdfView
        url={url}
        title="Carta porte"
        placeholder={<LoadingArea size={80} />}
        onError={(error) => {
          setStatus('error');
          errorTrack(new Error('pdf-viewer-screen'), { error });
        }}
      />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: color.neutral.x200 },
  center: { alignItems: 'center', justifyContent: 'center', padding: 24 },
});
