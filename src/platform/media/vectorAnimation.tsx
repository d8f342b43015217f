import LottieView from 'lottie-react-native';
import { type VectorAnimation as VectorAnimationType } from './vectorAnimation.types';

export const VectorAnimation: VectorAnimationType = ({
  source,
  width,
  height,
  loop = true,
  testID,
}) => <LottieView autoPlay loop={loop} source={source} style={{ width, height }} testID={testID} />;
