import { type ReactElement } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type CodeKind = 'qr' | 'ean13' | 'ean8' | 'upc_a' | 'upc_e' | 'code128' | 'code39' | 'itf14';

export type CodeScannerProps = {
  kinds: readonly CodeKind[];
  /** Told again and again as long as a code is in view. */
  onScan: (text: string) => void;
  isTorchOn?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The picture of the back camera, in which it looks for codes. It asks for the permission itself. */
export type CodeScanner = (props: CodeScannerProps) => ReactElement | null;
