import { prepareZXingModule } from 'barcode-detector';
import { CameraView } from 'expo-camera';
import { useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type CodeScanner as CodeScannerType } from './codeScanner.types';

// Browsers without a scanner of their own use this one, which would come from a public network.
prepareZXingModule({ overrides: { locateFile: (file: string) => `/wasm/${file}` } });

export const CodeScanner: CodeScannerType = ({ kinds, onScan, refused, style }) => {
  const [isRefused, setRefused] = useState(false);
  // The library goes on calling the function that it was given first.
  const latest = useLatest(onScan);
  if (isRefused) return <>{refused}</>;
  return (
    <CameraView
      facing="back"
      mute
      barcodeScannerSettings={{ barcodeTypes: [...kinds] }}
      onMountError={() => setRefused(true)}
      onBarcodeScanned={({ data }) => latest.current(data)}
      style={style}
    />
  );
};
