import { type Coordinates, type Wire } from './wire';

export type Retailer = Wire<{
  id: number | string;
  name: string;
  /** Anything that does not start with "https:" falls back to the default store image. */
  logoUrl: string;
}>;

export type Brand = Wire<{
  id: number | string;
  name: string;
  /** The brand's number on the platform. */
  quorviId: number | string;
}>;

export type Store = { id: number } & Wire<{
  /** Greater than 0 when the store belongs to a cluster. */
  clusterId: number;
  name: string;
  address: string;
  city: string;
  state: string;
  neighborhood: string;
  /** The retailer's own store number. */
  storeNumber: string;
  /** The store's number on the platform, where the backend sends it. */
  quorviId: number | string;
  mapUrl: string;
  retailer: Retailer;
}>;

/** One result of the nearby-stores search. */
export type StoreListing = { store: Store } & Wire<{
  location: Coordinates;
  /** The task type that sets the marker's colour and label. */
  type: string;
  /** Kilometres from the searched point. */
  distance: number;
  reward: number;
  /** 0 greys the marker but keeps it on the map. */
  availableReservations: number;
  brand: Brand;
}>;

/** A group of stores that share one check-in. */
export type Cluster = { id: number } & Wire<
  Coordinates & {
    name: string;
    radius: number;
    stores: Pick<Store, 'id' | 'name' | 'address'>[];
  }
>;
