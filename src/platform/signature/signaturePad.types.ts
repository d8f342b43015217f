import { type ReactElement, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type SignaturePadHandle = {
  clear: () => void;
  /** The drawing as a JPEG on white, in the app's own folder. */
  save: () => Promise<string>;
};

export type SignaturePadProps = {
  ref?: Ref<SignaturePadHandle>;
  /** A line is being drawn; told once for each. */
  onStroke?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A white sheet that a finger writes on. */
export type SignaturePad = (props: SignaturePadProps) => ReactElement;

/** What was drawn: paths as SVG writes them, on a sheet of this size in points. */
export type Drawing = { strokes: readonly string[]; width: number; height: number };
