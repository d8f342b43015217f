import { type ParamListBase } from '@react-navigation/native';
import { type NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type RouteName } from '@/model/routes';

type Toolkit = NativeStackNavigationProp<ParamListBase>;

/** The toolkit's own, but only for routes that exist. */
export type ScreenNavigation = Omit<Toolkit, 'navigate' | 'push' | 'replace'> &
  Record<'navigate' | 'push' | 'replace', (route: RouteName, params?: object) => void>;

/** What every screen is given: the way to others, and what it was opened with. */
export type ScreenProps<Params extends object = object> = {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
};
