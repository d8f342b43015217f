import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect } from 'react';
import { appState } from '../lifecycle/appState';
import { type CodeScanner as CodeScannerType } from './codeScanner.types';

export const CodeScanner: CodeScannerType = ({
  kinds,
  onScan,
  isTorchOn = false,
  refused,
  style,
}) => {
  const [permission, request, look] = useCameraPermissions();
  const asks = permission?.granted === false && permission.canAskAgain;
  useEffect(() => {
    if (asks) void request();
  }, [asks, request]);

  // The worker may come back from the system's settings.
  useEffect(() => appState.watch((state) => state === 'active' && void look()), [look]);

  if (!permission) return null;
  if (!permission.granted) return <>{refused}</>;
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
