import { type CameraPictureOptions, CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { pause } from '@/lib/pause';
import { files } from '@/platform/files/files';
import { type CameraPreview as CameraPreviewType, type CapturedPhoto } from './camera.types';
import { QUALITY } from './pictureQuality';

const OPTIONS: CameraPictureOptions = { quality: QUALITY, exif: true, imageType: 'jpg' };

/** A browser says that the camera is ready a moment before its first picture is there. */
const PATIENCE_MS = 3000;
const PAUSE_MS = 100;

async function capture(view: CameraView, giveUpAt = Date.now() + PATIENCE_MS) {
  try {
    return await view.takePictureAsync(OPTIONS);
  } catch (error) {
    if (Date.now() > giveUpAt) throw error;
    await pause(PAUSE_MS);
    return capture(view, giveUpAt);
  }
}

async function shoot(view: CameraView | null): Promise<CapturedPhoto> {
  if (!view) throw new Error('The camera is closed');
  const { uri, exif } = await capture(view);
  // Without that value the library has turned the pixels themselves.
  const { Orientation } = (exif ?? {}) as { Orientation?: number | string };
  return { uri: await files.keep(uri), orientation: Number(Orientation) || 1 };
}

export const CameraPreview: CameraPreviewType = ({ ref, isFront = false, onReady, style }) => {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({ takePicture: () => shoot(view.current) }), []);
  return (
    <CameraView
      ref={view}
      facing={isFront ? 'front' : 'back'}
      flash="off"
      mute
      autofocus="off"
      onCameraReady={onReady}
      style={style}
    />
  );
};
