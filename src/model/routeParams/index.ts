import { type RouteName } from '../routes';
import { type AppRouteParams } from './app';
import { type ChatRouteParams } from './chat';
import { type DeliveryRouteParams } from './delivery';
import { type FormRouteParams } from './forms';
import { type MarketplaceRouteParams } from './marketplace';
import { type OnboardingRouteParams } from './onboarding';
import { type PickingRouteParams } from './picking';
import { type PickingReviewRouteParams } from './pickingReview';
import { type ProfileRouteParams } from './profile';
import { type ReservationRouteParams } from './reservations';
import { type SignupRouteParams } from './signup';
import { type WalletRouteParams } from './wallet';

type Declared = AppRouteParams &
  ChatRouteParams &
  DeliveryRouteParams &
  FormRouteParams &
  MarketplaceRouteParams &
  OnboardingRouteParams &
  PickingRouteParams &
  PickingReviewRouteParams &
  ProfileRouteParams &
  ReservationRouteParams &
  SignupRouteParams &
  WalletRouteParams;

/**
 * The params of every route; a route that no feature declares fails to compile here. A route that
 * can be opened without params includes `undefined`.
 */
export type RouteParams = { [Name in RouteName]: Declared[Name] };

/** The params argument of a navigation call, optional only where the route needs none. */
export type ParamsArg<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** A route with its params, for code that decides where to go before anything navigates. */
export type Destination<Name extends RouteName = RouteName> = {
  [N in Name]: undefined extends RouteParams[N]
    ? { route: N; params?: RouteParams[N] }
    : { route: N; params: RouteParams[N] };
}[Name];
