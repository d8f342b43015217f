import { type PageSize } from './pdfExport.types';

export const CAPTURE_OPTIONS = { format: 'jpg', quality: 0.9 } as const;

/** A PDF whose one page is the picture, given as bytes or a data URI. */
export async function jpegToPdf(jpeg: Uint8Array | string, maxSize: PageSize): Promise<Uint8Array> {
  // 540 KB, so loaded on first use. The package's main entry fails under Metro, over its tslib.
  const { PDFDocument } = await import('pdf-lib/dist/pdf-lib.esm.min.js');
  const pdf = await PDFDocument.create();
  const picture = await pdf.embedJpg(jpeg);
  const { width, height } = picture.scale(
    Math.min(1, maxSize.width / picture.width, maxSize.height / picture.height),
  );
  pdf.addPage([width, height]).drawImage(picture, { width, height });
  return pdf.save();
}
