import { type AnimationObject } from 'lottie-react-native';
import loader from '../../resources/animations/loader.json';
import sadFace from '../../resources/animations/sad-face.json';
import spinner from '../../resources/animations/spinner.json';
import success from '../../resources/animations/success.json';
import waiting from '../../resources/animations/waiting.json';

type AnimationKey = 'loader1' | 'spinner' | 'sad_face' | 'success' | 'waiting';

/** Vector animations, drawn by `scripts/pictures`. All loop but `success`, which plays once. */
export const animation: Readonly<Record<AnimationKey, AnimationObject>> = {
  loader1: loader,
  spinner,
  sad_face: sadFace,
  success,
  waiting,
};
