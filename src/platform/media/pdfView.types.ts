import { type ReactElement } from 'react';

export type PdfViewProps = {
  /** Only http and https are loaded; any other URL is an error. */
  url: string;
  /** Accessibility label. */
  title: string;
  /** Shown while the document loads. */
  placeholder: ReactElement;
  /** The document could not be downloaded or rendered. */
  onError: (error: unknown) => void;
};

/** Fills its parent with all pages of a PDF. The PDF library is loaded on mount. */
export type PdfView = (props: PdfViewProps) => ReactElement;
