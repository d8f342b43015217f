import { type ReactElement, type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

/** All supported barcode formats. */
export const codeKinds = [
  'ean13',
  'ean8',
  'upc_a',
  'upc_e',
  'code128',
  'code39',
  'code93',
  'codabar',
  'itf14',
  'qr',
  'datamatrix',
  'pdf417',
  'aztec',
] as const;
type CodeKind = (typeof codeKinds)[number];

export type CodeScannerProps = {
  kinds: readonly CodeKind[];
  /** Called repeatedly while a code is in view. */
  onScan: (text: string) => void;
  isTorchOn?: boolean;
  /** Rendered instead of the preview while the camera permission is denied. */
  refused?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A back camera preview that scans barcodes. Requests the camera permission itself. */
export type CodeScanner = (props: CodeScannerProps) => ReactElement | null;
