import { type AnimationObject } from 'lottie-react-native';
import { type ReactElement } from 'react';

export type VectorAnimationProps = {
  source: AnimationObject;
  width: number;
  height: number;
  /** Plays over and over unless told otherwise. */
  loop?: boolean;
  testID?: string;
};

/** Plays at once. It is decoration: what it means is told beside it. */
export type VectorAnimation = (props: VectorAnimationProps) => ReactElement;
