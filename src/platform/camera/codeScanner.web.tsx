import { prepareZXingModule } from 'barcode-detector';
import { CameraView } from 'expo-camera';
import { useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type CodeScanner as CodeScannerType } from './codeScanner.types';

// ZXing is the fallback for browsers without BarcodeDetector. Serve it ourselves, not from a CDN.
prepareZXingModule({ overrides: { locateFile: (file: string) => `/wasm/${file}` } });

export const CodeScanner: CodeScannerType = ({ kinds, onScan, refused, style }) => {
  const [isDenied, setDenied] = useState(false);
  // expo-camera keeps calling the first callback that it was given.
  const latest = useLatest(onScan);
  if (isDenied) return <>{refused}</>;
  return (
    <CameraView
      facing="back"
      mute
      barcodeScannerSettings={{ barcodeTypes: [...kinds] }}
      onMountError={() => setDenied(true)}
      onBarcodeScanned={({ data }) => latest.current(data)}
      style={style}
    />
  );
};
