import { prepareZXingModule } from 'barcode-detector';
import { CameraView } from 'expo-camera';
import { type CodeScanner as CodeScannerType } from '@/platform/codeScanner.types';

// Browsers without a scanner of their own use this one, which would come from a public network.
prepareZXingModule({ overrides: { locateFile: (file: string) => `/wasm/${file}` } });

export const CodeScanner: CodeScannerType = ({ kinds, onScan, style }) => (
  <CameraView
    facing="back"
    mute
    barcodeScannerSettings={{ barcodeTypes: [...kinds] }}
    onBarcodeScanned={({ data }) => onScan(data)}
    style={style}
  />
);
