import { type ReactElement, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type CapturedPhoto = {
  /** A JPEG in the app's storage. */
  uri: string;
  /** EXIF orientation of the file's pixels. */
  orientation: number;
};

export type CameraHandle = { takePicture: () => Promise<CapturedPhoto> };

export type CameraPreviewProps = {
  ref?: Ref<CameraHandle>;
  isFront?: boolean;
  /** Pictures cannot be taken until this has fired. */
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A live camera preview. The camera permission must already be granted. */
export type CameraPreview = (props: CameraPreviewProps) => ReactElement;
