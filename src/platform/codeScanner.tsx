import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect } from 'react';
import { type CodeScanner as CodeScannerType } from '@/platform/codeScanner.types';

export const CodeScanner: CodeScannerType = ({ kinds, onScan, isTorchOn = false, style }) => {
  const [permission, request] = useCameraPermissions();
  const asks = permission?.granted === false && permission.canAskAgain;
  useEffect(() => {
    if (asks) void request();
  }, [asks, request]);

  if (!permission?.granted) return null;
  return (
    <CameraView
      facing="back"
      mute
      enableTorch={isTorchOn}
      barcodeScannerSettings={{ barcodeTypes: [...kinds] }}
      onBarcodeScanned={({ data }) => onScan(data)}
      style={style}
    />
  );
};
