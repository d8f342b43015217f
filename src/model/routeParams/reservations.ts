/*
 * Types what the reservation screens can be opened with: three of the routes also open without
 * params, while the store picker needs its stores and callback.
 */
import { type Brand, type Store } from '../Quest';
import { type UserProfile } from '../User';
import { type SelectStoreParams } from './onboarding';

export type ReservationRouteParams = {
  ReservationsScreen: { goToRanking?: boolean; opensTasks?: boolean } | undefined;
  ReservationsInfoGraph: { userData?: Pick<UserProfile, 'phone'> } | undefined;
  BookReservationsScreen:
    { storeId?: Store['id']; selectedStore?: { store: Store; brand?: Brand | null } } | undefined;
  ModalSelectStore: SelectStoreParams<{ store: Store }>;
};
