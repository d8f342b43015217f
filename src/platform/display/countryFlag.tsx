import { Text } from 'react-native';
import { type CountryFlag as CountryFlagType, flagText } from './countryFlag.types';

export const CountryFlag: CountryFlagType = ({ cca2, size }) => (
  <Text aria-hidden allowFontScaling={false} style={{ fontSize: size }}>
    {flagText(cca2)}
  </Text>
);
