import { type ComponentType, lazy } from 'react';

/** Each screen is loaded when it is first shown, and declares the parameters that it reads. */
type Load = () => Promise<ComponentType<never>>;

/**
 * The screens that exist, by the navigator that holds the route and the route's name. A route that
 * is not here shows the plain view.
 */
const loaders: Record<string, Load> = {
  'Root/AuthScreen': () => import('../gate/AuthScreen').then((m) => m.AuthScreen),
  'AuthStack/OnboardingScreen': () =>
    import('../login/OnboardingScreen').then((m) => m.OnboardingScreen),
  'AuthStack/PhoneVerificationScreen': () =>
    import('../login/PhoneVerificationScreen').then((m) => m.PhoneVerificationScreen),
};

const plain = lazy(() => import('./PlainScreen').then((m) => ({ default: m.PlainScreen })));

const screens = new Map(
  Object.entries(loaders).map(([place, load]) => [
    place,
    lazy(() => load().then((component) => ({ default: component as ComponentType }))),
  ]),
);

export function screenFor(navigator: string, route: string): ComponentType {
  return screens.get(`${navigator}/${route}`) ?? plain;
}
