import { type ParamListBase } from '@react-navigation/native';
import { type NativeStackNavigationProp } from '@react-navigation/native-stack';

export type ScreenNavigation = NativeStackNavigationProp<ParamListBase>;

/** What every screen is given: the way to others, and what it was opened with. */
export type ScreenProps<Params extends object = object> = {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
};
