/*
 * Shows a PDF on phones with react-native-pdf, which is imported only after the URL has passed its
 * check. Until both steps succeed the placeholder is returned, and a failure of either goes to
 * `onError`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { assertHttpUrl } from './pdfUrl';
import { type PdfView as PdfViewType } from './pdfView.types';

async function loadViewer(url: string) {
  assertHttpUrl(url);
  // Returned together, so that the viewer only gets a URL that passed the check, even in the
  // render right after `url` changes.
  return { url, Pdf: (await import('react-native-pdf')).default };
}

export const PdfView: PdfViewType = ({ url, title, placeholder, onError }) => {
  const [viewer, setViewer] = useState<Awaited<ReturnType<typeof loadViewer>>>();
  const latestOnError = useLatest(onError);
  useEffect(() => {
    loadViewer(url).then(setViewer, (error: unknown) => latestOnError.current(error));
  }, [latestOnError, url]);

  if (!viewer) return placeholder;
  return (
    <View aria-label={title} style={styles.fill}>
      <viewer.Pdf
        source={{ uri: viewer.url }}
        // The library's default skips certificate validation.
        trustAllCerts={false}
        renderActivityIndicator={() => placeholder}
        onError={onError}
        style={styles.fill}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
