import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { strings } from '@/locales';
import { color } from '@/theme/color';

/** An ActivityIndicator that screen readers can name, in the brand colour by default. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator aria-label={strings.loading} color={color.brand.primary} {...props} />
);
