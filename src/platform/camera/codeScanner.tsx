import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect } from 'react';
import { appState } from '../lifecycle/appState';
import { type CodeScanner as CodeScannerType } from './codeScanner.types';
import { PICTURE_SIZE } from './pictureQuality';

export const CodeScanner: CodeScannerType = ({
  kinds,
  onScan,
  isTorchOn = false,
  refused,
  style,
}) => {
  const [permission, request, refreshPermission] = useCameraPermissions();
  const shouldRequest = permission?.granted === false && permission.canAskAgain;
  useEffect(() => {
    if (shouldRequest) void request();
  }, [shouldRequest, request]);

  // The permission may have been changed in the system settings.
  useEffect(
    () => appState.watch((state) => state === 'active' && void refreshPermission()),
    [refreshPermission],
  );

  if (!permission) return null;
  if (!permission.granted) return <>{refused}</>;
  return (
    <CameraView
      facing="back"
      mute
      enableTorch={isTorchOn}
      pictureSize={PICTURE_SIZE}
      barcodeScannerSettings={{ barcodeTypes: [...kinds] }}
      onBarcodeScanned={({ data }) => onScan(data)}
      style={style}
    />
  );
};
