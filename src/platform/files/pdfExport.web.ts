import { download } from './download.web';
import { CAPTURE_OPTIONS, jpegToPdf } from './jpegToPdf';
import { type PdfExport } from './pdfExport.types';

export const pdfExport: PdfExport = {
  needsPhotoPermission: false,
  async create(view, { maxSize }) {
    const { captureRef } = await import('react-native-view-shot');
    const jpeg = await captureRef(view, { ...CAPTURE_OPTIONS, result: 'data-uri' });
    const bytes = await jpegToPdf(jpeg, maxSize);
    return URL.createObjectURL(new Blob([new Uint8Array(bytes)], { type: 'application/pdf' }));
  },
  open: async (uri, name) => download(uri, `${name}.pdf`),
};
