import { type AnimationObject } from 'lottie-react-native';
import { type ReactElement } from 'react';

export type VectorAnimationProps = {
  source: AnimationObject;
  width: number;
  height: number;
  /** Defaults to true. */
  loop?: boolean;
  testID?: string;
};

/** An autoplaying Lottie animation. Decorative, so convey its meaning in text next to it. */
export type VectorAnimation = (props: VectorAnimationProps) => ReactElement;
