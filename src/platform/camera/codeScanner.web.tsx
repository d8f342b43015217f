import { prepareZXingModule } from 'barcode-detector';
import { CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type CodeScanner as CodeScannerType } from './codeScanner.types';

// ZXing is the fallback for browsers without BarcodeDetector. Serve it ourselves, not from a CDN.
prepareZXingModule({ overrides: { locateFile: (file: string) => `/wasm/${file}` } });

/** Calls back when the camera permission is granted. Some browsers do not report that. */
function onCameraGranted(callback: () => void): () => void {
  const subscription = new AbortController();
  const watch = async () => {
    const permission = await navigator.permissions.query({ name: 'camera' as PermissionName });
    const onChange = () => permission.state === 'granted' && callback();
    permission.addEventListener('change', onChange, { signal: subscription.signal });
  };
  watch().catch(() => {});
  return () => subscription.abort();
}

export const CodeScanner: CodeScannerType = ({ kinds, onScan, refused, style }) => {
  const [isDenied, setDenied] = useState(false);
  // expo-camera keeps calling the first callback that it was given.
  const latest = useLatest(onScan);
  useEffect(() => (isDenied ? onCameraGranted(() => setDenied(false)) : undefined), [isDenied]);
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
