import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

export type RouteInView = {
  route: { key: string; name: string; params?: object };
  navigation: ScreenNavigation;
};

/** A route's header, made anew whenever its parameters change. */
export type OptionsOf = (view: RouteInView) => NativeStackNavigationOptions;
