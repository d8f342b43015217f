import { type View } from 'react-native';

export type PageSize = { width: number; height: number };

export type PdfOptions = {
  /** Without the extension. */
  name: string;
  /** The capture is scaled down to fit. */
  maxSize: PageSize;
};

export type PdfExport = {
  needsPhotoPermission: boolean;
  /** Captures a view as a one-page PDF. Resolves to the file's URI. */
  create: (view: View, options: PdfOptions) => Promise<string>;
  /** Hands the file to the system: a viewer on phones, a download in the browser. */
  open: (uri: string, name: string) => Promise<void>;
};
