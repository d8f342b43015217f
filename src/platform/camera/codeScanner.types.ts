import { type ReactElement, type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

/** Every kind that can be read. */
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
export type CodeKind = (typeof codeKinds)[number];

export type CodeScannerProps = {
  kinds: readonly CodeKind[];
  /** Told again and again as long as a code is in view. */
  onScan: (text: string) => void;
  isTorchOn?: boolean;
  /** Stands in for the picture while the app may not use the camera. */
  refused?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The picture of the back camera, in which it looks for codes. It asks for the permission itself. */
export type CodeScanner = (props: CodeScannerProps) => ReactElement | null;
