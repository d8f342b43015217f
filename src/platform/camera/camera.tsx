import { type CameraPictureOptions, CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';
import { pause } from '@/lib/pause';
import { files } from '@/platform/files/files';
import { type CameraPreview as CameraPreviewType, type CapturedPhoto } from './camera.types';
import { PICTURE_SIZE, QUALITY } from './pictureQuality';

const OPTIONS: CameraPictureOptions = { quality: QUALITY, exif: true, imageType: 'jpg' };

/** Browsers report the camera as ready shortly before the first frame is available. */
const CAPTURE_TIMEOUT_MS = 3000;
const RETRY_DELAY_MS = 100;

async function capture(view: CameraView, deadline = Date.now() + CAPTURE_TIMEOUT_MS) {
  try {
    return await view.takePictureAsync(OPTIONS);
  } catch (error) {
    if (Date.now() > deadline) throw error;
    await pause(RETRY_DELAY_MS);
    return capture(view, deadline);
  }
}

async function takeAndStore(view: CameraView | null): Promise<CapturedPhoto> {
  if (!view) throw new Error('The camera is closed');
  const { uri, exif } = await capture(view);
  // Phones leave the pixels as the sensor saw them. Browsers turn them and report no orientation.
  const { Orientation } = (exif ?? {}) as { Orientation?: number | string };
  return { uri: await files.keep(uri), orientation: Number(Orientation) || 1 };
}

export const CameraPreview: CameraPreviewType = ({ ref, isFront = false, onReady, style }) => {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({ takePicture: () => takeAndStore(view.current) }), []);
  return (
    <CameraView
      ref={view}
      facing={isFront ? 'front' : 'back'}
      flash="off"
      mute
      autofocus="off"
      pictureSize={PICTURE_SIZE}
      onCameraReady={onReady}
      style={style}
    />
  );
};
