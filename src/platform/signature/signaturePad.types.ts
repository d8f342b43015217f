import { type ReactElement, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type SignaturePadHandle = {
  clear: () => void;
  /** Stores the signature as a JPEG on white, and resolves to its URI. */
  save: () => Promise<string>;
};

export type SignaturePadProps = {
  ref?: Ref<SignaturePadHandle>;
  /** Accessibility label. */
  label: string;
  /** Called once per stroke, on its first move. */
  onStroke?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export type SignaturePad = (props: SignaturePadProps) => ReactElement;

/** SVG path data, and the pad's size in points. */
export type Drawing = { strokes: readonly string[]; width: number; height: number };
