import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { type NativeFile } from './files.types';
import { CAPTURE_OPTIONS, jpegToPdf } from './jpegToPdf';
import { type PdfExport } from './pdfExport.types';

const MIME_TYPE = 'application/pdf';
const FLAG_GRANT_READ_URI_PERMISSION = 1;

const isAndroid = Platform.OS === 'android';

const fileAt = (...path: ConstructorParameters<typeof File>) =>
  new File(...path) as unknown as NativeFile;

async function openInViewer(uri: string) {
  const { startActivityAsync } = await import('expo-intent-launcher');
  await startActivityAsync('android.intent.action.VIEW', {
    data: fileAt(uri).contentUri,
    type: MIME_TYPE,
    flags: FLAG_GRANT_READ_URI_PERMISSION,
  });
}

async function share(uri: string) {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(uri, { mimeType: MIME_TYPE, UTI: 'com.adobe.pdf' });
}

export const pdfExport: PdfExport = {
  needsPhotoPermission: isAndroid,
  async create(view, { name, maxSize }) {
    const { captureRef, releaseCapture } = await import('react-native-view-shot');
    const capture = await captureRef(view, { ...CAPTURE_OPTIONS, fileName: name });
    try {
      // iOS returns a bare path.
      const jpeg = fileAt(capture.replace(/^\//, 'file:///')).bytesSync();
      const pdf = fileAt(Paths.cache, `${name}.pdf`);
      pdf.write(await jpegToPdf(jpeg, maxSize));
      return pdf.uri;
    } finally {
      releaseCapture(capture);
    }
  },
  // The intent fails on a phone without a PDF viewer.
  open: (uri) => (isAndroid ? openInViewer(uri).catch(() => share(uri)) : share(uri)),
};
