import { type ReactElement, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type CapturedPhoto = {
  /** In the app's own folder; a JPEG. */
  uri: string;
  /** EXIF orientation of the file's pixels. */
  orientation: number;
};

export type CameraHandle = { takePicture: () => Promise<CapturedPhoto> };

export type CameraPreviewProps = {
  ref?: Ref<CameraHandle>;
  isFront?: boolean;
  /** It sees something; no picture can be taken before. */
  onReady?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** What a camera sees. The permission for it must have been given. */
export type CameraPreview = (props: CameraPreviewProps) => ReactElement;
