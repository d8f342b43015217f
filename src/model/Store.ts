import { type Coordinates, type Wire } from './wire';

export type Retailer = Wire<{
  id: number | string;
  name: string;
  /** Anything that does not begin with "https:" shows the default store picture. */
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
  /** The retailer's own number of the store. */
  storeNumber: string;
  mapUrl: string;
  retailer: Retailer;
}>;

/** One entry of the search for stores around a point. */
export type StoreListing = { store: Store } & Wire<{
  location: Coordinates;
  /** Task type that colours and labels the entry. */
  type: string;
  /** Kilometres from the searched point. */
  distance: number;
  reward: number;
  /** 0 greys the marker but keeps it on the map. */
  availableReservations: number;
  brand: Brand;
}>;

/** Stores where a worker checks in once for all. */
export type Cluster = { id: number } & Wire<
  Coordinates & {
    name: string;
    radius: number;
    stores: Pick<Store, 'id' | 'name' | 'address'>[];
  }
>;
